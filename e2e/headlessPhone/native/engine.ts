/**
 * Makes the script engine of Node.js behave like that of phones, which is Hermes as in React Native 0.85: removes what
 * Hermes lacks, and adds what it has.
 */
import { outside } from "./outside";

const iterators = Object.getPrototypeOf(Object.getPrototypeOf([][Symbol.iterator]()));

const lacking: [object, string][] = [
  [globalThis, "structuredClone FinalizationRegistry SharedArrayBuffer Atomics WebAssembly console"],
  [globalThis, "Iterator Float16Array DisposableStack AsyncDisposableStack SuppressedError Temporal"],
  [iterators, "map filter take drop flatMap reduce toArray forEach some every find"],
  [Array, "fromAsync"],
  [Array.prototype, "toSorted"],
  [Object.getPrototypeOf(Uint8Array.prototype), "toReversed toSorted with"],
  [Uint8Array, "fromBase64 fromHex"],
  [ArrayBuffer.prototype, "resize transfer transferToFixedLength"],
  [Object, "groupBy"],
  [Map, "groupBy"],
  [Promise, "try withResolvers"],
  [RegExp, "escape"],
  [Math, "f16round sumPrecise"],
  [JSON, "isRawJSON rawJSON"],
  [Intl, "DisplayNames DurationFormat ListFormat Locale PluralRules RelativeTimeFormat Segmenter"],
  [Intl, "supportedValuesOf"],
  [Intl.DateTimeFormat.prototype, "formatRange formatRangeToParts"],
  [Intl.NumberFormat.prototype, "formatRange formatRangeToParts"],
];
for (const [owner, names] of lacking)
  for (const name of names.split(" ")) Reflect.deleteProperty(owner, name);

/** React Native can only read stack traces in the format of Hermes. */
Error.prepareStackTrace = (err, sites) =>
  [
    String(err),
    ...sites.map(
      (site) =>
        `    at ${site.getFunctionName() ?? "anonymous"} (${site.getFileName()}:${site.getLineNumber()}:${site.getColumnNumber()})`,
    ),
  ].join("\n");

Object.assign(globalThis, {
  HermesInternal: { hasPromise: () => true, getRuntimeProperties: () => ({}) },
  TextEncoder: class {
    encode = (text = "") => new Uint8Array(outside.encode(text));
  },
  atob: outside.atob,
  btoa: outside.btoa,
});
