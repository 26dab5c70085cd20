import { runDucks } from "@/ducks/testing/runDucks";
import "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { request } from "@/requests/request";
import { rejectFriendRequest } from "./rejectFriendRequest";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it("a second tap rejects nobody again, and a slow answer about one holds up no other", async () => {
  const server = startTestServer();
  server.answer = () => new Promise(() => {});
  const { store } = runDucks([rejectFriendRequest], ({ persistedAcrossUpdates }) => {
    persistedAcrossUpdates.userToken = "token";
  });
  for (const aboutUserId of [2, 2, 3])
    store.dispatch(request("friends/rejectFriendRequest", { aboutUserId }));
  await jest.advanceTimersByTimeAsync(0);
  expect(server.requests.map(({ variables }) => variables)).toEqual([{ aboutUserId: 2 }, { aboutUserId: 3 }]);
});
