import type { Phones } from "./phones";

export type Road = { name: string; walk: (phones: Phones) => Promise<void> };

export const roads: Road[] = [
  {
    name: "both phones start, each for itself",
    walk: async ({ a, b }) => {
      for (const phone of [a, b])
        await phone.locator("#root").getByText(/\w/).first().waitFor({ state: "visible", timeout: 15_000 });
    },
  },
];
