/*
 * Checks the wording of system messages: finished rooms with their durations, missing names, and
 * the pairs of line and preview. The functions are called directly with plain facts, so no store
 * or server is involved.
 */
import type { GroupFragment } from "@/graphql/documents.generated";
import { getSystemLeftGroupMsg, getSystemAddedUserMsg } from "./groupMsgTexts";
import { isKnownSystemMsg, systemMsgWords } from "./systemMsgWords";
import { joinNames } from "./useProfilesQuery";
import {
  getSystemVoiceChatMsg,
  getSystemVoiceChatReceiverNoMicPermissionMsg,
  type RoomUserDurations,
} from "./voiceChatMsgTexts";

const ANN = 1;
const ME = 2;

/**
 * Ann invites and the user is the one invited. The defaults apply to undefined alone, so a null
 * for the durations or the name reaches the function under test.
 */
const describeRoom = (
  type: "FRIEND" | "USER_CREATED",
  state: string,
  roomUserDurations: RoomUserDurations | null = {},
  name: string | null = "Snail club",
) =>
  getSystemVoiceChatMsg({
    systemInitiatorUserId: ANN,
    isCurrentUserSystemMessageInitiator: false,
    friendDisplayName: "Ann",
    roomUserDurations,
    state,
    group: { type, name },
    appUserId: ME,
  }).msg;

// In a group the inviter is not counted, but a duration of 0 is: with Ann, the user, 3 and 4, the
// others are 3 and 4. In a friend's conversation 3599 seconds read as 60 minutes, not 59.
it.each([
  ["FRIEND", {}, "You joined for 0 sec"],
  ["FRIEND", { [ME]: 3599 }, "You joined for 60 min"],
  ["USER_CREATED", { [ANN]: 60 }, "Snail club was invited"],
  ["USER_CREATED", { [ANN]: 60, [ME]: 120 }, "You joined"],
  ["USER_CREATED", { [ANN]: 60, [ME]: 120, 3: 5, 4: 0 }, "You & 2 others joined"],
  ["USER_CREATED", { [ANN]: 60, 3: 0 }, "1 member joined"],
  ["FRIEND", null, "You joined for 0 sec"],
] as const)("a room that is over, in a conversation of type %s with %j: %s", (type, durations, text) => {
  expect(describeRoom(type, "COMPLETED", durations)).toBe(text);
});

// Names can be undefined or empty while profiles load, and the sentences must still read well.
it("uses the names that are known, and general words in place of others", () => {
  expect(joinNames(["Ann", "Bob", "Cy"])).toBe("Ann, Bob & Cy");
  expect(getSystemAddedUserMsg("Ann", joinNames(["Bob", "Cy"]))).toBe("Ann added Bob & Cy 🥳");
  expect(getSystemAddedUserMsg(undefined, joinNames([]))).toBe("New member added 🎉");
  expect(getSystemLeftGroupMsg("Ann", "")).toBe("Ann left the group");
  expect(describeRoom("USER_CREATED", "COMPLETED", {}, null)).toBe("Unnamed group was invited");
  expect(getSystemVoiceChatReceiverNoMicPermissionMsg(true, "", "AUTHORIZED")).toBe(
    "Their mic is disabled. We’ve asked them to fix it.",
  );
});

it.each([
  ["SYSTEM_CHANGED_NAME", "Ann named the group Snails", "Ann named the group Snails"],
  ["SYSTEM_VOICE_CHAT_MISSED", "⚠️ Missed a ring at 9:41", "⚠️ Missed ring"],
  ["SYSTEM_VOICE_CHAT", undefined, "👋 Join my Room"],
  ["SYSTEM_VOICE_CHAT_REJECTED", undefined, ""],
] as const)("%s reads %j in its conversation, and %j in the list", (type, line, preview) => {
  // All types get the same facts, and each picks what it needs.
  const facts = {
    initiatorId: ANN,
    isInitiator: false,
    initiatorName: "Ann",
    aboutNames: "",
    otherName: "Ann",
    info: { new: "Snails" },
  };
  const group = { type: "USER_CREATED", name: null } as GroupFragment;
  const { line: getLine, preview: getPreview } = systemMsgWords[type];
  // A null line gives undefined through the optional call, which is why the table expects
  // undefined for cards and silent types.
  expect(getLine?.({ ...facts, createdTime: "9:41" })).toBe(line);
  expect(getPreview({ ...facts, group, appUserId: ME, micPermissionStatus: "AUTHORIZED" })).toBe(preview);
});

// "constructor" is there because objects inherit that key; a lookup that followed the prototype
// would accept it.
it("knows which types of system messages this version can describe", () =>
  expect(["SYSTEM_PINNED", "constructor", "SYSTEM_VOICE_CHAT"].map(isKnownSystemMsg)).toEqual([
    false,
    false,
    true,
  ]));
