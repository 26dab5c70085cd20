/** Adds the emoji pictures to the native projects, where the app finds them by their names. */
const { cpSync, mkdirSync, readdirSync, writeFileSync } = require("node:fs");
const { join } = require("node:path");
const { withDangerousMod } = require("expo/config-plugins");

const pictures = join(__dirname, "../../assets/emoji");

const addToAndroid = ({ platformProjectRoot }) =>
  cpSync(pictures, join(platformProjectRoot, "app/src/main/res/drawable-nodpi"), { recursive: true });

const addToIos = ({ platformProjectRoot, projectName }) => {
  for (const filename of readdirSync(pictures)) {
    const name = filename.replace(/\.png$/, "");
    const folder = join(platformProjectRoot, projectName, "Images.xcassets", `${name}.imageset`);
    mkdirSync(folder, { recursive: true });
    cpSync(join(pictures, filename), join(folder, filename));
    const contents = { images: [{ idiom: "universal", filename }], info: { version: 1, author: "xcode" } };
    writeFileSync(join(folder, "Contents.json"), JSON.stringify(contents));
  }
};

const during = (platform, add) => (config) =>
  withDangerousMod(config, [
    platform,
    (project) => {
      add(project.modRequest);
      return project;
    },
  ]);

module.exports = (config) => during("ios", addToIos)(during("android", addToAndroid)(config));
