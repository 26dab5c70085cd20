import type { Page, WebSocketRoute } from "playwright-core";

/**
 * Lets a test cut the phones' sockets to some addresses, but only those that are opened after this call.
 */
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
