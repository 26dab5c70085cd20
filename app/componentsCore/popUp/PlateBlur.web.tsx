import { BlurView } from "expo-blur";
import { StyleSheet } from "react-native";

/** Below a plate that lets a little through: without it, headings would show as ghosts. */
export const PlateBlur = () => <BlurView tint="dark" intensity={70} style={StyleSheet.absoluteFill} />;
