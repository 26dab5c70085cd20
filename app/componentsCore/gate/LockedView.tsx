/*
 * Draws the explanation that replaces a locked screen. `LockedView` picks one of three views by
 * lock type and hands it the remaining fields of the lock, from which the maintenance view words
 * its heading and text. The outdated view leads to the store, with a message as fallback, and
 * maintenance of the whole app offers a way out of a room.
 */
import { createElement, type ComponentType } from "react";
import { Image, StyleSheet, View, type ImageSourcePropType } from "react-native";
import { alertErr } from "@/alerts/createAlert";
import { PlioButton } from "@/components/firstGeneration/buttons/PlioButton";
import { PlioLlamaViewLegacy } from "@/components/firstGeneration/views/PlioLlamaViewLegacy";
import { PlioPadder } from "@/components/firstGeneration/views/PlioPadder";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { openUrl } from "@/platform/links";
import { dispatch, request } from "@/requests/request";
import { useIsInRoom } from "@/roomEngine/isInRoomAtom";
import { navigate } from "@/routes/navigationService";
import { getState } from "@/store/liveStore";
import { useTypedSelector } from "@/store/useTypedSelector";
import { noTr, staticTr, t } from "@/translation/tr";
import { nerroUrlFromSlug } from "@/config/mediaUrls";
import { hp, wp } from "@/utils/screenPercentages";
import type { Lock } from "./lockSelector";
import { describeWayToStore, getStorePage } from "./storePage";

/**
 * Here `lockType` may not be null, so the caller has to check for a lock before drawing this view.
 */
type LockedViewProps = Lock & { lockType: string };
/**
 * Carries `screenName` besides the time. A null name means that the whole app is locked and not
 * one screen.
 */
type LockTime = Omit<Lock, "lockType">;

/**
 * Pads by cutting "05" from "05" and "12" from "012". It holds for whole numbers from 0 to 99.
 */
const twoDigits = (value: number) => `0${value}`.slice(-2);

/**
 * `getStorePage` throws when the platform has no page yet. It is called inside the `try`, so that
 * case ends in the same message as a link that fails to open.
 */
const openStore = async () => {
  try {
    await openUrl(getStorePage());
  } catch {
    // Pop-ups cannot open while the sign-in is locked.
    if (getState().appUser.loginStatus === "LOGGED_OUT") alertErr(describeWayToStore());
    else navigate("AUTO_UPDATE_ERROR_POP_UP", {});
  }
};

const Heading = ({ children }: { children: string }) => (
  <PlioText type="headingBold" colorType="light" align="center">
    {children}
  </PlioText>
);

const Body = ({ children }: { children: string }) => (
  <PlioText type="body" colorType="light" align="center">
    {children}
  </PlioText>
);

/**
 * React Native cannot know the size of a picture from a URL before layout, so the style has to set
 * both width and height.
 */
const Picture = ({ source }: { source: ImageSourcePropType }) => (
  <Image source={source} resizeMode="contain" style={styles.picture} />
);

const getMaintenanceHeading = ({ hours, minutes, screenName }: LockTime) => {
  // Both parts must be known and their sum above zero. 1 and 5 give "01:05", while 0 and 0, or
  // null and 5, give the heading without a time.
  const isTimeKnown = hours !== null && minutes !== null && hours + minutes > 0;
  if (!isTimeKnown)
    return screenName
      ? t("{screenName} is closed", { screenName })
      : t("{0} will be back soon!", { 0: noTr.PLIO });
  // The early return above has ruled out null for both values, which `twoDigits` needs.
  const [hh, mm] = [twoDigits(hours), twoDigits(minutes)];
  return screenName
    ? t("{screenName} will be back in {0}:{1}", { screenName, 0: hh, 1: mm })
    : t("{0} will be back in {1}:{2}", { 0: noTr.PLIO, 1: hh, 2: mm });
};

/**
 * Ends the session through a dispatched request; nothing here waits for its result.
 */
const leaveRoom = () =>
  dispatch(request("room/endRoom", { sessionEndedMsg: "USER_ENDED", source: "MAINTENANCE" }));

/** The lock covers the buttons of a room, whose members still hear the user. */
const WayOutOfRoom = () =>
  useIsInRoom() && (
    <View style={styles.wayOut}>
      <CoreButtonPrimary
        variant="default"
        icon="door"
        label={staticTr(t("Leave Room"))}
        onPress={leaveRoom}
      />
    </View>
  );

/**
 * The way out of the room appears only when the whole app is locked. A lock on a single screen
 * leaves it out.
 */
const Maintenance = (lock: LockTime) => (
  <>
    <Heading>{staticTr(getMaintenanceHeading(lock))}</Heading>
    <PlioPadder height={2} />
    <Body>
      {lock.screenName
        ? staticTr(
            t(
              "We're working on improving the app! Check in after some time and {screenName} should be working again 😀",
              { screenName: lock.screenName },
            ),
          )
        : staticTr(
            t("We're working on improving the app! In the meantime, practice your skills in solo mode 💪"),
          )}
    </Body>
    <PlioPadder height={4} />
    <Picture source={{ uri: nerroUrlFromSlug("img/ui/art_server_maintenance.png") }} />
    {!lock.screenName && <WayOutOfRoom />}
  </>
);

/**
 * Needs no props: neither the time nor the screen's name of the lock is shown here, even if they
 * are set.
 */
const Outdated = () => (
  <>
    <Heading>{staticTr(t("Update Available!"))}</Heading>
    <PlioPadder height={2} />
    <Body>
      {staticTr(t("Update the app to start playing with all the latest features on {0}!", { 0: noTr.PLIO }))}
    </Body>
    <PlioPadder height={2} />
    <Picture source={{ uri: nerroUrlFromSlug("img/ui/art_update_available.png") }} />
    <PlioPadder height={2} />
    <PlioButton type="CTA" title={staticTr(t("Update {0}", { 0: noTr.PLIO }))} onPress={openStore} />
  </>
);

const Unavailable = () => (
  <>
    <Heading>{staticTr(t("Hello 👋"))}</Heading>
    <PlioPadder height={2} />
    <Body>{staticTr(t("Looks like this screen is temporary unavailable. Check in after a bit?"))}</Body>
    <PlioPadder height={2} />
    <Picture source={nativeAssets.artLockedLlama} />
  </>
);

/**
 * An unknown lock type falls through to `Unavailable`, so a new value still locks the screen
 * instead of showing an empty one.
 */
const viewOf = (lockType: string): ComponentType<LockTime> => {
  if (lockType === "MAINTENANCE") return Maintenance;
  return lockType === "OUTDATED" ? Outdated : Unavailable;
};

export const LockedView = ({ lockType, ...time }: LockedViewProps) => {
  // Both selectors run on each render, although their values matter only for an outdated app,
  // because hooks must not be called conditionally.
  const isSignedOut = useTypedSelector(({ appUser }) => appUser.loginStatus === "LOGGED_OUT");
  const isFullScreen = useTypedSelector(({ login }) => !login.isGooglePlayServicesMissing);
  // The component is chosen at run time, hence `createElement`. `viewOf` returns constants of this
  // module, so React keeps the view mounted as long as the lock type stays the same.
  const view = (
    <View style={styles.screen}>
      <View style={styles.column}>{createElement(viewOf(lockType), time)}</View>
    </View>
  );
  // Only a signed-out user with an outdated app gets the llama frame around the view.
  if (lockType !== "OUTDATED" || !isSignedOut) return view;
  return (
    <PlioLlamaViewLegacy isFullScreen={isFullScreen} mainContainerStyle={styles.framed}>
      {view}
    </PlioLlamaViewLegacy>
  );
};

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignSelf: "stretch",
    justifyContent: "center",
    backgroundColor: palette.nightfall,
  },
  framed: { backgroundColor: palette.nightfall },
  column: { width: "100%", alignItems: "center", paddingHorizontal: wp(8) },
  picture: { height: hp(28), width: wp(66) },
  wayOut: { width: rel(250), marginTop: rel(24) },
});
