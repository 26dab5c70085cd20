// oxlint-disable-next-line no-restricted-imports -- this is their one place
export { Pressable, TouchableOpacity } from "react-native";
