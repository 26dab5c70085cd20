/** Adds the packaged images to the native projects, where the app finds them by their names without a path. */
const { cpSync, mkdirSync, readdirSync } = require("node:fs");
const { join, relative } = require("node:path");
const { IOSConfig, withDangerousMod, withXcodeProject } = require("expo/config-plugins");

const PACKAGED = "assets/packaged";
const NOTIFICATION = "assets/notification";
const GROUP = "PackagedImages";

/** The images have three pixels for each unit (xxhdpi). Android scales them for other densities. */
const withDrawables = (config) =>
  withDangerousMod(config, [
    "android",
    (project) => {
      const { projectRoot, platformProjectRoot } = project.modRequest;
      const copy = (from, density) => {
        const folder = join(platformProjectRoot, `app/src/main/res/drawable-${density}`);
        mkdirSync(folder, { recursive: true });
        cpSync(join(projectRoot, from), folder, { recursive: true });
      };
      copy(PACKAGED, "xxhdpi");
      copy(NOTIFICATION, "xxxhdpi");
      return project;
    },
  ]);

const withBundledFiles = (config) =>
  withXcodeProject(config, (project) => {
    const { projectRoot, platformProjectRoot } = project.modRequest;
    const { ensureGroupRecursively, addResourceFileToGroup } = IOSConfig.XcodeUtils;
    ensureGroupRecursively(project.modResults, GROUP);
    for (const file of readdirSync(join(projectRoot, PACKAGED)).sort())
      addResourceFileToGroup({
        filepath: relative(platformProjectRoot, join(projectRoot, PACKAGED, file)),
        groupName: GROUP,
        project: project.modResults,
        isBuildFile: true,
      });
    return project;
  });

module.exports = (config) => withBundledFiles(withDrawables(config));
