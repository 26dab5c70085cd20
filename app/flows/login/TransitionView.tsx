import { createElement, type ComponentType } from "react";
import { StyleSheet, View } from "react-native";
import { useTypedSelector } from "@/store/useTypedSelector";
import { LoginSuccess } from "./screens/transitions/LoginSuccess";

/** Each component is loaded when it is first shown. */
const transitions = new Map<string, () => ComponentType>([["LOGIN_SUCCESS", () => LoginSuccess]]);

/** Shows a short animation above the whole app, such as after signing in. */
export const TransitionView = () => {
  const transition = useTypedSelector((state) => state.transition);
  const getPicture = transition === null ? undefined : transitions.get(transition);
  return (
    <View style={[styles.box, transition !== null && styles.screen]}>
      {getPicture && createElement(getPicture())}
    </View>
  );
};

const styles = StyleSheet.create({
  box: { position: "absolute", top: 0, left: 0, zIndex: 10, pointerEvents: "none" },
  screen: { right: 0, bottom: 0 },
});
