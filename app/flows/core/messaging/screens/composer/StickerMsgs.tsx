/*
 * Shows the sticker packs as tabs and the chosen pack in two columns below. The choice is local
 * state, the lists come from the store, and a tap sends the id of the sticker.
 */
import { useCallback, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { theme } from "@/components/tokens/theme";
import { useTypedSelector } from "@/store/useTypedSelector";
import { skipTr } from "@/translation/tr";
import type { MsgSender } from "../../useSendMsg";
import { splitIntoColumns, stickerAppsSelector, stickersSelector } from "./cannedMsgSelectors";
import { Menu } from "./Menu";
import { MsgItemsContainer, MsgItemsScrollView, MsgItemsSection } from "./panels";
import { PlioInput } from "./PlioInput";

export const StickerMsgs = ({ sendMsg }: Pick<MsgSender, "sendMsg">) => {
  const apps = useTypedSelector(stickerAppsSelector);
  // The first pack is taken on the first render only, so a later change in the order of packs does
  // not move the user's choice.
  const [appId, setAppId] = useState(apps[0]?.appId);
  const stickers = useTypedSelector((state) => stickersSelector(state, appId));
  // Five stickers a to e become a, c, e on the left and b, d on the right.
  const columns = useMemo(() => splitIntoColumns(stickers, 2), [stickers]);
  const send = useCallback((msgId: number) => void sendMsg({ msgId }), [sendMsg]);
  // The key builds a new scroll view for each pack, so that it starts at the top.
  return (
    <MsgItemsContainer>
      <Menu
        items={apps.map(({ appId: id, title, image }) => ({ id, label: skipTr(title ?? ""), image }))}
        selectedItemId={appId}
        onSelect={setAppId}
      />
      <MsgItemsScrollView key={appId}>
        <MsgItemsSection>
          {columns.map((items, column) => (
            <View key={column} style={column === 0 && styles.firstColumn}>
              {items.map((item) => (
                <PlioInput key={item.id} item={item} onPress={send} />
              ))}
            </View>
          ))}
        </MsgItemsSection>
      </MsgItemsScrollView>
    </MsgItemsContainer>
  );
};

const styles = StyleSheet.create({ firstColumn: { marginRight: theme.dimensions.x } });
