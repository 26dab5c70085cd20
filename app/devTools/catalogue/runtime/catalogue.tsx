/** The component catalogue: collects the stories, wraps them in their decorators, and makes the screen for them. */
import type { ComponentType, ReactNode } from "react";
import { createEmitter } from "@/utils/createEmitter";
import { makeCatalogueScreen } from "./makeCatalogueScreen";
import { ArgsStory } from "./StoryArgs";
import type { Annotations, CatalogueContent, Memory } from "./catalogueTypes";
import { listStories, type Decorator, type StoryEntry } from "./stories";

export type Catalogue = {
  makeScreen: (memory: Memory) => ComponentType;
  /** For stories that are edited while the catalogue is open. */
  replace: (annotations: readonly Annotations[], entries: readonly StoryEntry[]) => void;
};

/** Each decorator wraps the ones before it. */
const decorate = (story: () => ReactNode, decorators: readonly Decorator[]) =>
  decorators.reduce<() => ReactNode>((inner, decorator) => () => decorator(inner), story);

const gather = (annotations: readonly Annotations[], entries: readonly StoryEntry[]): CatalogueContent => {
  // These decorators are shared by all stories, whatever file they come from.
  const around = annotations.flatMap(({ decorators = [] }) => decorators);
  const stories = listStories(entries).map((story) => {
    const { component, decorators = [] } = story.file;
    // `ArgsStory` reads the properties from context, so `Component` can be made once and still
    // follow edits.
    const render = story.render ?? (() => <ArgsStory component={component} />);
    // The file's decorators come first and so end up inside the shared ones: file decorator `a`
    // and shared decorator `p` give `p(a(story))`. Each call of `gather` makes new component
    // functions, so React mounts a story afresh after a replacement.
    return { ...story, Component: decorate(render, [...decorators, ...around]) };
  });
  return { annotations, stories };
};

export const startCatalogue = (
  annotations: readonly Annotations[],
  entries: readonly StoryEntry[],
): Catalogue => {
  let content = gather(annotations, entries);
  const changes = createEmitter();
  return {
    makeScreen: (memory) =>
      makeCatalogueScreen(memory, {
        // Reads the variable at call time, so screens made earlier see replaced content. Between
        // replacements it returns the same object, which `useSyncExternalStore` needs in order not
        // to render endlessly.
        get: () => content,
        subscribe: changes.listen,
      }),
    replace: (newAnnotations, newEntries) => {
      // The content must change before `emit`, because listeners respond by calling `get`.
      content = gather(newAnnotations, newEntries);
      changes.emit();
    },
  };
};
