/** Starts the catalogue, only once for each run of the app. */
import { preview } from "./preview";
import { actionsPanel } from "./runtime/actionsPanel";
import { startCatalogue, type Catalogue } from "./runtime/catalogue";
import { controlsPanel } from "./runtime/controlsPanel";
import type { StoryEntry } from "./runtime/stories";
import { storyContext } from "./storyContext";

declare global {
  var STORIES: readonly StoryEntry[];
  var view: Catalogue | undefined;
}

globalThis.STORIES = [
  {
    titlePrefix: "",
    directory: "./app",
    files: /(^|\/)[a-zA-Z\d-]+\.stories\.(js|jsx|ts|tsx)$/,
    importPathMatcher: /^\.\/(?:[^./][^/]*\/)*[a-zA-Z\d-]+\.stories\.(?:js|jsx|ts|tsx)$/,
    req: storyContext,
  },
];

const annotations = [preview, controlsPanel, actionsPanel];

// When a story is edited while the app runs, only this file is loaded again.
(module as { hot?: { accept: () => void } }).hot?.accept();

if (globalThis.view) globalThis.view.replace(annotations, globalThis.STORIES);
else globalThis.view = startCatalogue(annotations, globalThis.STORIES);

export const { view } = globalThis;
