/*
 * Draws a centred picture, title and line of text, with optional buttons below. The content is
 * kept apart from its page, so that a sheet can show it without the page's background and
 * scrolling. The page passes its props on unchanged.
 */
import type { ReactNode } from "react";
import { Image, ScrollView, StyleSheet, View } from "react-native";
import { BaseScreenBackgroundContainer } from "@/components/frames/BaseScreenBackgroundContainer";
import { nativeAssets, type NativeAssetName } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { hp, wp } from "@/utils/screenPercentages";
import { headerHeight } from "@/components/tokens/headerSizes";

type PlaceholderProps = {
  picture: NativeAssetName;
  title?: string;
  /** What will be here. */
  line: string;
  /**
   * Falsy children, such as the undefined that `hasNoHeader && …` gives for a route with a header,
   * add no wrapper, so neither its margin nor the column's gap appears.
   */
  children?: ReactNode;
};

export const PlaceholderContent = ({ picture, title, line, children }: PlaceholderProps) => (
  <View style={styles.content}>
    <Image source={nativeAssets[picture]} resizeMode="contain" style={styles.picture} />
    <PlioText type="headingBold" colorType="light" align="center">
      {title}
    </PlioText>
    <PlioText type="body" color="veryLightGrey" align="center" customStyle={styles.line}>
      {line}
    </PlioText>
    {children && <View style={styles.buttons}>{children}</View>}
  </View>
);

/** Stands in for a screen that is still to come. */
export const PlaceholderPage = (props: PlaceholderProps) => (
  <BaseScreenBackgroundContainer type="gradient">
    <ScrollView contentContainerStyle={styles.page}>
      <PlaceholderContent {...props} />
    </ScrollView>
  </BaseScreenBackgroundContainer>
);

/**
 * `flexGrow` stretches a short page to the full height, so that its content can be centred; a
 * taller one still scrolls. The top padding keeps the content clear of the header.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: "center", paddingTop: headerHeight, paddingBottom: rel(24) },
  content: { alignItems: "center", gap: rel(16), paddingHorizontal: rel(32) },
  picture: { width: wp(52), height: hp(22) },
  buttons: { alignSelf: "stretch", marginTop: rel(8) },
  line: { maxWidth: rel(280) },
});
