import { BlurView } from "expo-blur";
import { StyleSheet } from "react-native";

/** Goes below a translucent layer. Without the blur, headings would faintly show through. */
export const PlateBlur = () => <BlurView tint="dark" intensity={70} style={StyleSheet.absoluteFill} />;
