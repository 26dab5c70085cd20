/** The component catalogue: which stories there are, what is around each, and the screen that shows them. */
import type { ComponentType, ReactNode } from "react";
import { makeCatalogueScreen } from "./makeCatalogueScreen";
import { ArgsStory } from "./StoryArgs";
import { listStories, type Decorator, type Story, type StoryEntry } from "./stories";

/** What the screen keeps between two visits. */
export type Memory = {
  getItem: (key: string) => Promise<string | null>;
  setItem: (key: string, value: string) => Promise<void>;
};

export type PanelProps = { story: Story; args: Story["args"]; setArgs: (args: Story["args"]) => void };

/** Something that is added to every story. */
export type Annotations = {
  decorators?: Decorator[];
  /** Fills in properties that the story leaves out. */
  addArgs?: (story: Story) => Story["args"];
  /** Opens below the story. */
  panel?: { name: string; render: (props: PanelProps) => ReactNode };
};

/** With all that lies around it. */
export type ShownStory = Story & { Component: ComponentType };

export type CatalogueContent = { annotations: readonly Annotations[]; stories: ShownStory[] };

export type Catalogue = {
  makeScreen: (memory: Memory) => ComponentType;
  /** While the app is being worked on, its stories change under the open screen. */
  replace: (annotations: readonly Annotations[], entries: readonly StoryEntry[]) => void;
};

/** Each decorator lies around those before it. */
const decorate = (story: () => ReactNode, decorators: readonly Decorator[]) =>
  decorators.reduce<() => ReactNode>((inner, decorator) => () => decorator(inner), story);

const gather = (annotations: readonly Annotations[], entries: readonly StoryEntry[]): CatalogueContent => {
  const around = annotations.flatMap(({ decorators = [] }) => decorators);
  const stories = listStories(entries).map((story) => {
    const { component, decorators = [] } = story.file;
    const render = story.render ?? (() => <ArgsStory component={component} />);
    return { ...story, Component: decorate(render, [...decorators, ...around]) };
  });
  return { annotations, stories };
};

export const startCatalogue = (
  annotations: readonly Annotations[],
  entries: readonly StoryEntry[],
): Catalogue => {
  let content = gather(annotations, entries);
  const listeners = new Set<() => void>();
  return {
    makeScreen: (memory) =>
      makeCatalogueScreen(memory, {
        get: () => content,
        subscribe: (listener) => {
          listeners.add(listener);
          return () => listeners.delete(listener);
        },
      }),
    replace: (newAnnotations, newEntries) => {
      content = gather(newAnnotations, newEntries);
      listeners.forEach((listener) => listener());
    },
  };
};
