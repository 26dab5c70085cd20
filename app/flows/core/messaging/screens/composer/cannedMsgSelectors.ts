/** The ready-made messages for the composer's panels. Each list stays the same object until its sources change. */
import { nerroUrlFromSlug } from "@/config/mediaUrls";
import type { MsgSubtype } from "@/referenceData/enums.generated";
import type { State } from "@/store/initialState";
import type { CannedMsg } from "@/store/slices";
import { dynamicTr, skipTr, staticTr, t } from "@/translation/tr";
import { isNotNull } from "@/utils/isNotNull";

/**
 * Keeps the result for the last inputs only, and compares them by identity. Handing out the same
 * object is what spares components a render after unrelated changes in the store. Inputs must
 * therefore be replaced and not changed in place, or the old result stays. Two callers that take
 * turns with different inputs make it compute each time.
 */
const remembered = <Inputs extends readonly unknown[], Result>(make: (...inputs: Inputs) => Result) => {
  let last: { inputs: Inputs; result: Result } | undefined;
  return (...inputs: Inputs): Result => {
    // On the first call there is no `last`, so the comparison gives undefined and the result is
    // made.
    if (!last?.inputs.every((input, index) => input === inputs[index]))
      last = { inputs, result: make(...inputs) };
    return last.result;
  };
};

/** `msg` is the text in the user's language. */
export type SendableMsg = CannedMsg & { msg: string };

/**
 * A message without a text, such as a picture may be, gets an empty one.
 */
const getSendable = remembered((cannedMsgs: State["entities"]["cannedMsgs"]): SendableMsg[] =>
  cannedMsgs
    .values()
    .filter(({ canBeSent }) => canBeSent)
    .map((canned) => ({ ...canned, msg: canned.text ? dynamicTr(canned.text) : skipTr("") })),
);

/**
 * The selectors below take this list as input. They find their own remembered results only because
 * it stays the same object.
 */
export const cannedMsgsSelector = ({ entities }: State) => getSendable(entities.cannedMsgs);

/**
 * No sort order counts as 0, and messages with equal numbers keep the order they had.
 */
const bySortOrder = (a: SendableMsg, b: SendableMsg) => (a.subtypeSortOrder ?? 0) - (b.subtypeSortOrder ?? 0);

/**
 * This order is also the order of the tabs. The labels are functions, so they are translated when
 * the sections are made and not when the module loads.
 */
export const textMsgSectionConfigs: { id: MsgSubtype; getLabel: () => string }[] = [
  { id: "GREETING", getLabel: () => staticTr(t("Greetings")) },
  { id: "PLANNING", getLabel: () => staticTr(t("Planning")) },
  { id: "RESPONSE", getLabel: () => staticTr(t("Responses")) },
];

/**
 * A section without messages stays in the list with an empty `msgs`.
 */
const getSections = remembered((sendable: SendableMsg[]) =>
  textMsgSectionConfigs.map(({ id, getLabel }) => ({
    id,
    label: getLabel(),
    msgs: sendable.filter(({ type, subtype }) => type === "TEXT" && subtype === id).toSorted(bySortOrder),
  })),
);

export const textMsgSectionsSelector = (state: State) => getSections(cannedMsgsSelector(state));

const getStickerApps = remembered(
  (sendable: SendableMsg[], allApps: State["entities"]["allApps"], installedApps: number[] | null) => {
    // An app needs a message that can be sent, and a folder for its logo, to get a tab.
    const wanted = new Set(sendable.map(({ appId }) => appId).filter(isNotNull));
    const apps = allApps.values().filter(({ id, imageFolderSlug }) => wanted.has(id) && imageFolderSlug);
    // While the installed apps are unknown (null), none counts as installed and the store's order
    // remains.
    const isInstalled = (app: { id: number }) => installedApps?.includes(app.id) ?? false;
    // With the apps 9, 4, 7 in the store, and 9 and 4 installed, the order is 4, 9, 7.
    return [
      ...apps.filter(isInstalled).toSorted((a, b) => a.id - b.id),
      ...apps.filter((app) => !isInstalled(app)),
    ].map(({ id: appId, title, imageFolderSlug }) => ({
      appId,
      title,
      image: nerroUrlFromSlug(`img/apps/${imageFolderSlug}/logo_purple.png`),
    }));
  },
);

/** Sticker packs of apps that are on this phone come first. */
export const stickerAppsSelector = (state: State) =>
  getStickerApps(cannedMsgsSelector(state), state.entities.allApps, state.appUser.installedApps);

/**
 * Each type is sorted by itself, so a sort order is not compared between GIFs and stickers.
 * Entries without a `contentSlug` are left out, because there would be no picture to show.
 */
const getStickers = remembered((sendable: SendableMsg[], appId: number | undefined) => {
  const ofType = (wanted: "GIF" | "STICKER") =>
    sendable
      .filter(({ type, contentSlug, appId: id }) => type === wanted && contentSlug && id === appId)
      .toSorted(bySortOrder);
  return [...ofType("GIF"), ...ofType("STICKER")];
});

/** Moving pictures come first. */
export const stickersSelector = (state: State, appId: number | undefined) =>
  getStickers(cannedMsgsSelector(state), appId);

/** Deals the items out from left to right. */
export const splitIntoColumns = <Item>(items: readonly Item[], count: number): Item[][] =>
  Array.from({ length: count }, (_, column) => items.filter((_item, index) => index % count === column));
