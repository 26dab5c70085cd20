/** Calls that this backend does not support yet. It refuses them, so that nothing looks done that is not. */
import { Refusal } from "../server/refusal";
import type { Resolvers } from "./context";

export const notYetResolvers: Resolvers = {
  Mutation: {
    currentUserSendGroupInvites: () => {
      throw new Refusal("NOT_AVAILABLE", { text: "Invitations are not available yet" });
    },
  },
};
