/*
 * Turns the generated table of loaders into the callable context through which the catalogue lists
 * and reads story files.
 */
import type { StoryContext, StoryExports } from "./runtime/stories";
import { storyFiles } from "./storyFiles.generated";

const files: Readonly<Record<string, () => StoryExports>> = storyFiles;

/**
 * Checking own keys keeps inherited names such as "toString" from being called as loaders; unknown
 * paths give undefined.
 */
const read = (path: string) => (Object.hasOwn(files, path) ? files[path]!() : undefined);

export const storyContext: StoryContext = Object.assign(read, {
  keys: () => Object.keys(files),
  resolve: (path: string): never => {
    throw new Error(`Not implemented: story files have no module id ("${path}")`);
  },
});
