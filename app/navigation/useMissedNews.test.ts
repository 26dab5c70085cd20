import { act, renderHook } from "@testing-library/react-native";
import { AppState } from "react-native";
import { store } from "@/atoms/atomStore";
import { lineReturnsAtom } from "@/atoms/lineReturnsAtom";
import "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { platform } from "@/platform/platform";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { useMissedNews } from "./useMissedNews";

const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));

it("fetches what pushes may not have brought: after a lost connection, and when an iPhone's app comes back", async () => {
  setLiveStore({ dispatch: jest.fn(), getState: () => initialState, subscribe: () => () => {} });
  const { requests } = startTestServer();
  const listen = jest.spyOn(AppState, "addEventListener");
  renderHook(useMissedNews);
  const [, comeBack] = listen.mock.lastCall!;
  const news = ["FriendsAndGroups", "GemsAndPurchases", "Quests"];
  const getAsked = () => requests.splice(0).map(({ operationName }) => operationName);

  comeBack("active");
  await settle();
  expect(getAsked()).toEqual([]);
  store.set(lineReturnsAtom, (count) => count + 1);
  await settle();
  expect(getAsked()).toEqual(news);
  platform.OS = "ios";
  comeBack("active");
  await settle();
  expect(getAsked()).toEqual(news);
});
