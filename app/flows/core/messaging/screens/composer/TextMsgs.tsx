/*
 * Shows the phrases of all sections in one list, under a menu that follows the scrolling. Sections
 * report their tops when they are laid out, and scroll events compare these with the offset to
 * find the tab to highlight. A tap on a tab only scrolls, and the highlight follows from the
 * scroll events.
 */
import { useCallback, useRef, useState } from "react";
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from "react-native";
import { useTypedSelector } from "@/store/useTypedSelector";
import type { MsgSender } from "../../useSendMsg";
import { textMsgSectionsSelector } from "./cannedMsgSelectors";
import { Menu } from "./Menu";
import { MsgItemsContainer, MsgItemsScrollView, MsgItemsSection } from "./panels";
import { PlioInput } from "./PlioInput";

/** At this distance from the list's end, the last section counts as the one in view, even if it is short. */
const END = 2;

/** Finds the section that is in view, and scrolls to others. */
const useScrollAnchors = () => {
  const list = useRef<ScrollView>(null);
  // The top of each section, by its place in the list.
  const tops = useRef<number[]>([]);
  const [index, setIndex] = useState(0);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isAtEnd = contentOffset.y + layoutMeasurement.height >= contentSize.height - END;
    // A section counts from a quarter of the visible height downwards. With tops 0, 300 and 700, a
    // height of 400 and an offset of 220, the line is at 320, so the second section is in view.
    const inView = tops.current.findLastIndex((top) => top <= contentOffset.y + layoutMeasurement.height / 4);
    // A list too short to scroll is at its end from the start, so the offset must be above 0 for
    // the last section to win. When the list is pulled far down, no top matches and -1 becomes 0.
    setIndex(isAtEnd && contentOffset.y > 0 ? tops.current.length - 1 : Math.max(inView, 0));
  };

  return {
    index,
    listProps: { ref: list, onScroll, scrollEventThrottle: 50 },
    setTop: (section: number, top: number) => void (tops.current[section] = top),
    scrollTo: (section: number) => list.current?.scrollTo({ y: tops.current[section] ?? 0, animated: true }),
  };
};

export const TextMsgs = ({ sendMsg }: Pick<MsgSender, "sendMsg">) => {
  const sections = useTypedSelector(textMsgSectionsSelector);
  const { index, listProps, setTop, scrollTo } = useScrollAnchors();
  const send = useCallback((msgId: number) => void sendMsg({ msgId }), [sendMsg]);
  return (
    <MsgItemsContainer>
      <Menu
        items={sections}
        selectedItemId={sections[index]?.id}
        onSelect={(id) => scrollTo(sections.findIndex((section) => section.id === id))}
      />
      <MsgItemsScrollView {...listProps}>
        {sections.map(({ id, msgs }, place) => (
          <MsgItemsSection key={id} onLayout={({ nativeEvent }) => setTop(place, nativeEvent.layout.y)}>
            {msgs.map((item) => (
              <PlioInput key={item.id} item={item} onPress={send} />
            ))}
          </MsgItemsSection>
        ))}
      </MsgItemsScrollView>
    </MsgItemsContainer>
  );
};
