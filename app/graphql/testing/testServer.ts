/**
 * For tests: replaces `fetch` by a GraphQL server with the backend's schema. Fields that a test does not set get a
 * sample value of their type.
 */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import {
  buildSchema,
  getNamedType,
  getNullableType,
  graphql,
  isEnumType,
  isListType,
  isInputObjectType,
  isObjectType,
  Kind,
  typeFromAST,
  type DocumentNode,
  type GraphQLFieldResolver,
  type GraphQLType,
  type NamedTypeNode,
} from "graphql";

type Request = { operationName: string; query: string; variables: Record<string, unknown>; headers: Headers };
/** Values or resolvers by field, for the root and below. */
type Fields = Record<string, unknown>;

const schema = buildSchema(readFileSync(join(__dirname, "../../../backend/schema/schema.graphql"), "utf8"));

const samples: Record<string, unknown> = {
  Int: 1,
  String: "text",
  Boolean: true,
  Datetime: "2024-05-01T12:00:00.000Z",
  JSON: { key: "value" },
  Cursor: "cursor",
};

const sampleOf = (type: GraphQLType | undefined): unknown => {
  if (!type) throw new Error("No such type");
  const nullable = getNullableType(type);
  if (isListType(nullable)) return [sampleOf(nullable.ofType)];
  const named = getNamedType(type);
  if (isObjectType(named) || isInputObjectType(named)) return {};
  return isEnumType(named) ? named.getValues()[0]!.value : samples[named.name];
};

/** Variables that an operation can be sent with. */
export const sampleVariables = ({ definitions }: DocumentNode) =>
  Object.fromEntries(
    definitions
      .flatMap((node) => (node.kind === Kind.OPERATION_DEFINITION && node.variableDefinitions) || [])
      .map(({ variable, type }) => [
        variable.name.value,
        sampleOf(typeFromAST(schema, type as NamedTypeNode)),
      ]),
  );

const resolve: GraphQLFieldResolver<Fields, Fields> = (source, args, fields, info) => {
  // Mutations return the whole query type, so that their answers can include any query's fields.
  if (info.returnType === schema.getQueryType()) return fields;
  const value = source[info.fieldName];
  if (typeof value === "function") return value(args);
  return value === undefined ? sampleOf(info.returnType) : value;
};

export const startTestServer = (fields: Fields = {}) => {
  const requests: Request[] = [];
  const server = {
    requests,
    /** Assign to it to change the next answers. */
    fields,
    /** If set, it answers in place of the schema. */
    answer: null as null | ((request: Request) => Response | Promise<Response>),
  };
  jest.spyOn(globalThis, "fetch").mockImplementation(async (_address, init) => {
    const request: Request = { ...JSON.parse(String(init?.body)), headers: new Headers(init?.headers) };
    requests.push(request);
    if (server.answer) return server.answer(request);
    const { query: source, variables: variableValues, operationName } = request;
    const answer = await graphql({
      schema,
      source,
      variableValues,
      operationName,
      rootValue: server.fields,
      contextValue: server.fields,
      fieldResolver: resolve,
    });
    return Response.json(answer);
  });
  return server;
};

/** Computes the next answer at once, but delivers it only when the returned function is called. */
export const holdNextAnswer = () => {
  const fetched = jest.mocked(globalThis.fetch);
  const answer = fetched.getMockImplementation()!;
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  fetched.mockImplementationOnce(async (...request) => {
    const held = await answer(...request);
    await released;
    return held;
  });
  return release;
};
