/**
 * Finds the native modules in a phone's build of the app, with their functions. It reads the lists that the build itself
 * uses (autolinking), React Native's specs and the native sources of the packages.
 */
import { execFile } from "node:child_process";
import { existsSync, readdirSync, readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { dirname, join } from "node:path";
import { promisify } from "node:util";

export type ExpoMembers = {
  functions: string[];
  asyncFunctions: string[];
  values: string[];
  props: string[];
  events: string[];
};
type ExpoNative = ExpoMembers & { classes: Record<string, ExpoMembers> };
/** Each method with a value of the type that it returns; "later" stands for a promise, "nothing" for no value. */
export type ReactNative = { methods: Record<string, unknown>; events: string[] };
export type Natives = { expo: Record<string, ExpoNative>; react: Record<string, ReactNative> };

type Platform = "android" | "ios";
type Part = { sourceDir?: string; podspecDir?: string; modules?: { class: string; classifier?: string }[] };

const fromHere = createRequire(__filename);
const fromExpo = createRequire(fromHere.resolve("expo/package.json"));
const fromReact = createRequire(fromHere.resolve("react-native/package.json"));

const readAll = (folder: string, pattern: RegExp) =>
  !existsSync(folder)
    ? []
    : readdirSync(folder, { recursive: true, encoding: "utf8" })
        .filter((path) => pattern.test(path))
        .filter((path) => !/(^|\/)(node_modules|__tests__|build|test|androidTest|macos)\//.test(path))
        .map((path) => ({ file: join(folder, path), text: readFileSync(join(folder, path), "utf8") }));
const matches = (text: string, pattern: RegExp) =>
  Array.from(text.matchAll(pattern), (found) => found.slice(1).find(Boolean) ?? "");

/** Runs the tool that tells a build which packages to link. */
const askAutolinking = async (...words: string[]) => {
  const tool = fromExpo.resolve("expo-modules-autolinking/bin/expo-modules-autolinking.js");
  const { stdout } = await promisify(execFile)(process.execPath, [tool, ...words, "--json"], {
    maxBuffer: 1e8,
  });
  return JSON.parse(stdout);
};

/** The text from the bracket at `start` to the one that closes it. */
const readBlock = (text: string, start: number) => {
  let depth = 0;
  for (let end = start; end < text.length; end++) {
    if (text[end] === "{") depth++;
    if (text[end] === "}" && --depth === 0) return text.slice(start, end + 1);
  }
  return text.slice(start);
};

const readMembers = (text: string): ExpoMembers => {
  const named = (kind: string) =>
    matches(text, new RegExp(`(?<![A-Za-z])${kind}(?:<[^>]*>)?\\(\\s*"([\\w.]+)"`, "g"));
  return {
    functions: named("(?:Static)?Function"),
    asyncFunctions: named("(?:Static)?AsyncFunction"),
    values: [...named("(?:Property|Constant)"), ...matches(text, /^\s*"(\w+)" to /gm)],
    props: named("Prop"),
    events: matches(text, /(?<![A-Za-z])Events\(([^)]*)\)/g).flatMap((list) => matches(list, /"(\w+)"/g)),
  };
};

const readExpoModule = (text: string): ExpoNative => {
  const classes: Record<string, ExpoMembers> = {};
  const opening = /(?<![A-Za-z])Class\((?:\s*"(\w+)",?)?\s*(?:(\w+)(?:::class|\.self))?\)[^{]*\{/;
  for (let found; (found = opening.exec(text));) {
    const body = readBlock(text, found.index + found[0].length - 1);
    classes[found[1] ?? found[2] ?? ""] = readMembers(body);
    text = text.slice(0, found.index) + text.slice(found.index + found[0].length - 1 + body.length);
  }
  return { ...readMembers(text), classes };
};

const readExpoModules = async (platform: Platform) => {
  const isIos = platform === "ios";
  const { modules: packages } = await askAutolinking("resolve", "--platform", isIos ? "apple" : platform);
  const core: Part = { sourceDir: dirname(fromExpo.resolve("expo-modules-core/package.json")) };
  const found: Natives["expo"] = {};
  for (const { projects, pods, modules = [] } of [...packages, { projects: [core], pods: [core] }])
    for (const part of ((isIos ? pods : projects) ?? []) as Part[]) {
      const folder = part.sourceDir ?? part.podspecDir ?? "";
      const texts = readAll(folder, isIos ? /(^|ios\/).*\.swift$/ : /\.kt$/).map(({ text }) => text);
      const linked = [...(part.modules ?? []), ...modules].map((one) =>
        (one.classifier ?? one.class).split(".").at(-1),
      );
      for (const text of texts) {
        const isLinked =
          part === core || matches(text, /\bclass (\w+)/g).some((name) => linked.includes(name));
        const [, name, constant] = /\bName\((?:"([^"]+)"|(\w+))\)/.exec(text) ?? [];
        if (!isLinked || !/ModuleDefinition|definition\(\)/.test(text) || !(name ?? constant)) continue;
        // Some packages define the members that several modules share in a separate function.
        const shared = texts.filter(
          (other) =>
            other !== text &&
            matches(other, /ModuleDefinitionBuilder\.(\w+)\(/g).some((one) => text.includes(`${one}(`)),
        );
        const named = name ?? new RegExp(`\\b${constant}\\b\\s*=\\s*"([^"]+)"`).exec(text)?.[1];
        if (named) found[named] = readExpoModule([text, ...shared].join("\n"));
      }
    }
  return found;
};

type Type = { type: string; name: string; typeAnnotation: Type; properties?: Field[] };
type Field = { name: string; optional: boolean; typeAnnotation: Type };
type Spec = {
  moduleName: string;
  excludedPlatforms?: string[];
  aliasMap: Record<string, Type>;
  spec?: {
    methods: { name: string; typeAnnotation: Type & { returnTypeAnnotation: Type } }[];
    eventEmitters: { name: string }[];
  };
};

/** An empty value of the type. */
const makeEmpty = (type: Type | undefined, aliases: Spec["aliasMap"]): unknown => {
  switch (type?.type) {
    case "PromiseTypeAnnotation":
      return "later";
    case "BooleanTypeAnnotation":
      return false;
    case "StringTypeAnnotation":
      return "";
    case "ArrayTypeAnnotation":
      return [];
    case "TypeAliasTypeAnnotation":
      return makeEmpty(aliases[type.name], aliases);
    case "ObjectTypeAnnotation":
      return Object.fromEntries(
        (type.properties ?? [])
          .filter(({ optional }) => !optional)
          .map(({ name, typeAnnotation }) => [name, makeEmpty(typeAnnotation, aliases)]),
      );
    case "VoidTypeAnnotation":
      return "nothing";
    default:
      return /Number|Float|Double|Int/.test(type?.type ?? "") ? 0 : null;
  }
};

const readSpecs = (folder: string, platform: Platform, isBuilt: (specName: string) => boolean) => {
  const { FlowParser } = fromReact("@react-native/codegen/lib/parsers/flow/parser");
  const { TypeScriptParser } = fromReact("@react-native/codegen/lib/parsers/typescript/parser");
  const found: Natives["react"] = {};
  for (const { file, text } of readAll(folder, /(^|\/)Native\w+(?<!\.d)\.(js|ts)$/)) {
    // Some of these files describe views.
    if (!/TurboModuleRegistry\s*\.get/.test(text)) continue;
    const parser = file.endsWith("ts") ? new TypeScriptParser() : new FlowParser();
    const specs: Record<string, Spec> = parser.parseFile(file).modules;
    for (const [specName, { moduleName, spec, aliasMap, excludedPlatforms = [] }] of Object.entries(specs)) {
      // Modules in C++ list both platforms as excluded, but exist on both.
      const isOthers = excludedPlatforms.length === 1 && excludedPlatforms[0]?.toLowerCase() === platform;
      if (!spec || isOthers || !isBuilt(specName)) continue;
      const methods = spec.methods.map(({ name, typeAnnotation: type }) => {
        const method = type.type === "NullableTypeAnnotation" ? type.typeAnnotation : type;
        return [name, makeEmpty((method as typeof type).returnTypeAnnotation, aliasMap)];
      });
      found[moduleName] = {
        methods: Object.fromEntries(methods),
        events: spec.eventEmitters.map(({ name }) => name),
      };
    }
  }
  return found;
};

/** Older modules have no spec, so their methods are read from the native code, in one or several files. */
const readOlderModules = (folder: string, platform: Platform) => {
  const texts = readAll(join(folder, platform), /\.(java|kt|mm?)$/).map(({ text }) => text);
  const names = texts.flatMap((text) => {
    if (/RCT_EXPORT_MODULE\(/.test(text))
      return (
        /RCT_EXPORT_MODULE\((\w+)\)/.exec(text)?.[1] ?? matches(text, /@implementation (\w+)/g).slice(0, 1)
      );
    return /@ReactMethod/.test(text)
      ? matches(text, /getName\(\)[^"]*?return "(\w+)"|NAME\s*=\s*"(\w+)"/g).slice(0, 1)
      : [];
  });
  const modules = names.map((name): [string, ReactNative] => {
    const mark = platform === "ios" ? `@implementation ${name}` : `"${name}"`;
    const own = texts.filter((text) => text.includes(mark)).join("\n");
    const slow = matches(
      own,
      /@ReactMethod\s+(?:public\s+)?(?:void|fun)\s+(\w+)|RCT_(?:EXPORT|REMAP)_METHOD\(\s*(\w+)/g,
    );
    const direct = matches(
      own,
      /isBlockingSynchronousMethod = true\)\s+(?:public\s+)?\w+ (\w+)|SYNCHRONOUS_METHOD\(\s*(\w+)/g,
    );
    const methods = [...slow.map((method) => [method, "later"]), ...direct.map((method) => [method, null])];
    return [name, { methods: Object.fromEntries(methods), events: [] }];
  });
  return Object.fromEntries(modules);
};

const readReactModules = async (platform: Platform) => {
  const { reactNativePath, dependencies } = await askAutolinking(
    "react-native-config",
    "--platform",
    platform,
  );
  const coreFolders =
    platform === "ios" ? ["React", "Libraries", "ReactApple"] : [join("ReactAndroid", "src", "main")];
  const core = [...coreFolders, "ReactCommon"]
    .flatMap((folder) => readAll(join(reactNativePath, folder), /\.(java|kt|mm?|h|cpp)$/))
    .map(({ text }) => text)
    .join("\n");
  const inCore = new Set(matches(core, /\b(Native\w+)Spec\b/g).map((name) => name.replace(/Cxx$/, "")));
  const found = readSpecs(join(reactNativePath, "src/private"), platform, (name) => inCore.has(name));

  for (const file of ["Defaults", "OverridesOSSStable"]) {
    const path = join(reactNativePath, `ReactCommon/react/featureflags/ReactNativeFeatureFlags${file}.h`);
    const flags = readFileSync(path, "utf8").matchAll(/(\w+)\(\) override\s*\{\s*return ([\w.]+);/g);
    for (const [, flag = "", value = ""] of flags)
      found.NativeReactNativeFeatureFlagsCxx!.methods[flag] = JSON.parse(value);
  }

  for (const { root } of Object.values(dependencies as Record<string, { root: string }>)) {
    const { codegenConfig } = JSON.parse(readFileSync(join(root, "package.json"), "utf8"));
    const hasSpecs = codegenConfig && codegenConfig.type !== "components";
    Object.assign(
      found,
      readOlderModules(root, platform),
      hasSpecs && readSpecs(join(root, codegenConfig.jsSrcsDir), platform, () => true),
    );
  }
  return found;
};

export const readNatives = async (platform: Platform): Promise<Natives> => {
  const [expo, react] = await Promise.all([readExpoModules(platform), readReactModules(platform)]);
  return { expo, react };
};
