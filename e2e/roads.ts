/*
 * Gathers the browser roads into one array, led by a small road of its own that waits up to 15
 * seconds per phone for "Start Playing!" and presses nothing.
 */
import type { Road } from "./phones";
import { calling } from "./roads/calling";
import { groups } from "./roads/groups";
import { guest } from "./roads/guest";
import { matching } from "./roads/matching";
import { messages } from "./roads/messages";
import { playing } from "./roads/playing";
import { refusedMic } from "./roads/refusedMic";
import { shell } from "./roads/shell";

const start: Road = {
  name: "both phones start, each for itself",
  walk: async ({ a, b }) => {
    for (const phone of [a, b]) await phone.getByText("Start Playing!").waitFor({ timeout: 15_000 });
  },
};

export const roads: Road[] = [start, guest, shell, messages, groups, calling, matching, refusedMic, playing];
