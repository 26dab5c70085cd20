import { createContext, createElement, use, type ComponentType } from "react";
import type { StoryFile } from "./stories";

export const StoryArgs = createContext<Record<string, unknown>>({});

/** For stories without `render`: draws the file's component with the story's properties. */
export const ArgsStory = ({ component }: Pick<StoryFile, "component">) => {
  const args = use(StoryArgs);
  return component ? createElement(component as ComponentType<object>, args) : null;
};
