import { readFileSync } from "node:fs";
import { join } from "node:path";
import { buildSchema, Kind, validate } from "graphql";
import { fragments, fragmentsOf, generateFiles, operations } from "./graphql";

const read = (file: string) => readFileSync(join(__dirname, "..", file), "utf8");

test("all operations of the app are valid for the backend's schema", () => {
  const schema = buildSchema(read("backend/schema/schema.graphql"));
  const refused = [...operations.values()].flatMap((operation) => {
    const needed = [...fragmentsOf(operation)].map((name) => fragments.get(name)!);
    return validate(schema, { kind: Kind.DOCUMENT, definitions: [operation, ...needed] });
  });
  expect(refused).toEqual([]);
  expect(operations.size).toBeGreaterThan(0);
});

test("the generated files are up to date; if not, run `npm run graphql`", async () => {
  for (const [file, text] of Object.entries(await generateFiles()))
    expect([file, read(file) === text]).toEqual([file, true]);
});
