import { useEffect, useState } from "react";
import type { ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";
import { hideLaunchScreen, launchScreenManifest } from "@/platform/launchScreen";

const { backgroundColor, logo } = launchScreenManifest;

/** Looks exactly like the phone's launch screen, and replaces that once it is drawn. */
export const LaunchScreenCopy = ({
  onTakenOver,
  children,
}: {
  onTakenOver: () => void;
  children: ReactNode;
}) => {
  const [isLaidOut, setIsLaidOut] = useState(false);
  const [isLogoShown, setIsLogoShown] = useState(false);
  const isDrawn = isLaidOut && isLogoShown;

  useEffect(() => {
    if (isDrawn) void hideLaunchScreen().then(onTakenOver, onTakenOver);
  }, [isDrawn, onTakenOver]);

  return (
    <View style={styles.screen} onLayout={() => setIsLaidOut(true)}>
      {children}
      <Image
        source={require("../../../assets/img/launchScreen/logo.png")}
        style={logo}
        fadeDuration={0}
        onLoadEnd={() => setIsLogoShown(true)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    backgroundColor,
    alignItems: "center",
    justifyContent: "center",
  },
});
