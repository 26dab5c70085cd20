/*
 * Draws one row with avatar, name and description, and opens the person's profile when any part of
 * it is pressed. The profile may be missing: the name is then empty and the row still works, since
 * opening needs only the user id.
 */
import { StyleSheet, View } from "react-native";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import type { GameDevFragment } from "@/graphql/documents.generated";
import { skipTr } from "@/translation/tr";
import { openProfile } from "./openProfile";

/**
 * Just the two fields that the row reads, so a caller doesn't need to have a whole
 * `GameDevFragment`.
 */
type GameDevProps = Pick<GameDevFragment, "userId" | "userProfileEditable">;

/** Somebody who made the game. */
export const GameDev = ({ userId, userProfileEditable }: GameDevProps) => (
  <TouchableOpacity accessibilityRole="button" onPress={() => openProfile(userId, false)} style={styles.row}>
    <PlioAvatar avatar={userProfileEditable?.avatar} size={rel(40)} />
    <View style={styles.texts}>
      <PlioText type="bodyBold" color="white" numberOfLines={1}>
        {skipTr(userProfileEditable?.displayName ?? "")}
      </PlioText>
      <PlioText type="small" color="lightGrey" numberOfLines={2}>
        {userProfileEditable?.aboutMe}
      </PlioText>
    </View>
    <CoreIcon icon="arrowRightSmall" />
  </TouchableOpacity>
);

/**
 * The texts fill what avatar and arrow leave over. Long names are therefore cut within the row and
 * don't push the arrow out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: rel(12) },
  texts: { flex: 1 },
});
