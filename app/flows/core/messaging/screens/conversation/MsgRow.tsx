import { memo, useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import type { GroupMsgFragment } from "@/graphql/documents.generated";
import { useTypedSelector } from "@/store/useTypedSelector";
import { getMsgRenderKind } from "../../getMsgRenderKind";
import { formatDay, isSameDay } from "../../msgTime";
import { PlioMsg } from "../msgs/PlioMsg";

type MsgRowProps = {
  msg: GroupMsgFragment;
  /** The next older one, if it is loaded. */
  previousMsg: GroupMsgFragment | undefined;
  onPressAvatar: (msg: GroupMsgFragment) => void;
};

/** A message. The first one of a day has the name of the day above it. */
export const MsgRow = memo(function MsgRow({ msg, previousMsg, onPressAvatar }: MsgRowProps) {
  const appUserId = useTypedSelector(({ appUser }) => appUser.id);
  const timeZone = useTypedSelector(({ device }) => device.timeZone);
  const cannedMsgs = useTypedSelector(({ entities }) => entities.cannedMsgs);
  const { userId, systemInitiatorUserId, createdAt } = msg;
  const beginsDay = !previousMsg || !isSameDay(previousMsg.createdAt, createdAt, timeZone);
  return (
    <View style={styles.row}>
      {beginsDay && (
        <View style={styles.day}>
          <PlioText type="small" color="veryLightGrey" align="center">
            {formatDay(createdAt, timeZone)}
          </PlioText>
        </View>
      )}
      <PlioMsg
        msg={msg}
        kind={getMsgRenderKind(msg, cannedMsgs)}
        senderId={userId ?? systemInitiatorUserId}
        isMsgByAppUser={appUserId !== null && (userId === appUserId || systemInitiatorUserId === appUserId)}
        isSameSenderAsPreviousMsg={userId !== null && userId === previousMsg?.userId}
        onPressAvatar={useCallback(() => onPressAvatar(msg), [onPressAvatar, msg])}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { paddingTop: rel(8) },
  day: { height: rel(42), justifyContent: "flex-end", marginBottom: rel(8) },
});
