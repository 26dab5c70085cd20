import type { ParamListBase } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useAtomValue } from "jotai";
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from "react";
import type { TextInput } from "react-native";
import { interpolate, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { useInputFocusOnTransitionEnd } from "../inputs/useInputFocusOnTransitionEnd";
import {
  contentHeight,
  contentHeightLandscape,
  headerHeight,
  headerHeightLandscape,
  searchHeight,
  searchInputHeight,
} from "@/components/tokens/headerSizes";
import { NavigationHeader } from "./NavigationHeader";

/** In milliseconds. */
export const navHeaderCollapseAnimationDuration = 300;

const sizes = {
  portrait: { header: headerHeight, content: contentHeight },
  landscape: { header: headerHeightLandscape, content: contentHeightLandscape },
};

/** The height left of the collapsed title, so that the search field ends up in the middle of the header. */
const foldedHeight = (content: number) =>
  (content - searchHeight) / 2 + (searchHeight - searchInputHeight) / 2;

type Options = {
  /** Leaves out the search field, for lists that are too short to search. */
  disabled?: boolean;
  title?: string;
  /** For a screen that is only there to search: the field has the focus at once, and Cancel closes the screen. */
  autoFocus?: boolean;
};

/** Adds a search field to the header of a list screen. The title collapses while the user searches. */
export const useNavHeaderSearch = (
  navigation: Pick<StackNavigationProp<ParamListBase>, "setOptions" | "goBack">,
  { disabled = false, title, autoFocus = false }: Options = {},
) => {
  const inputRef = useRef<TextInput>(null);
  const [searchText, setSearchText] = useState("");
  const [hasFocus, setHasFocus] = useState(autoFocus);
  useInputFocusOnTransitionEnd(inputRef, !autoFocus);

  const navHeaderContentCollapsed = disabled || autoFocus || hasFocus || searchText.trim() !== "";
  const collapse = useSharedValue(navHeaderContentCollapsed ? 1 : 0);
  useEffect(() => {
    collapse.set(
      withTiming(navHeaderContentCollapsed ? 1 : 0, { duration: navHeaderCollapseAnimationDuration }),
    );
  }, [collapse, navHeaderContentCollapsed]);

  const { header, content } = sizes[useAtomValue(orientationAnyLandscapeAtom) ? "landscape" : "portrait"];
  const folded = foldedHeight(content);
  const contentContainerStyle = useAnimatedStyle(
    () => ({
      height: interpolate(collapse.get(), [0, 1], [content, folded]),
      opacity: 1 - collapse.get(),
      // The button beside the title must not be pressed while it is invisible.
      pointerEvents: navHeaderContentCollapsed ? ("none" as const) : ("auto" as const),
    }),
    [content, folded, navHeaderContentCollapsed],
  );
  const listTopOffsetStyle = useAnimatedStyle(
    () => ({ height: interpolate(collapse.get(), [0, 1], [header + searchHeight, header]) }),
    [header],
  );

  const resetSearch = useCallback(() => {
    setSearchText("");
    inputRef.current?.blur();
  }, []);

  useLayoutEffect(() => {
    const search = {
      contentContainerStyle,
      searchText,
      navHeaderContentCollapsed,
      onChangeText: setSearchText,
      onFocus: () => setHasFocus(true),
      onBlur: () => setHasFocus(false),
      onCancel: autoFocus ? navigation.goBack : resetSearch,
      inputRef,
      showBackArrow: autoFocus,
    };
    navigation.setOptions({
      ...(title !== undefined && { headerTitle: title }),
      header: (props) => <NavigationHeader {...props} search={disabled ? undefined : search} />,
    });
  }, [
    autoFocus,
    contentContainerStyle,
    disabled,
    navHeaderContentCollapsed,
    navigation,
    resetSearch,
    searchText,
    title,
  ]);

  return {
    searchText,
    resetSearch,
    navHeaderContentCollapsed,
    listTopOffsetStyle,
    listTopOffset: navHeaderContentCollapsed ? header : header + searchHeight,
  };
};
