import type { ComponentType, ReactNode } from "react";
import type { Decorator, Story } from "./stories";

/** Where the catalogue stores which story was open last. */
export type Memory = {
  getItem: (key: string) => Promise<string | null>;
  setItem: (key: string, value: string) => Promise<void>;
};

export type PanelProps = { story: Story; args: Story["args"]; setArgs: (args: Story["args"]) => void };

/** Additions to every story. */
export type Annotations = {
  decorators?: Decorator[];
  /** Fills in properties that the story leaves out. */
  addArgs?: (story: Story) => Story["args"];
  panel?: { name: string; render: (props: PanelProps) => ReactNode };
};

/** A story whose `Component` includes all decorators. */
export type ShownStory = Story & { Component: ComponentType };

export type CatalogueContent = { annotations: readonly Annotations[]; stories: ShownStory[] };
