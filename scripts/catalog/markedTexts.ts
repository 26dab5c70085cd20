/** Finds the texts that the code marks for translation: the literals in calls of `t` and `msg`. */
import { parse } from "@babel/parser";
import type { Node } from "@babel/types";
import { compileMessage } from "@/translation/messages";
import type { Message } from "@/translation/messages";

type MarkedTexts = { ids: string[]; faults: string[] };

const MARKERS = ["t", "msg"];

/**
 * The texts that an argument can have: both of a conditional expression, none for a variable. Null if the text is put
 * together in the call, because that cannot be translated.
 */
const readLiterals = (node: Node | undefined): string[] | null => {
  if (node?.type === "StringLiteral") return [node.value];
  if (node?.type === "TemplateLiteral" && node.expressions.length === 0)
    return [node.quasis[0]!.value.cooked ?? ""];
  if (node?.type === "ConditionalExpression") {
    const [yes, no] = [readLiterals(node.consequent), readLiterals(node.alternate)];
    return yes && no && [...yes, ...no];
  }
  // The text of a variable is marked by `msg` where it is defined.
  return node?.type === "TemplateLiteral" || node?.type === "BinaryExpression" ? null : [];
};

const getValueNames = (message: Message): string[] =>
  typeof message === "string"
    ? []
    : message.flatMap((piece) =>
        typeof piece === "string" ? [] : [piece[0], ...Object.values(piece[2] ?? {}).flatMap(getValueNames)],
      );

/** The names of the values in a call, or null if the call does not list them. */
const readGivenNames = (values: Node | undefined): string[] | null => {
  if (!values) return [];
  if (values.type !== "ObjectExpression") return null;
  const names = values.properties.map((property) => {
    if (property.type !== "ObjectProperty" || property.computed) return null;
    if (property.key.type === "Identifier") return property.key.name;
    return "value" in property.key ? String(property.key.value) : null;
  });
  return names.includes(null) ? null : (names as string[]);
};

const findFault = (id: string, given: string[] | null): string | null => {
  if (!id || id.includes("\n")) return "a text is one line and not empty";
  const missing = given && getValueNames(compileMessage(id)).filter((name) => !given.includes(name));
  return missing?.length ? `the text lacks a value for ${missing.join(", ")}` : null;
};

function* walk(node: Node): Generator<Node> {
  yield node;
  for (const child of Object.values(node).flat())
    if (child && typeof child === "object" && "type" in child && "loc" in child) yield* walk(child as Node);
}

/** The markers by the names under which the file imports them. Other functions with the name `t` do not count. */
const findMarkers = (nodes: Node[]) =>
  new Map(
    nodes
      .filter((node) => node.type === "ImportDeclaration" && /(^|\/)tr$/.test(node.source.value))
      .flatMap((node) => (node.type === "ImportDeclaration" ? node.specifiers : []))
      .flatMap((specifier): [string, string][] =>
        specifier.type === "ImportSpecifier" && specifier.imported.type === "Identifier"
          ? [[specifier.local.name, specifier.imported.name]]
          : [],
      )
      .filter(([, name]) => MARKERS.includes(name)),
  );

export const findMarkedTexts = (source: string, file: string): MarkedTexts => {
  const { program } = parse(source, { sourceType: "module", plugins: ["typescript", "jsx"] });
  const nodes = [...walk(program)];
  const markers = findMarkers(nodes);
  const ids: string[] = [];
  const faults: string[] = [];
  for (const node of nodes) {
    if (node.type !== "CallExpression" || node.callee.type !== "Identifier") continue;
    const marker = markers.get(node.callee.name);
    if (!marker) continue;
    const at = `${file}:${node.loc?.start.line}`;
    const found = readLiterals(node.arguments[0]);
    if (!found) faults.push(`${at}: a text put together on the spot; give its parts as values`);
    for (const id of found ?? []) {
      const fault = findFault(id, marker === "t" ? readGivenNames(node.arguments[1]) : null);
      if (fault) faults.push(`${at}: ${fault}`);
      else ids.push(id);
    }
  }
  return { ids, faults };
};
