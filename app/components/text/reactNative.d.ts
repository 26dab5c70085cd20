declare module "react-native/Libraries/Renderer/shims/ReactNativeViewConfigRegistry" {
  export const get: (name: string) => { validAttributes: Record<string, unknown> };
}

declare module "react-native/Libraries/Text/TextNativeComponent" {
  export const NativeText: string;
}
