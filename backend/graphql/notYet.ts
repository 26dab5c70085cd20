/** What the app can ask for but nobody has built here: a clear no, never an invented success. */
import { Refusal } from "../server/refusal";
import type { Resolvers } from "./context";

export const notYetResolvers: Resolvers = {
  Mutation: {
    currentUserSendGroupInvites: () => {
      throw new Refusal("NOT_AVAILABLE", { text: "Invitations are not available yet" });
    },
  },
};
