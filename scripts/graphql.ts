/**
 * `npm run graphql` generates typed GraphQL documents, their names and enumerations for the app, and types for the
 * backend, from `backend/schema/schema.graphql` and `app/graphql/documents`. The documents are parsed here, so that the
 * app does not have to do it at each start.
 */
import { readFileSync, readdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { generate } from "@graphql-codegen/cli";
import {
  Kind,
  parse,
  visit,
  type DefinitionNode,
  type FragmentDefinitionNode,
  type OperationDefinitionNode,
} from "graphql";

const project = join(__dirname, "..");
const schemaFile = "backend/schema/schema.graphql";
const documentsFolder = "app/graphql/documents";
const read = (file: string) => readFileSync(join(project, file), "utf8");

const banner = "// Made by `npm run graphql`. Do not edit.\n";

const schemaDefinitions = parse(read(schemaFile)).definitions;

const definitions: readonly DefinitionNode[] = parse(
  readdirSync(join(project, documentsFolder))
    .toSorted()
    .map((name) => read(`${documentsFolder}/${name}`))
    .join("\n"),
  { noLocation: true },
).definitions;

const isFragment = (node: DefinitionNode): node is FragmentDefinitionNode =>
  node.kind === Kind.FRAGMENT_DEFINITION;
const isOperation = (node: DefinitionNode): node is OperationDefinitionNode =>
  node.kind === Kind.OPERATION_DEFINITION;

export const fragments = new Map(definitions.filter(isFragment).map((node) => [node.name.value, node]));
export const operations = new Map(definitions.filter(isOperation).map((node) => [node.name!.value, node]));

/** The names of all fragments that a definition needs, directly or through others. */
export const fragmentsOf = (node: DefinitionNode, found = new Set<string>()): Set<string> => {
  visit(node, {
    FragmentSpread: ({ name: { value } }) => {
      const fragment = fragments.get(value);
      if (!fragment) throw new Error(`No fragment is called ${value}`);
      if (!found.has(value)) fragmentsOf(fragment, found.add(value));
    },
  });
  return found;
};

const upperFirst = (text: string) => text[0]!.toUpperCase() + text.slice(1);

const optionalLists = new Set(["arguments", "directives", "variableDefinitions"]);
/** Without the empty lists that the parser adds to every field. */
const compact = (key: string, value: unknown) =>
  optionalLists.has(key) && Array.isArray(value) && value.length === 0 ? undefined : value;

/** Each definition has its own line, so that Git can merge changes of different ones. */
const jsonLines = (nodes: Map<string, DefinitionNode>) =>
  [...nodes].map(([name, node]) => `"${name}":${JSON.stringify(node, compact)}`).join(",\n");

// A JSON text, because script engines read it three times as fast as the same objects written as code.
const documentNodes = () => {
  const json = `{"fragments":{\n${jsonLines(fragments)}\n},"operations":{\n${jsonLines(operations)}\n}}`;
  const lines = [
    `const { fragments, operations } = JSON.parse(\`${json.replace(/[\\`$]/g, "\\$&")}\`);`,
    "const document = <Result, Variables>(...definitions: unknown[]) =>",
    '  ({ kind: "Document", definitions }) as unknown as TypedDocumentNode<Result, Variables>;',
    "",
  ];
  for (const name of fragments.keys())
    lines.push(`export const ${name}FragmentDoc = document<${name}Fragment, unknown>(fragments.${name});`);
  for (const [name, node] of operations) {
    const type = upperFirst(name) + upperFirst(node.operation);
    const parts = [
      `operations.${name}`,
      ...[...fragmentsOf(node)].map((fragment) => `fragments.${fragment}`),
    ];
    lines.push(
      `export const ${upperFirst(name)}Document = document<${type}, ${type}Variables>(${parts.join(", ")});`,
    );
  }
  return lines.join("\n") + "\n";
};

const operationNames = () => {
  const namesOf = (kind: string) =>
    [...operations].filter(([, { operation }]) => operation === kind).map(([name]) => name);
  const names = { Query: namesOf("query"), Mutation: namesOf("mutation"), Fragment: [...fragments.keys()] };
  const tables = Object.entries(names).map(([kind, ofKind]) => {
    const fields = ofKind.map((name) => `    ${name}: "${name}",\n`).join("");
    return `  ${kind}: {\n${fields}  },\n`;
  });
  return `/** The name of every operation and fragment, for code that refetches by name. */
export const operations = {\n${tables.join("")}} as const;\n`;
};

const enumerations = () =>
  schemaDefinitions
    .filter((node) => node.kind === Kind.ENUM_TYPE_DEFINITION)
    .map(({ name, description, values = [] }) => {
      const about = description ? `/** ${description.value} */\n` : "";
      const fields = values.map(({ name: { value } }) => `  ${value}: "${value}",\n`).join("");
      return `${about}export const ${name.value} = {\n${fields}} as const;\nexport type ${name.value} = keyof typeof ${name.value};\n`;
    })
    .join("\n");

/** The generator imports each enumeration by itself. This replaces all these lines by one import. */
const withOneImport = (types: string) => {
  const names: string[] = [];
  const rest = types
    .replace(/^import type \{ (\w+) \} from '.*';\n/gm, (_line, name: string) => (names.push(name), ""))
    .replace(/^export \{ \w+ \};\n+/gm, "");
  const used = names.filter((name) => new RegExp(`\\b${name}\\b`).test(rest));
  return `import type { ${used.join(", ")} } from "@/referenceData/enums.generated";\n${rest}`;
};

/** Every generated file with its text. */
export const generateFiles = async (): Promise<Record<string, string>> => {
  const scalars = { Datetime: "string", JSON: "unknown", Cursor: "string" };
  const types = {
    "app/graphql/documents.generated.ts": {
      plugins: ["typescript", "typescript-operations"],
      config: {
        scalars,
        onlyOperationTypes: true,
        enumValues: "@/referenceData/enums.generated",
        useTypeImports: true,
        inlineFragmentTypes: "combine",
        nonOptionalTypename: true,
        skipTypeNameForRoot: true,
        avoidOptionals: { field: true },
      },
    },
    "backend/schema/types.generated.ts": {
      plugins: ["typescript"],
      config: { scalars, enumsAsTypes: true, skipTypename: true },
    },
  };
  const [app, backend] = await generate(
    {
      schema: join(project, schemaFile),
      documents: join(project, documentsFolder, "*.graphql"),
      generates: types,
      silent: true,
    },
    false,
  );
  return {
    "app/referenceData/enums.generated.ts": `${banner}\n${enumerations()}`,
    "app/graphql/documents.generated.ts": `${banner}import type { TypedDocumentNode } from "@apollo/client";\n${withOneImport(app.content)}\n${documentNodes()}`,
    "app/graphql/operationNames.generated.ts": `${banner}\n${operationNames()}`,
    "backend/schema/types.generated.ts": `${banner}\n${backend.content}`,
  };
};

const main = async () => {
  for (const [file, text] of Object.entries(await generateFiles())) {
    writeFileSync(join(project, file), text);
    console.log(file);
  }
};

if (require.main === module) void main();
