/*
 * Takes a group through its life with two guests: Mia makes it, invites Ben, removes him and adds
 * him again, then leaves, and Ben renames what remains. The removal and Mia's leaving are awaited
 * on Ben's phone before the next step builds on them.
 */
import type { Frame } from "playwright-core";
import type { Road } from "../phones";
import { openConversation, untilShown, write } from "./messages";
import { becomeFriends, button, enterAsGuest } from "../steps";

const name = (phone: Frame) => phone.getByPlaceholder("My awesome group name");

/** Presses the last match, because the screens behind the current one show the same people. */
const pressBen = (mia: Frame) =>
  mia.getByText("Ben", { exact: true }).filter({ visible: true }).last().click();

/**
 * Needs the screen for adding members to be open already. It waits for "Invited" before closing,
 * so that the invitation has gone through when the next step starts.
 */
const addBen = async (mia: Frame) => {
  await mia.getByText("Share Group Link").waitFor();
  await pressBen(mia);
  await mia.getByText("Invited", { exact: true }).waitFor();
  await button(mia, "Close").click();
};

export const groups: Road = {
  name: "a group is made, somebody removed and brought back, and it outlives its maker",
  walk: async ({ a: mia, b: ben }) => {
    await enterAsGuest(mia, "Mia");
    await enterAsGuest(ben, "Ben");
    await becomeFriends(mia, ben);
    await button(mia, "Back").click();
    // Offered in an alert that covers the header until it is answered.
    await button(mia, "Collect").click();
    await button(mia, "New Chat").click();
    await mia.getByText("New Group").click();
    await name(mia).fill("Snails");
    await button(mia, "Submit").click();
    await addBen(mia);

    await openConversation(ben, "Snails");
    await write(ben, "Who is in?");
    await untilShown(mia, "Who is in?");
    // The label contains the number of members, so this press also checks that Mia's phone counts
    // both of them.
    await button(mia, "Snails 2 members").click();
    await pressBen(mia);
    await button(mia, "Remove From Group").click();
    await untilShown(ben, "Mia removed Ben from the group");
    await mia.getByText("Add Members", { exact: true }).filter({ visible: true }).last().click();
    await addBen(mia);
    await write(ben, "Back again");

    await mia.getByText("Leave Group", { exact: true }).click();
    await button(mia, "Leave").click();
    await untilShown(ben, "Mia left the group");
    // With Mia gone the count has to be one, and Ben can still open and rename the group.
    await button(ben, "Snails 1 member").click();
    await ben.getByText("Edit Name & Icon").click();
    await name(ben).fill("Lone snail");
    await button(ben, "Submit").click();
    await button(ben, "Back").click();
    await untilShown(ben, "Ben named the group Lone snail");
  },
};
