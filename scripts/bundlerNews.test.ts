/*
 * Feeds sample output to the filter and checks which messages remain. Fake timers also control the
 * clock that the filter reads, so the tests can step past its time limit without waiting.
 */
import { createBundlerNews } from "./bundlerNews";

/**
 * The colour codes, the empty line and the stack line from node_modules must all disappear to give
 * `shown`.
 */
const broken = `\u001b[31m\u001b[1m ERROR \u001b[39m SyntaxError: App.tsx: Unexpected token (7:76)

>  7 | ( }
    at raise (/plio/node_modules/@babel/parser/lib/index.js:3450:19)
`;
const shown = " ERROR  SyntaxError: App.tsx: Unexpected token (7:76)\n>  7 | ( }";

beforeEach(() => jest.useFakeTimers());

it("shows nothing while there is no problem", () => {
  const findNews = createBundlerNews();
  for (const words of [
    "Starting Metro Bundler\n\n",
    "Waiting on http://localhost:42555\nLogs for your project will appear below.\n",
    "Web Bundled 2399ms index.ts (2446 modules)\n",
    'Web  LOG  Running application "Plio" with appParams:\n {"rootTag": "#root"} \nDevelopment-level warnings: ON.\n',
  ])
    expect(findNews(words)).toEqual([]);
});

it("shows a problem once, even if the phones repeat it, and again when it comes back later", () => {
  const findNews = createBundlerNews();
  expect(findNews(`Web Bundling failed 14ms index.ts (1 module)\n${broken}`)).toEqual([shown]);
  // Five seconds pass in total, more than the limit of three, but each repetition renews the time,
  // so the message stays hidden.
  for (let tries = 0; tries < 5; tries++) {
    jest.advanceTimersByTime(1000);
    expect(findNews(`${broken}Web  ERROR  [TransformError: App.tsx]\n${broken}`)).toEqual([]);
  }
  expect(findNews("Web  WARN  One\nWeb  ERROR  Two\nWeb  WARN  One\n")).toEqual([
    "Web  WARN  One",
    "Web  ERROR  Two",
  ]);
  // Ten quiet seconds are enough for the message to be forgotten.
  jest.advanceTimersByTime(10_000);
  expect(findNews(broken)).toEqual([shown]);
});
