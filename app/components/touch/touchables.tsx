export { Pressable, TouchableOpacity } from "react-native";
