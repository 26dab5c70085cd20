/** Opens two phones that show only the games: `npx tsx games/kit/testing/table.ts [PORT]`. */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { startBackend } from "../../../backend/main";

const openTable = async (port = 0) => {
  const dataFolder = mkdtempSync(join(tmpdir(), "plio-table-"));
  const backend = await startBackend({ port, appSource: { folder: __dirname }, dataFolder });
  return {
    port: backend.port,
    close: async () => {
      await backend.close();
      rmSync(dataFolder, { recursive: true, force: true });
    },
  };
};

if (require.main === module)
  void openTable(Number(process.argv[2] ?? 0)).then(({ port, close }) => {
    console.log(`http://phones.localhost:${port}/`);
    process.on("SIGINT", () => void close().then(() => process.exit()));
  });
