/** The steps of the roads with headless phones. */
import { setTimeout as wait } from "node:timers/promises";
import type { Phone } from "./headlessPhone/openPhone";

/** An Android phone and an iPhone, both new. */
type TwoPhones = { mia: Phone; theo: Phone };
export type PhoneRoad = { name: string; walk: (phones: TwoPhones) => Promise<void> };

export const tellAge = async (phone: Phone) => {
  await phone.press("Start Playing!");
  await phone.type("23", "Enter your age");
  await phone.press("Continue");
};

/**
 * Expects the name field, so `tellAge` has to come first. It ends once "Find a Teammate" is shown,
 * which lets callers go on with the tabs right away.
 */
export const introduceOneself = async (phone: Phone, name: string) => {
  await phone.type(name, "Enter your first name...");
  await phone.press("Next");
  await phone.see("Choose an avatar to start with");
  await phone.press("Next");
  await phone.press("Allow Notifications");
  await phone.see("Find a Teammate");
};

export const enterAsGuest = async (phone: Phone, name: string) => {
  await tellAge(phone);
  await introduceOneself(phone, name);
};

export const enterBoth = ({ mia, theo }: TwoPhones) =>
  Promise.all([enterAsGuest(mia, "Mia"), enterAsGuest(theo, "Theo")]);

export const write = async (phone: Phone, text: string) => {
  await phone.type(text, "Aa");
  await phone.press("Send");
};

/** Afterwards both have their conversation open. */
export const becomeFriends = async ({ mia, theo }: TwoPhones) => {
  await theo.press("Profile");
  await theo.see("Scan");
  // The tag is picked out by its shape: a `#` and at least six capitals or digits, such as
  // `#AB12CD`. Waiting for "Scan" first matters, because `read` takes the texts as they are at
  // this moment.
  const tag = theo.read().find((text) => /^#[A-Z0-9]{6,}$/.test(text)) ?? "";
  await mia.press("Friends");
  await mia.press("Add Friend");
  // Typed without its `#`, so `#AB12CD` becomes `AB12CD`.
  await mia.type(tag.slice(1), "PLIO_TAG");
  await mia.press("Submit");
  await write(mia, "Hey!");
  await theo.press("Friends");
  await theo.see("Do it later");
  await theo.press("Enable Mic");
  await theo.seeNoMore("Enable Mic");
  await theo.press("Hey!");
};

/** Whether `isTrue` becomes true within this time. */
export const comesTrue = async (isTrue: () => boolean, seconds = 20) => {
  // Checks every 10 milliseconds and gives back false at the deadline instead of throwing, so the
  // caller decides whether that is a failure. With 0 seconds it returns false without calling
  // `isTrue` at all.
  for (const end = Date.now() + seconds * 1000; Date.now() < end; await wait(10)) if (isTrue()) return true;
  return false;
};

/** Whether the phone shows this text or button within this time. */
export const comesUp = (phone: Phone, name: string, seconds?: number) =>
  comesTrue(() => phone.shows(name), seconds);

export const openRoom = async (phone: Phone) => {
  await phone.press("Start Room");
  await phone.press("Play Solo");
};

export const findTeammate = async (phone: Phone) => {
  for (const name of ["Start Room", "Find a Teammate", "Let's go!", "Any Game", "Buy"])
    await phone.press(name);
};

export const leaveRoom = async (phone: Phone) => {
  await phone.press("Leave Room");
  const isAsked = () => phone.shows("Are you sure you want to leave this room?");
  // The app either asks for confirmation or leaves at once. Waiting for whichever comes first
  // keeps the second press from being skipped because the question was a moment late, or from
  // being tried when there is none.
  await comesTrue(() => isAsked() || !phone.shows("Leave Room"));
  if (isAsked()) await phone.press("Leave Room");
  await phone.seeNoMore("Leave Room");
};

/** The app itself asks the last user in a room whether to leave. */
export const endCall = async (first: Phone, last: Phone) => {
  // The order matters: `last` is asked about ending the room after the other one has gone, and
  // `leaveRoom` returns when that phone no longer shows the button.
  await leaveRoom(first);
  await last.see("End Room?");
  await last.press("Leave Room");
  await last.seeNoMore("Leave Room");
};

/** Reads a link from the screen, so that another phone can open it. */
const readLink = async (phone: Phone, part: string) => {
  const find = () => phone.read().find((text) => text.includes(part));
  // `find` reads the screen anew on each try. If the link never comes, the error lists all texts
  // on the screen, which tells where the phone got stuck.
  if (!(await comesTrue(() => Boolean(find()))))
    throw new Error(`The ${phone.platform} phone shows no link with "${part}": ${phone.read().join(" · ")}`);
  // The screen shows the link without its scheme, so it is put in front here.
  return `http://${find()}`;
};

export const shareFriendLink = async (phone: Phone) => {
  await phone.press("Friends");
  await phone.press("Add Friend");
  return readLink(phone, "/friend/");
};

export const shareRoom = async (phone: Phone) => {
  // The invitation is offered inside a room, so this phone is in its room when the link is
  // returned.
  await openRoom(phone);
  await phone.press("Invite Friends");
  return readLink(phone, "rooms.");
};

/** Friends choose a game in their room. */
export const chooseGame = async ({ mia, theo }: TwoPhones) => {
  await mia.press("Start Voice Chat");
  await theo.press("Answer");
  await theo.see("Leave Room");
  await mia.press("Choose Game");
  await mia.press("Four in a Row");
  for (const phone of [mia, theo]) await phone.see("Loading Four in a Row...");
};
