/*
 * Makes the screen that switches between the list and one story. The content comes from outside
 * and may be replaced while the screen is open; the id of the open story is state, and is also
 * written to `memory` at every choice. Only the id is kept, and the story is looked up at each
 * render, so an edited story shows up without being chosen again.
 */
import { useEffect, useState, useSyncExternalStore } from "react";
import { logAnything } from "@/logging/logAnything";
import { onHardwareBack } from "@/platform/hardwareBack";
import type { CatalogueContent, Memory } from "./catalogueTypes";
import { StoryList } from "./StoryList";
import { StoryScreen } from "./StoryScreen";

const OPEN_STORY = "catalogue/openStory";

type LiveContent = { get: () => CatalogueContent; subscribe: (listener: () => void) => () => void };

export const makeCatalogueScreen = (memory: Memory, content: LiveContent) => {
  // Nobody waits for the write: the screen moves on at once, and a failure is only logged.
  const remember = (storyId: string | null) =>
    void memory
      .setItem(OPEN_STORY, storyId ?? "")
      .catch((err: unknown) =>
        logAnything("UNKNOWN_EVENT", { action: "CATALOGUE", msg: "The open story was not kept", err }),
      );

  /** Shows the list of all stories or one of them. It starts with the one that was open last. */
  return function CatalogueScreen() {
    const { annotations, stories } = useSyncExternalStore(content.subscribe, content.get);
    // Undefined means that the memory has not answered yet, null means the list, and a string is
    // the id of the open story.
    const [openId, setOpenId] = useState<string | null>();

    useEffect(() => {
      // The stored id counts only if nothing was chosen in the meantime, such as by the back
      // button. A failed read leads to the list.
      const open = (id: string | null) => setOpenId((chosen) => (chosen === undefined ? id : chosen));
      memory.getItem(OPEN_STORY).then(open, () => open(null));
    }, []);

    const choose = (storyId: string | null) => {
      setOpenId(storyId);
      remember(storyId);
    };

    // Registering once is enough, because `choose` uses only the state setter and `remember`,
    // which stay the same between renders.
    useEffect(
      () =>
        onHardwareBack(() => {
          choose(null);
          return true;
        }),
      [],
    );

    if (openId === undefined) return null;
    // Null, or the id of a story that is gone, gives -1, so `story` is undefined and the list
    // appears. When turning, the length is added before the remainder to avoid a negative index:
    // with 3 stories, back from 0 is (0 - 1 + 3) % 3 = 2.
    const index = stories.findIndex(({ id }) => id === openId);
    const story = stories[index];
    if (!story) return <StoryList stories={stories} onChoose={choose} />;
    return (
      <StoryScreen
        key={story.id}
        story={story}
        annotations={annotations}
        onList={() => choose(null)}
        onTurn={(step) => choose(stories[(index + step + stories.length) % stories.length]!.id)}
      />
    );
  };
};
