/*
 * Sends two choices in quick succession and lets the test decide in which order their answers
 * arrive. The fake server holds back each response until the test releases it. After each release
 * the busy flag is noted, and at the end the stored choices must be those of the second request.
 */
import { runDucks } from "@/ducks/testing/runDucks";
import "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { mapNotificationChoices } from "@/referenceData/notificationChoices";
import { request } from "@/requests/request";
import { updateNotificationPreferences } from "./notificationPreferences";

jest.mock("@/platform/getDeviceId", () => ({ getDeviceId: () => "PLIO-ANDROID-1" }));

const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

// `order` lists which request is answered first, and `busy` the flag before any answer, after one
// and after both. With [1, 0] the second answer ends the waiting at once. With [0, 1] the first
// answer must not end it.
it.each([
  ["late", [1, 0], [true, false, false]],
  ["early", [0, 1], [true, true, false]],
])(
  "of two quick choices the second counts, though the answer to the first comes %s",
  async (_, order, busy) => {
    const server = startTestServer();
    const { store } = runDucks([updateNotificationPreferences], (state) => {
      Object.assign(state.appUser, { id: 7, loginStatus: "LOGGED_IN" });
      state.persistedAcrossUpdates.userToken = "token";
    });
    const answers: (() => void)[] = [];
    // Echoes the sent choices as the saved ones, so each answer can be told apart by its content.
    server.answer = ({ variables }) => {
      const query = { deviceUserInfos: { nodes: [{ id: 1, ...variables }] } };
      const data = { updateDeviceUserInfoByUserIdAndDeviceId: { query } };
      return new Promise((resolve) => answers.push(() => resolve(Response.json({ data }))));
    };

    const choices = { ...mapNotificationChoices(() => true), notificationQuest: false };
    store.dispatch(request("UPDATE_NOTIFICATION_PREFERENCES", choices));
    store.dispatch(request("UPDATE_NOTIFICATION_PREFERENCES", { ...choices, notificationRoom: false }));
    await settle();

    const isBusy = () => store.getState().appUser.isUpdatingNotificationPreferences;
    const seen = [isBusy()];
    for (const index of order) {
      answers[index]!();
      await settle();
      seen.push(isBusy());
    }
    // While a save is under way, the settings page waits, rather than open with the old choices.
    expect(seen).toEqual(busy);
    expect(store.getState().appUser).toMatchObject({ notificationQuest: false, notificationRoom: false });
  },
);
