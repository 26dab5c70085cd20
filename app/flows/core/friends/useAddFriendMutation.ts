/*
 * Runs `addFriendMutation` and keeps its error message and its pending flag in React state, so
 * that the screen redraws when they change. The setter of the message is returned too, which lets
 * the screen clear or replace it.
 */
import { useState } from "react";
import { addFriendMutation } from "./addFriendMutation";

/**
 * Leaves out the two callbacks that the hook supplies itself.
 */
type Arguments = Pick<Parameters<typeof addFriendMutation>[0], "aboutUserTag" | "linkKey" | "onSuccess">;

/** For a screen that shows beside its field what went wrong. */
export const useAddFriendMutation = () => {
  const [addFriendErrMsg, setAddFriendErrMsg] = useState<string | null>(null);
  const [pendingAddFriend, setPendingAddFriend] = useState(false);
  const addFriend = (args: Arguments) =>
    addFriendMutation({
      ...args,
      onErrMsg: setAddFriendErrMsg,
      onPendingAddFriendChanged: setPendingAddFriend,
    });
  return { addFriend, addFriendErrMsg, setAddFriendErrMsg, pendingAddFriend };
};
