import type { Parts } from "../parts";
import { Refusal } from "../server/refusal";
import type { User } from "../state/model";
import type { Page } from "./connections";

/** Who is calling. The token decides, whatever the input of the call claims. */
export type Context = {
  parts: Parts;
  me: User;
  deviceId: string;
  /** When the call came in, in milliseconds. Other calls may have been answered since. */
  askedAt?: number;
};

type Resolver = (source: never, args: never, context: Context) => unknown;

/** Resolvers of one feature: by type, then by field. A field without one is read from its record as it is. */
export type Resolvers = Record<string, Record<string, Resolver>>;

/** Refuses calls about the private rows of somebody else. */
export const checkOwn = ({ me }: Context, userId: number) => {
  if (userId !== me.id) throw new Refusal("USER_NOT_ALLOWED", { text: "That belongs to somebody else" });
};

/** A field of `Query`. */
export const query =
  <Args>(answer: (args: Args, context: Context) => unknown) =>
  (_source: unknown, args: Args, context: Context) =>
    answer(args, context);

/** A field of any other type. Lists also get the page that is wanted. */
export const field =
  <Source>(read: (source: Source, context: Context, page: Page) => unknown) =>
  (source: Source, page: Page, context: Context) =>
    read(source, context, page);

type Run<Input> = (input: Input, context: Context) => object | void | Promise<object | void>;
type Mutation = { clientMutationId?: string | null };

/**
 * A mutation that changes nothing that has to be saved. It gets the input and returns the fields of the answer, in
 * which phones can also ask for any query.
 */
export const report =
  <Input extends Mutation>(run: Run<Input>) =>
  async (_source: unknown, { input }: { input: Input }, context: Context) => ({
    clientMutationId: input.clientMutationId,
    query: {},
    ...(await run(input, context)),
  });

export const tooLong = () => new Refusal("INVALID_REQUEST", { text: "That is too long" });

/** More than a phone ever sends in one text or one list. */
const MOST = { characters: 10_000, items: 1000 };

const checkSize = (value: unknown) => {
  if (typeof value === "string" && value.length > MOST.characters) throw tooLong();
  if (typeof value !== "object" || value === null) return;
  if (Array.isArray(value) && value.length > MOST.items) throw tooLong();
  Object.values(value).forEach(checkSize);
};

/** A mutation that changes the saved state. It refuses very long input, because that would be kept. */
export const mutation = <Input extends Mutation>(run: Run<Input>) =>
  report<Input>(async (input, context) => {
    checkSize(input);
    const answer = await run(input, context);
    context.parts.store.changed();
    return answer;
  });
