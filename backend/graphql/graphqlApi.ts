import { readFileSync } from "node:fs";
import { join } from "node:path";
import { createSchema, createYoga, type Plugin } from "graphql-yoga";
import { GraphQLError, type DocumentNode } from "graphql";
import { authenticate, bearerOf } from "../accounts/accounts";
import type { Parts } from "../parts";
import { readBodyRecord, sendJson } from "../server/answers";
import { Refusal, unknownError } from "../server/refusal";
import type { Service } from "../server/service";
import { tooLong, type Context, type Resolvers } from "./context";
import { friendResolvers } from "./friends";
import { friendSuggestionResolvers } from "./friendSuggestions";
import { hasTooManyFields } from "./fieldLimit";
import { gameCommentResolvers } from "./gameComments";
import { gameResolvers } from "./games";
import { groupResolvers } from "./groups";
import { matchingResolvers } from "./matching";
import { messageResolvers } from "./messages";
import { noteResolvers } from "./notes";
import { notYetResolvers } from "./notYet";
import { questResolvers } from "./quests";
import { rewardResolvers } from "./rewards";
import { roomResolvers } from "./rooms";
import { startUpResolvers } from "./startUp";
import { userResolvers } from "./users";

const features: Resolvers[] = [
  startUpResolvers,
  userResolvers,
  friendResolvers,
  friendSuggestionResolvers,
  groupResolvers,
  messageResolvers,
  roomResolvers,
  matchingResolvers,
  gameResolvers,
  gameCommentResolvers,
  rewardResolvers,
  questResolvers,
  noteResolvers,
  notYetResolvers,
];

/** Gives every error a text that begins with a code, which phones read. */
const markError = (err: GraphQLError): GraphQLError => {
  if (err.originalError instanceof Refusal) return new GraphQLError(err.originalError.message);
  // Without a path the error is not from a resolver: the request itself is wrong.
  if (!err.path) return new GraphQLError(`[halvo][INVALID_REQUEST] ${err.message}`);
  console.error("The backend failed:", err);
  return new GraphQLError(unknownError);
};

const markErrors: Plugin = {
  onResultProcess: ({ result, setResult }) => {
    if (!("errors" in result) || !result.errors) return;
    setResult({ ...result, errors: result.errors.map((err) => markError(err)) });
  },
};

const limitFields: Plugin = {
  onValidate: ({ params, setResult }) => {
    if (hasTooManyFields(params.documentAST as DocumentNode))
      setResult([new GraphQLError("Nobody needs so many fields of one thing")]);
  },
};

/** In characters. The app's longest operation has 2000; a very long one would keep all other calls waiting. */
const LONGEST_OPERATION = 50_000;

export const createGraphqlApi = (parts: Parts): NonNullable<Service["request"]> => {
  const yoga = createYoga<Context>({
    schema: createSchema<Context>({
      typeDefs: readFileSync(join(__dirname, "../schema/schema.graphql"), "utf8"),
      resolvers: features,
    }),
    plugins: [limitFields, markErrors],
    maskedErrors: false,
    cors: false,
    landingPage: false,
    logging: false,
  });

  /** Refusals come as errors of the operation, except those that concern the caller's sign-in. */
  const obeyControls = async (operationName: unknown): Promise<Refusal | null> => {
    try {
      await parts.controls.pass(typeof operationName === "string" ? operationName : "");
      return null;
    } catch (err) {
      if (err instanceof Refusal && err.status !== 401) return err;
      throw err;
    }
  };

  return async (request, response, url) => {
    const askedAt = Date.now();
    const { user: me, deviceId } = await authenticate(parts, bearerOf(request.headers.authorization));
    const body = await readBodyRecord(request);
    const isTooLong = typeof body.query === "string" && body.query.length > LONGEST_OPERATION;
    const refusal = isTooLong ? tooLong() : await obeyControls(body.operationName);
    if (refusal) return sendJson(response, 200, { data: null, errors: [{ message: refusal.message }] });

    const headers = { "content-type": "application/json", accept: "application/json" };
    const call = { method: "POST", headers, body: JSON.stringify(body) };
    const answer = await yoga.fetch(url, call, { parts, me, deviceId, askedAt });
    sendJson(response, answer.status, await answer.json());
  };
};
