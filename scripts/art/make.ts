/** Makes all art of the app from its sources: `npx tsx scripts/art/make.ts [part of a picture's file name]`. */
import { mkdirSync, readdirSync, rmSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { animations } from "./animations/animations";
import { appIcons, launchLogo } from "./appIcons";
import { avatarItems } from "./avatars/catalogue";
import { makeAvatarParts } from "./avatars/parts";
import { people } from "./avatars/people";
import { splashBackground } from "./backgrounds";
import { whiteGem } from "./coreIcons";
import { matchingPictures } from "./effects";
import { gamePreviews } from "./gamePreviews";
import { notificationIcon } from "./iconPictures";
import { packagedImages } from "./packagedImages";
import type { Picture } from "./picture";
import { questGrounds, questPictures } from "./questPictures";
import { toGif, toJpeg, toPng } from "./render";
import { mediaPictures } from "./mediaPictures";
import { placedPictogram } from "./sources";
import { animatedStickers, stickers, type Loop } from "./stickers";

const project = join(__dirname, "../..");
const WORKERS = 4;

type Task = { file: string; draw: () => Picture };
type MovingTask = { file: string; draw: Loop };

const inFolder = (folder: string, pictures: Record<string, () => Picture>): Task[] =>
  Object.entries(pictures).map(([name, draw]) => ({ file: `${folder}/${name}.png`, draw }));

const tasks: Task[] = [
  ...packagedImages.map(({ resource, extension, draw }) => ({
    file: `assets/packaged/${resource}.${extension}`,
    draw,
  })),
  ...inFolder("assets/appIcon", appIcons),
  ...inFolder("assets/img", {
    ...matchingPictures,
    IconGemWhite: () => ({
      width: 40,
      height: 40,
      scale: 3,
      body: placedPictogram(whiteGem, 20, 20, 40, "#fff"),
    }),
    "launchScreen/logo": launchLogo,
    "launchScreen/splash_screen_bg": splashBackground,
  }),
  ...inFolder("assets/media/img/ui", mediaPictures),
  ...inFolder("assets/quests", questPictures),
  ...questGrounds.map(({ name, draw }) => ({ file: `assets/quests/ground_${name}.jpg`, draw })),
  ...Object.entries(gamePreviews).map(([folder, draw]) => ({
    file: `assets/media/games/${folder}/preview.jpg`,
    draw,
  })),
  ...Object.entries(stickers).flatMap(([pack, pictures]) =>
    inFolder(`assets/media/img/apps/${pack}`, pictures),
  ),
  { file: "assets/notification/icon_plio.png", draw: notificationIcon },
];

const movingTasks: MovingTask[] = Object.entries(animatedStickers).flatMap(([pack, loops]) =>
  Object.entries(loops).map(([name, draw]) => ({ file: `assets/media/img/apps/${pack}/${name}.gif`, draw })),
);

const write = (file: string, content: Buffer) => {
  const target = join(project, file);
  mkdirSync(dirname(target), { recursive: true });
  writeFileSync(target, content);
};

const drawAll = async (wanted: Task[]) => {
  const waiting = [...wanted];
  const work = async () => {
    for (let task = waiting.shift(); task; task = waiting.shift()) {
      const picture = task.draw();
      write(task.file, await (task.file.endsWith(".jpg") ? toJpeg(picture) : toPng(picture)));
    }
  };
  await Promise.all(Array.from({ length: WORKERS }, work));
};

const removeStrays = () => {
  const known = new Set(packagedImages.map(({ resource, extension }) => `${resource}.${extension}`));
  const folder = join(project, "assets/packaged");
  for (const file of readdirSync(folder)) if (!known.has(file)) rmSync(join(folder, file));
};

const writeTables = () => {
  const table = (header: string, rows: string[], footer: string) =>
    `// Written by scripts/art/make.ts.\n${header}\n${rows.join("\n")}\n${footer}\n`;
  const folder = join(project, "app/components/images");
  writeFileSync(
    join(folder, "generatedNativeAssets.ts"),
    table(
      "export const generatedNativeAssets = {",
      packagedImages.map(
        ({ name, resource, extension }) => `  ${name}: { uri: "${resource}", extension: "${extension}" },`,
      ),
      "} as const;",
    ),
  );
  writeFileSync(
    join(folder, "packagedFiles.web.ts"),
    table(
      'import type { NativeAssetName } from "./nativeAssets";\n\nexport const packagedFiles: Record<NativeAssetName, number> = {',
      packagedImages.map(
        ({ name, resource, extension }) =>
          `  ${name}: require("../../../assets/packaged/${resource}.${extension}"),`,
      ),
      "};",
    ),
  );
};

const writeAsset = (file: string, text: string) => {
  const target = join(project, "assets", file);
  mkdirSync(dirname(target), { recursive: true });
  writeFileSync(target, `${text}\n`);
};

const writeAnimations = () => {
  for (const [name, make] of Object.entries(animations))
    writeAsset(`animations/${name}.json`, JSON.stringify(make()));
};

const writeAvatars = async () => {
  const rows = (list: unknown[]) => list.map((row) => `    ${JSON.stringify(row)}`).join(",\n");
  writeAsset(
    "avatars/catalogue.json",
    `{\n  "items": [\n${rows(avatarItems)}\n  ],\n  "onboardingAvatars": [\n${rows(people)}\n  ]\n}`,
  );
  writeAsset("avatars/parts.json", JSON.stringify(await makeAvatarParts(), null, 2));
};

const main = async () => {
  const [part = ""] = process.argv.slice(2);
  await drawAll(tasks.filter(({ file }) => file.includes(part)));
  for (const { file, draw } of movingTasks) if (file.includes(part)) write(file, await toGif(draw));
  removeStrays();
  writeTables();
  writeAnimations();
  await writeAvatars();
};

void main();
