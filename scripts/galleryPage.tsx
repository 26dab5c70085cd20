/** The component catalogue without the rest of the app. The title of the page is the id of the open story. */
import { View } from "react-native";
import { view } from "@/devTools/catalogue/registry";
import { listStories } from "@/devTools/catalogue/runtime/stories";
import { showComponents } from "@/devTools/showComponents";
import { setUpRoomUserMachineForNative } from "@/flows/core/roomLifecycle/engine/setUpRoomUserMachineForNative";

const CatalogueScreen = view!.makeScreen({
  getItem: async () => document.title,
  setItem: async (_, storyId) => {
    document.title = storyId;
  },
});

setUpRoomUserMachineForNative();
document.title = listStories(globalThis.STORIES)[0]!.id;
showComponents(
  <View nativeID="ready" style={{ flex: 1 }}>
    <CatalogueScreen />
  </View>,
);
