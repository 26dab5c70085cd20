/*
 * Drives the avatar editor through its real route against a test server, and checks what a user
 * sees, which routes are open, which alerts appeared and which requests were sent. Each test calls
 * open, which starts a server with its own answers, empties the Apollo cache and returns helpers
 * bound to that server. The helpers wait after each action, because answers and navigation arrive
 * later. Flags and fake timers are set before each test, and the flags are cleared after it.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { FlatList } from "react-native";
import { store } from "@/atoms/atomStore";
import { overrideFlagsAtom } from "@/config/flags/dynamicFlags";
import { client } from "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { alerts, openRoute, openRoutes, pass } from "@/navigation/testing/openRoute";

/**
 * The listeners for the back button, newest last. The name must start with "mock", or Jest refuses
 * to let the hoisted factory below use it.
 */
const mockBack: (() => boolean)[] = [];
jest.mock("@/platform/hardwareBack", () => ({
  onHardwareBack: (listener: () => boolean) => {
    mockBack.push(listener);
    return () => mockBack.splice(mockBack.indexOf(listener), 1);
  },
}));

const USER = 7;
/**
 * Builds a catalogue item. The editor derives its labels from the path: item 22 is "hair_shape
 * crest" in the grid, while the colour menu uses the last part alone, such as "red".
 */
const item = (id: number, category: string, name: string, gemCost = 0) => ({
  id,
  category: `V2_${category}`,
  assetRoute: ["avatar", category.toLowerCase(), name],
  gemCost,
  editorOrder: id,
  pickerColor: null,
});

/**
 * The prices are set against the purse of 50 gems in open: crest costs exactly that much, and wig
 * is out of reach at 500.
 */
const catalogue = [
  ...[1, 2, 3].map((id) => item(id, "BASE_COLOR", `tone${id}`)),
  ...[11, 12, 13, 14].map((id) => item(id, "BASE_SHAPE", `shape${id}`)),
  item(21, "HAIR_SHAPE", "bob"),
  item(22, "HAIR_SHAPE", "crest", 50),
  item(23, "HAIR_SHAPE", "wig", 500),
  item(31, "HAIR_COLOR", "red"),
  item(32, "HAIR_COLOR", "blue"),
];
/**
 * The first face in the first shape, with a blue bob.
 */
const WORN = [1, 11, 21, 32];

const refuse = (code: string) => () => {
  throw new Error(`[halvo][${code}]`);
};

/**
 * Opens the editor for a user who wears WORN and has bought nothing. The given fields are spread
 * last, so they replace the default answers of the same name.
 */
const open = async (fields: object = {}) => {
  const purse = { userId: USER, gems: 50 };
  const server = startTestServer({
    avatarItems: { nodes: catalogue },
    currentUser: { id: USER, userPurchases: { nodes: [] }, userPrivateReadonly: purse },
    userProfileEditableByUserId: { userId: USER, avatar: WORN },
    ...fields,
  });
  // Answers cached by an earlier test would otherwise serve the cache-first queries here.
  await client.clearStore();
  const { press } = await openRoute("AVATAR", { state: { appUser: { id: USER } } });
  await pass();
  return {
    server,
    press,
    sent: (name: string) =>
      server.requests.filter(({ operationName }) => operationName === name).map(({ variables }) => variables),
    tap: async (name: string) => {
      fireEvent.press(screen.getByRole("radio", { name }));
      await pass();
    },
    openTab: async (name: string) => {
      fireEvent.press(screen.getByRole("tab", { name }));
      await pass();
    },
    goBack: async () => {
      // Only the newest listener is called. The void drops its boolean, so that act gets a
      // callback without a result.
      act(() => void mockBack.at(-1)!());
      await pass();
    },
  };
};

/**
 * Also false when there is no such radio button at all, so expecting false does not prove that the
 * item is on offer.
 */
const isWorn = (name: string) => screen.queryByRole("radio", { name, checked: true }) !== null;
const canBuy = () => screen.queryByRole("button", { name: "Buy" }) !== null;

beforeEach(() => {
  jest.useFakeTimers();
  store.set(overrideFlagsAtom, { gemsForMatching: true, questsBackend: true });
});
afterEach(() => {
  store.set(overrideFlagsAtom, {});
  jest.restoreAllMocks();
});

it("shows every face in every shape, and hair in the chosen colour, or none", async () => {
  const { openTab, tap, press, sent } = await open();
  // 3 faces times 4 shapes. The count comes from the list's data, because a FlatList may not have
  // rendered all its rows.
  expect(screen.UNSAFE_getByType(FlatList).props.data.length).toBe(12);
  await openTab("Hair");
  expect([isWorn("hair_shape bob"), isWorn("blue"), isWorn("None")]).toEqual([true, true, false]);
  await tap("red");
  await tap("None");
  // Without hair, a colour changes only the cells, not the avatar.
  await tap("blue");
  expect(isWorn("None")).toBe(true);
  await press("Close");
  await press("Save Changes");
  expect(sent("SaveAvatar")).toEqual([{ userId: USER, avatar: [1, 11] }]);
  expect([openRoutes(), alerts()]).toEqual([["CORE"], [["SUCCESS", "Avatar updated successfully!"]]]);
});

it("stays open with all changes when saving fails, also after the phone's back button", async () => {
  const { openTab, tap, goBack, press } = await open({ updateUserProfileEditableByUserId: refuse("ODD") });
  await openTab("Hair");
  await tap("red");
  await goBack();
  expect(openRoutes()).toEqual(["CORE", "AVATAR", "AVATAR_SCREEN_CHANGES_POP_UP"]);
  await press("Save Changes");
  expect([openRoutes(), alerts()]).toEqual([
    ["CORE", "AVATAR"],
    [["ERR", "Avatar update failed. Please try again!"]],
  ]);
  // The failed save has not reset the edit. Going back to blue then restores the saved set of
  // items, so the back button closes the editor without asking.
  expect(isWorn("red")).toBe(true);
  await tap("blue");
  await goBack();
  expect(openRoutes()).toEqual(["CORE"]);
});

it("offers an item that is tried on until it is bought or taken off", async () => {
  const { openTab, tap, goBack, press, server, sent } = await open({
    currentUserPurchaseItem: refuse("ODD"),
  });
  await openTab("Hair");
  await tap("hair_shape wig");
  // A second item tried on keeps the avatar from before the first one. That is why going back
  // below returns to the bob and not to the wig.
  await tap("hair_shape crest");
  await press("Buy");
  expect([canBuy(), alerts()]).toEqual([true, [["ERR", "Unable to buy. Please try again!"]]]);
  await goBack();
  expect([canBuy(), isWorn("hair_shape bob"), openRoutes()]).toEqual([false, true, ["CORE", "AVATAR"]]);

  await tap("hair_shape wig");
  await press("Buy");
  // The wig costs more than the purse holds, so a pop-up opens and nothing is sent; the one
  // request counted is the earlier attempt to buy the crest.
  expect([openRoutes().at(-1), sent("PurchaseAvatarItem").length]).toEqual(["INSUFFICIENT_GEMS_POP_UP", 1]);
  await press("Cancel");

  delete server.fields.currentUserPurchaseItem;
  await tap("hair_shape crest");
  await press("Buy");
  expect([canBuy(), isWorn("hair_shape crest")]).toEqual([false, true]);
});

it.each([
  [
    "keeps what was bought when the line was lost before the server was done",
    [22],
    ["SUCCESS", "Hooray 🎉 Purchase successful!"],
  ],
  ["buys nothing later when the request was lost", [], ["ERR", "Unable to buy. Please try again!"]],
])("%s", async (_, bought, alert) => {
  const { openTab, tap, press, server, sent } = await open();
  await openTab("Hair");
  await tap("hair_shape crest");
  // Loses one answer only: the function removes itself before it fails. Where the item was bought,
  // the purchase appears in the user's data 1.5 seconds later, as if the server had finished after
  // the line broke.
  server.answer = () => {
    server.answer = null;
    const userPurchases = { nodes: bought.map((avatarItemId) => ({ id: avatarItemId, avatarItemId })) };
    const buy = () =>
      (server.fields.currentUser = { ...(server.fields.currentUser as object), userPurchases });
    setTimeout(buy, 1500);
    return Response.error();
  };
  await press("Buy");
  // 2 seconds is enough to find a purchase made after 1.5; without one, the editor gets 5 seconds
  // to give up.
  await pass(bought.length ? 2000 : 5000);
  expect([canBuy(), alerts()]).toEqual([bought.length === 0, [alert]]);
  // A late repeat of the request would show up as a second entry here.
  await pass(10_000);
  expect(sent("PurchaseAvatarItem")).toHaveLength(1);
});

it("does not say that gems are missing before the balance is loaded", async () => {
  // This promise never settles, so the balance stays unloaded for the whole test.
  const { openTab, tap, press, server } = await open({ currentUser: () => new Promise(() => {}) });
  await openTab("Hair");
  await tap("hair_shape crest");
  await press("Buy");
  expect([
    openRoutes(),
    server.requests.some(({ operationName }) => operationName === "PurchaseAvatarItem"),
  ]).toEqual([["CORE", "AVATAR"], false]);
});

it("offers no items before the profile is loaded, because saving would lose the others", async () => {
  // The promise runs its callback at once, so tell is already the real resolver when open is
  // called.
  let tell = (_: object) => {};
  const profile = new Promise<object>((resolve) => (tell = resolve));
  const { openTab, press, sent, tap } = await open({ userProfileEditableByUserId: () => profile });
  await openTab("Hair");
  const early = screen.queryByRole("radio", { name: "hair_shape bob" });
  // Tapping an item offered this early would start an edit from an empty avatar, and a non-empty
  // edit takes precedence over the profile that arrives later.
  if (early) fireEvent.press(early);
  await act(async () => tell({ userId: USER, avatar: WORN }));
  await pass();
  await tap("red");
  await press("Close");
  await press("Save Changes");
  // Items 1, 11 and 21 come from the late profile; only the colour has changed from 32 to 31.
  expect(sent("SaveAvatar")).toEqual([{ userId: USER, avatar: [1, 11, 21, 31] }]);
});
