/** Finds the places of an error in the app's sources, with the source map of its bundle. */
import { readFileSync } from "node:fs";
import { SourceMap } from "node:module";

const maps = new Map<string, SourceMap>();

const find = (bundle: string, line: number, column: number) => {
  const map = maps.get(bundle) ?? new SourceMap(JSON.parse(readFileSync(`${bundle}.map`, "utf8")));
  maps.set(bundle, map);
  const place = map.findEntry(line - 1, column - 1);
  if (!("originalSource" in place)) return "?";
  // The map's paths begin at the project's folder.
  return `${place.originalSource.replace(/^\//, "")}:${place.originalLine + 1}`;
};

/** Worklets have no place in the bundle when they run, but their names lead to the function that they come from. */
const findWorklet = (bundle: string, name: string) => {
  const before = readFileSync(bundle, "utf8").split(`function ${name}Factory(`)[0] ?? "";
  const lines = before.split("\n");
  return find(bundle, lines.length, (lines.at(-1)?.length ?? 0) + 1);
};

/** The first lines of the stack that are in the app's sources or packages. */
export const namePlaces = (stack: string, bundle: string): string[] => {
  const places = stack.split("\n").flatMap((line) => {
    const [, name = "", file, row, column] = /^\s*at (.*?) ?\(?([^\s(]*):(\d+):(\d+)\)?$/.exec(line) ?? [];
    if (file === bundle) return `${find(bundle, Number(row), Number(column))}  ${name}`;
    return /Tsx?\d+$/.test(name) ? `${findWorklet(bundle, name)}  ${name}` : [];
  });
  return places.filter((place) => !/metro-runtime|ReactFabric-prod/.test(place)).slice(0, 10);
};
