/** Starts the catalogue once for as long as the app runs. */
import { preview } from "./preview";
import { actionsPanel } from "./runtime/actionsPanel";
import { startCatalogue, type Catalogue } from "./runtime/catalogue";
import { controlsPanel } from "./runtime/controlsPanel";
import type { StoryEntry } from "./runtime/stories";
import { storyContext } from "./storyContext";

declare global {
  /** Where the stories come from, and the catalogue that shows them. */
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

// A change of a story while the app runs loads this file again, and no more.
(module as { hot?: { accept: () => void } }).hot?.accept();

if (globalThis.view) globalThis.view.replace(annotations, globalThis.STORIES);
else globalThis.view = startCatalogue(annotations, globalThis.STORIES);

export const { view } = globalThis;
