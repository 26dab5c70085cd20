/** Reads story files. The default export of a file is for all its stories; each named export is one story. */
import type { ReactNode } from "react";

type Args = Record<string, unknown>;

export type StoryFile = {
  title?: string;
  /** Drawn with a story's `args` if the story has no `render`. */
  component?: (props: never) => ReactNode;
  decorators?: Decorator[];
  /** A property with an `action` becomes a callback whose calls the catalogue lists. */
  argTypes?: Record<string, { action?: string }>;
};

/** May call `Story` as a function, or use it as a component. */
export type Decorator = (Story: () => ReactNode) => ReactNode;

type StoryRecord = { name?: string; args?: Args; render?: () => ReactNode };

export type StoryExports = { default?: StoryFile } & Record<string, unknown>;

/** Reads a story file by its path. The file is only loaded then. */
export type StoryContext = {
  (path: string): StoryExports | undefined;
  keys: () => string[];
  resolve: (path: string) => never;
};

export type StoryEntry = {
  titlePrefix: string;
  directory: string;
  files: RegExp;
  importPathMatcher: RegExp;
  req: StoryContext;
};

export type Story = {
  id: string;
  title: string;
  name: string;
  args: Args;
  file: StoryFile;
  render?: () => ReactNode;
};

/** "ranked1st" becomes "Ranked 1st". */
export const nameFromExport = (exported: string): string => {
  const words = exported.replace(/([a-z])([A-Z0-9])/g, "$1 $2");
  return words.charAt(0).toUpperCase() + words.slice(1);
};

const readStory = (
  path: string,
  file: StoryFile,
  exported: string,
  value: unknown,
  titlePrefix: string,
): Story => {
  const record = (typeof value === "function" ? { render: value } : value) as StoryRecord;
  return {
    id: `${path}#${exported}`,
    title: titlePrefix + (file.title ?? ""),
    name: record.name ?? nameFromExport(exported),
    args: record.args ?? {},
    file,
    render: record.render,
  };
};

/** Leaves out files without a `title`. */
export const listStories = (entries: readonly StoryEntry[]): Story[] =>
  entries.flatMap(({ titlePrefix, req }) =>
    req.keys().flatMap((path) => {
      const { default: file, ...exports } = req(path) ?? {};
      if (!file?.title) return [];
      return Object.entries(exports).map(([exported, value]) =>
        readStory(path, file, exported, value, titlePrefix),
      );
    }),
  );
