import type { Page, WebSocketRoute } from "playwright-core";

/** Holds the phones' lines to some addresses, to cut them while all else works. Only those opened from now on. */
export const holdLines = async (page: Page, addresses: RegExp) => {
  const lines = new Set<WebSocketRoute>();
  let isCut = false;
  await page.routeWebSocket(addresses, (line) => {
    if (isCut) return void line.close();
    line.connectToServer();
    lines.add(line);
  });
  return {
    cut: async () => {
      isCut = true;
      await Promise.all([...lines].map((line) => line.close()));
      lines.clear();
    },
    restore: () => {
      isCut = false;
    },
  };
};
