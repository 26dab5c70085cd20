import type { ComponentType, ReactNode } from "react";
import type { Decorator, Story } from "./stories";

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
