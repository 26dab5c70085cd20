/*
 * Requires each module here that has a plain name; `links.web.ts` and `links.test.ts` do not match
 * because of their second dot.
 */
import { readdirSync } from "node:fs";

const modules = readdirSync(__dirname).filter((name) => /^\w+\.ts$/.test(name));

test.each(modules)("%s loads where the phone's native half is missing", (name) => {
  expect(() => require(`./${name}`)).not.toThrow();
});
