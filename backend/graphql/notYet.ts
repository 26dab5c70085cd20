/** What the app can ask for but nobody has built here: a clear no, never an invented success. */
import { Refusal } from "../server/refusal";
import type { Resolvers } from "./context";

const refuse = (what: string) => () => {
  throw new Refusal("NOT_AVAILABLE", { text: `${what} not available yet` });
};

const invitations = refuse("Invitations are");

export const notYetResolvers: Resolvers = {
  Mutation: {
    currentUserSendGroupInvites: invitations,
  },
};
