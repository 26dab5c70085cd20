/*
 * Shows a link as a QR code in a white box, with a text above and below, an icon across the box's
 * top edge and a caption inside it. The link comes from the route's params, gets an extra query
 * parameter and is drawn as an SVG. If that fails, the box is shown without a code and the rest of
 * the screen stays as it is. The orientation picks one of two sets of sizes, which are laid over
 * the common styles.
 */
import { useNavigation } from "@react-navigation/native";
import { useAtomValue } from "jotai";
import { useEffect, useMemo } from "react";
import { Image, ImageBackground, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { renderSVG } from "uqr";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { PlioImage } from "@/components/firstGeneration/views/PlioImage";
import { nativeAssets } from "@/components/images/nativeAssets";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { ROOM_HEADER_LANDSCAPE_WIDTH } from "@/components/orientation/roomHeaderSizes";
import { PlioText } from "@/components/PlioText";
import { headerHeight, headerHeightLandscape } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { logAnything } from "@/logging/logAnything";
import { platform } from "@/platform/platform";
import { QR_CODE_QUERY_PARAM_KEY, QR_CODE_QUERY_PARAM_VALUE } from "../../share/qrCode";
import type { QrCodeParams } from "@/routes/routes";
import { useParams } from "@/routes/useParams";

/**
 * Runs while the screen renders, so a failure is logged and returned as undefined instead of being
 * thrown.
 */
const drawCode = (link: string): string | undefined => {
  try {
    // URL throws for anything that is not an absolute address, such as an empty link.
    const address = new URL(link);
    // Replaces a value that the link may already have under this key, and keeps its other
    // parameters.
    address.searchParams.set(QR_CODE_QUERY_PARAM_KEY, QR_CODE_QUERY_PARAM_VALUE);
    // The SVG gets no margin of its own, because the padding of the box already leaves white space
    // around the code.
    return renderSVG(address.href, { border: 0 });
  } catch (err) {
    logAnything("UNKNOWN_EVENT", {
      action: "QRCodeScreen",
      msg: "Failed to generate QR code",
      err,
      info: { link },
    });
    return undefined;
  }
};

/**
 * Half of the icon stands above the box and half inside it. In portrait that is 32 of 64, less
 * than the box's padding of 50, and in landscape 18 of 36, less than 20, so the icon does not
 * cover the code.
 */
const Icon = ({ icon, size }: { icon: QrCodeParams["icon"]; size: number }) => (
  <View style={[styles.icon, { top: -size / 2 }]}>
    {"uri" in icon ? (
      <Image source={icon} style={{ width: size, height: size }} />
    ) : (
      <PlioAvatar avatar={icon.avatar} size={size} />
    )}
  </View>
);

const Description = ({ children }: { children: string }) => (
  <PlioText type="bodyBold" colorType="light" align="center" numberOfLines={2} adjustsFontSizeToFit>
    {children}
  </PlioText>
);

export const QRCodeScreen = () => {
  const { title, description1, description2, icon, link, linkTitle } = useParams("QR_CODE");
  const navigation = useNavigation();
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  const { bottom } = useSafeAreaInsets();
  // Draws the code again only for another link, not when the device is turned.
  const code = useMemo(() => drawCode(link), [link]);

  // The header is drawn by the navigator, so the title has to be handed over through its options.
  useEffect(() => navigation.setOptions({ headerTitle: title }), [navigation, title]);

  const sizes = isLandscape ? landscape : portrait;
  return (
    <ImageBackground
      source={nativeAssets.artMsgScreenBackground}
      style={[styles.screen, sizes.screen, { paddingBottom: bottom + rel(16) }]}
    >
      <Description>{description1}</Description>
      <View style={[styles.box, sizes.box]}>
        {code && <PlioImage svgXml={code} />}
        <Icon icon={icon} size={sizes.iconSize} />
        <PlioText
          type={sizes.titleType}
          align="center"
          numberOfLines={1}
          adjustsFontSizeToFit
          customStyle={[styles.linkTitle, sizes.linkTitle]}
        >
          {linkTitle}
        </PlioText>
      </View>
      <Description>{description2}</Description>
    </ImageBackground>
  );
};

/**
 * Must have the same keys as landscape, since the screen reads both through one variable. The
 * const assertion keeps titleType a literal instead of a plain string.
 */
const portrait = {
  iconSize: rel(64),
  titleType: "subheadingBold",
  ...StyleSheet.create({
    screen: { paddingTop: headerHeight, paddingHorizontal: rel(24) },
    box: { width: rel(320), padding: rel(50) },
    linkTitle: { bottom: rel(12) },
  }),
} as const;

/**
 * Made for a low screen: a box of 140 with a padding of 20 leaves 100 for the code, against 320 -
 * 2 * 50 = 220 in portrait.
 */
const landscape = {
  iconSize: rel(36),
  titleType: "microBold",
  ...StyleSheet.create({
    screen: {
      paddingTop: headerHeightLandscape,
      paddingHorizontal: platform.OS === "ios" ? ROOM_HEADER_LANDSCAPE_WIDTH : rel(16),
    },
    box: { width: rel(140), padding: rel(20) },
    linkTitle: { bottom: rel(3) },
  }),
} as const;

/**
 * The aspect ratio keeps the box square when maxWidth narrows it on a small screen. The caption is
 * positioned absolutely, in the padding at the bottom, so that it takes no space from the code.
 */
const styles = StyleSheet.create({
  screen: {
    flex: 1,
    justifyContent: "space-evenly",
    alignItems: "center",
    backgroundColor: palette.nightfall,
  },
  box: {
    maxWidth: "100%",
    aspectRatio: 1,
    borderRadius: rel(24),
    backgroundColor: palette.white,
  },
  icon: { position: "absolute", left: 0, right: 0, alignItems: "center" },
  linkTitle: { position: "absolute", left: rel(16), right: rel(16) },
});
