/*
 * Lets a new user pick one of the avatars offered by the server and saves it. The scroll position
 * is held here and passed to the picker, because the save needs the selected index as well. While
 * there are no avatars, a loading icon takes the place of the picker and the button is disabled.
 * During the save an overlay lies over the whole step.
 */
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { rel } from "@/components/tokens/sizes";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { logAnything } from "@/logging/logAnything";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { Headline } from "../screens/Headline";
import { AvatarPicker } from "./avatarPicker/AvatarPicker";
import { avatarGap, useAvatarPicker } from "./avatarPicker/useAvatarPicker";
import { LoadingOverlay } from "./LoadingOverlay";
import { useSaveAvatarMutation } from "@/flows/core/profile/useSaveAvatarMutation";
import { RewardCTAButton } from "./rewards/RewardCTAButton";
import { stepTopPadding } from "./stepLayout";
import { useAskAgain } from "./useAskAgain";
import { useOnboardingAvatarsQuery } from "./useOnboardingAvatarsQuery";

export const ChooseAvatarStep = () => {
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const { bottom } = useSafeAreaInsets();
  const { onboardingAvatars: avatars, refetch } = useOnboardingAvatarsQuery({ fetchPolicy: "cache-first" });
  // Loading, a failed query and an empty answer look the same from here: each leaves the list
  // empty.
  const hasNone = avatars.length === 0;
  useAskAgain(hasNone, refetch);
  const position = useAvatarPicker();
  const { saveAvatar, savingAvatar } = useSaveAvatarMutation({});

  const save = () => {
    if (userId === null) return;
    const { avatarSize, scrollOffset, selectedIndex } = position;
    // With two avatars, index 3 becomes 1, and -1 from a list pulled past its start becomes 0. An
    // empty list would give -1, which is why the button has to be disabled then.
    const clampedIndex = Math.min(Math.max(selectedIndex, 0), avatars.length - 1);
    // The list may have become shorter since the user last scrolled.
    if (clampedIndex !== selectedIndex)
      logAnything("UNEXPECTED_EVENT", {
        action: "ChooseAvatarStep",
        msg: "Selected avatar index is out of bounds",
        info: {
          selectedAvatarIndex: selectedIndex,
          clampedIndex,
          onboardingAvatarsLength: avatars.length,
          scrollOffset: scrollOffset.get(),
          avatarSize,
          avatarGap,
        },
      });
    // Nothing waits for the promise; `savingAvatar` shows the progress.
    void saveAvatar({ userId, avatar: avatars[clampedIndex]! });
  };

  return (
    <>
      <View style={[styles.step, { paddingBottom: Math.max(bottom, rel(24)) }]}>
        <View style={styles.inset}>
          <Headline
            title={staticTr(t("Choose an avatar to start with"))}
            text={staticTr(t("You can customize your look later 😎"))}
          />
        </View>
        <View style={styles.picker} onLayout={position.onLayout}>
          {hasNone ? (
            <View style={styles.loading}>
              <CoreIcon icon="loading" size={rel(32)} />
            </View>
          ) : (
            <AvatarPicker avatars={avatars} position={position} />
          )}
        </View>
        <View style={styles.inset}>
          <RewardCTAButton
            type="ONBOARDING_SAVED_AVATAR"
            label={staticTr(t("Next"))}
            disabled={hasNone}
            onPress={save}
          />
        </View>
      </View>
      {savingAvatar && <LoadingOverlay />}
    </>
  );
};

/**
 * The picker's height of 314 is made of the avatar's first size of 280, the margin of 24 and the
 * dots of 10. `flexShrink` lets it become lower on a small screen; `onLayout` then reports the new
 * height and the avatars shrink with it.
 */
const styles = StyleSheet.create({
  step: {
    flex: 1,
    justifyContent: "space-between",
    gap: rel(16),
    paddingTop: stepTopPadding,
  },
  picker: { width: "100%", height: rel(314), flexShrink: 1 },
  loading: { flex: 1, alignItems: "center", justifyContent: "center" },
  inset: { paddingHorizontal: rel(24) },
});
