import { ImageBackground, StyleSheet, View } from "react-native";
import Animated, { BounceInUp, Easing, LinearTransition, SlideOutUp } from "react-native-reanimated";
import { nativeAssets } from "@/components/images/nativeAssets";
import { headerHeight } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { isAppReadySelector } from "@/store/isAppReadySelector";
import { useTypedSelector } from "@/store/useTypedSelector";
import { ThreeInvitesChallengeBanner } from "./challenge/ThreeInvitesChallengeBanner";
import { useChallenge } from "./challenge/useChallenge";
import { FriendList } from "./list/FriendList";
import { Stories } from "./stories/Stories";

const moves = {
  banner: { entering: BounceInUp, exiting: SlideOutUp.duration(250) },
  rest: { layout: LinearTransition.duration(500).easing(Easing.inOut(Easing.cubic)) },
};

const FriendsBody = () => {
  const { isVisible, ...progress } = useChallenge();
  const isAnimated = Boolean(useDynamicFlags().dynamicFlags.animatedInviteFriendsChallenge);
  return (
    <ImageBackground
      key={String(isAnimated)}
      source={nativeAssets.artMsgScreenBackground}
      style={styles.screen}
    >
      {isVisible && (
        <Animated.View {...(isAnimated && moves.banner)}>
          <ThreeInvitesChallengeBanner {...progress} />
        </Animated.View>
      )}
      <Animated.View {...(isAnimated && moves.rest)} style={styles.rest}>
        <Stories />
        <View style={styles.rest}>
          <FriendList />
        </View>
      </Animated.View>
    </ImageBackground>
  );
};

export const FriendsScreen = () => {
  const isReady = useTypedSelector(isAppReadySelector);
  return (
    <PlioLoadingView currentTab="FRIENDS_TAB" loading={!isReady} dark>
      <FriendsBody />
    </PlioLoadingView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: headerHeight, backgroundColor: palette.nightfall },
  rest: { flex: 1 },
});
