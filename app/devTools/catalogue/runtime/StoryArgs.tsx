import { createContext, createElement, use, type ComponentType } from "react";
import type { StoryFile } from "./stories";

/** The properties of the open story, as the controls have changed them. */
export const StoryArgs = createContext<Record<string, unknown>>({});

/** A story without a drawing of its own: the file's component with the story's properties. */
export const ArgsStory = ({ component }: Pick<StoryFile, "component">) => {
  const args = use(StoryArgs);
  return component ? createElement(component as ComponentType<object>, args) : null;
};
