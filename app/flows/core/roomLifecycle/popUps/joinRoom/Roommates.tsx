import { StyleSheet, View } from "react-native";
import { PlioAvatarGroup } from "@/components/avatar/PlioAvatarGroup";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { Timer } from "@/flows/core/room/components/Timer";
import type { RoomHistoryUserFragment } from "@/graphql/documents.generated";
import { staticTr, t } from "@/translation/tr";

type RoommatesProps = {
  /** If given, the time since then is shown. */
  createdAt?: string;
  /** At least one. */
  users: RoomHistoryUserFragment[];
  inviter?: RoomHistoryUserFragment | null;
};

const nameOf = (user: RoomHistoryUserFragment) => user.userProfileEditable?.displayName;

export const describeRoommates = ({
  users,
  inviter,
}: Pick<RoommatesProps, "users" | "inviter">): string[] => {
  const isInviter = (user: RoomHistoryUserFragment) => user.userProfileEditable?.userId === inviter?.id;
  const isInviterHere = users.some(isInviter);
  const keyUserName = (inviter && nameOf(inviter)) ?? "";

  const aloneUserName = users.length === 1 && nameOf(users[0]!);
  if (aloneUserName) {
    const alone = t("{aloneUserName} is alone in the room!", { aloneUserName });
    if (!inviter) return [alone];
    return [
      alone,
      isInviterHere ? t("Be the first to join ✊") : t("{keyUserName} is no longer here.", { keyUserName }),
    ];
  }
  const others = users.filter((user) => !isInviter(user));
  const userNames = others.map(nameOf).filter(Boolean).join(", ");
  if (!inviter) return [t("{userNames} are in the room.", { userNames })];
  return [
    isInviterHere
      ? t("{keyUserName} is in the room with {userNames}", { keyUserName, userNames })
      : t("{userNames} are in the room. {keyUserName} is no longer here.", { keyUserName, userNames }),
  ];
};

/** The people in the room that the user is about to join. */
export const Roommates = ({ createdAt, users, inviter }: RoommatesProps) => (
  <View style={styles.column}>
    {createdAt && <Timer since={createdAt} />}
    <PlioAvatarGroup users={users} size={rel(48)} showAlone noBorder />
    <View>
      {describeRoommates({ users, inviter }).map((line) => (
        <PlioText key={line} type="microBold" colorType="light" align="center">
          {staticTr(line)}
        </PlioText>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({ column: { alignItems: "center", gap: rel(12) } });
