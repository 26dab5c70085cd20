/** Start-up, heartbeat and the device's own settings. */
import { findDeviceUserInfo, signOut } from "../accounts/accounts";
import { deleteAccount } from "../accounts/deleteAccount";
import { guessFromPhone, languages } from "../people/phoneFacts";
import { getSystemTime } from "../people/systemTime";
import { stickerApps } from "../messages/cannedMsgs";
import { Refusal } from "../server/refusal";
import type { Game } from "../state/model";
import type * as Api from "../schema/types.generated";
import { query, mutation, checkOwn, report, type Context, type Resolvers } from "./context";
import { connect, type Page } from "./connections";
import { getListedBy, tellOfGone } from "./friendships";
import { getOwnGroups, leaveGroup } from "./groupMembers";
import { countRooms } from "./joinableRooms";
import { stopSearching } from "./matching";

/**
 * Finds the row for this user on this device, and callers must expect that there is none. The
 * update mutation below writes its patch straight into the object returned here.
 */
const findOwnInfo = ({ parts, me, deviceId }: Context) => findDeviceUserInfo(parts, me.id, deviceId);

/**
 * Compares the id in the arguments with the device of the request itself. It returns nothing and
 * refuses by throwing, so it must run before anything is written.
 */
const checkOwnDevice = (context: Context, deviceId: string) => {
  if (deviceId !== context.deviceId) throw new Refusal("DEVICE_NOT_ALLOWED");
};

/** Groups can belong to a game. Phones look up its title and logo here. */
const describeApp = ({ id, title, folder }: Game) => ({
  id,
  title,
  friendActive: true,
  imageFolderSlug: folder,
});

export const startUpResolvers: Resolvers = {
  Query: {
    currentUserSystemTime: () => getSystemTime(),
    currentUserMasterTableLatestUpdatedAt: query(
      (_args, { parts }) => parts.store.state.masterTablesUpdatedAt,
    ),
    // Zero seconds for each of the three settings means that the phone need not wait between
    // changes.
    currentUserSettingsSecondsBetweenChanges: () => ({ appInfo: 0, displayName: 0, language: 0 }),
    currentUserCountAlltimeConnectedRooms: query((_args, context) => ({
      matchingRoomCount: countRooms(context, "MATCHING"),
      friendRoomCount: countRooms(context, "FRIEND"),
    })),
    currentUserOrderedLanguageList: query((page: Page) => connect(languages, page)),
    deviceUserInfos: query(({ condition, ...page }: Api.QueryDeviceUserInfosArgs, context) => {
      // Asking for another user's rows is refused instead of answered with an empty page. Leaving
      // the userId out is fine, because the filter below keeps to the caller's own rows in either
      // case.
      if (condition?.userId != null) checkOwn(context, condition.userId);
      const rows = context.parts.store.state.deviceUserInfos.filter(
        ({ userId, deviceId }) =>
          userId === context.me.id && (condition?.deviceId == null || deviceId === condition.deviceId),
      );
      return connect(rows, page);
    }),
    apps: query((page: Page, { parts }) =>
      connect([...stickerApps, ...parts.store.state.games.map(describeApp)], page),
    ),
  },

  Mutation: {
    // There is never anything to reset here: the app makes this call for the queries in its answer.
    currentUserResetOnboardingIfNeeded: report(() => {}),
    currentUserPollServer: report(
      ({ pUserId, pAppState, pJsSessionId }: Api.CurrentUserPollServerInput, context) => {
        // Must precede sawHeartbeat, so that a foreign user id is refused before the presence is
        // touched.
        checkOwn(context, pUserId);
        const { parts, me, deviceId } = context;
        // Read anew at each heartbeat, so a changed setting reaches the phone with its next poll.
        const { settings } = parts.controls;
        // A restarted app no longer shows the search that it had begun.
        if (parts.presence.sawHeartbeat(me.id, pAppState, pJsSessionId)) stopSearching(parts, me.id);
        // The locks are spread first, so the named keys below win over a lock of the same name.
        // The comparisons are with null alone: a row whose pushToken is null asks the phone for
        // one, while a missing row gives undefined and asks for nothing. The same holds for the
        // facts of a device.
        const userPollServerPayload = {
          ...settings.locks,
          shouldUpdatePushToken: settings.shouldUpdatePushToken || findOwnInfo(context)?.pushToken === null,
          shouldUpdateDeviceInfo:
            settings.shouldUpdateDeviceInfo ||
            parts.store.state.devices.find((device) => device.deviceId === deviceId)?.facts === null,
          outdatedVersionType: parts.updates.getOutdatedType(deviceId, settings.outdatedType),
        };
        return { userPollServerPayload };
      },
    ),
    updateDeviceByDeviceId: mutation(({ deviceId, patch }: Api.UpdateDeviceByDeviceIdInput, context) => {
      checkOwnDevice(context, deviceId);
      const device = context.parts.store.state.devices.find((row) => row.deviceId === deviceId);
      // Merges into a new object: facts that the patch doesn't mention stay, and null facts spread
      // as nothing. After the first patch the facts are no longer null, so the heartbeat stops
      // asking for them on that account.
      if (device) device.facts = { ...device.facts, ...patch };
      // Takes only what this patch carries, not the merged facts. A patch with a language but no
      // country passes null for the country, even if an earlier patch had brought one. This
      // happens whether or not the device was found.
      const { deviceCountry: country = null, deviceLanguageCode: languageCode = null } = patch;
      guessFromPhone(context.me, { country, languageCode });
    }),
    updateDeviceUserInfoByUserIdAndDeviceId: mutation(
      ({ userId, deviceId, patch }: Api.UpdateDeviceUserInfoByUserIdAndDeviceIdInput, context) => {
        // After both checks the ids in the arguments equal those of the context, which is why
        // findOwnInfo can do the search without them.
        checkOwn(context, userId);
        checkOwnDevice(context, deviceId);
        const deviceUserInfo = findOwnInfo(context);
        // A missing row is not created. The patch is then dropped, and the answer carries no row.
        if (deviceUserInfo) Object.assign(deviceUserInfo, patch);
        return { deviceUserInfo };
      },
    ),
    currentUserDeviceSignOut: mutation((_input, { parts, me, deviceId }) => {
      // The search ends before the sign-out, so that it doesn't run on for somebody who has left.
      stopSearching(parts, me.id);
      signOut(parts, me, deviceId);
      return { boolean: true };
    }),
    currentUserDeviceSignOutAndDeleteAccount: mutation((_input, context) => {
      // The groups are left while the account still exists, since leaveGroup acts for the user of
      // the context.
      for (const { id } of getOwnGroups(context)) leaveGroup(context, id);
      // Collected before the deletion and used after it: once the account is gone, tellOfGone
      // depends on this list to know whom to tell. Moving this line below deleteAccount would risk
      // losing those people.
      const listedBy = getListedBy(context, context.me.id);
      deleteAccount(context.parts, context.me);
      tellOfGone(context, listedBy);
    }),
  },
};
