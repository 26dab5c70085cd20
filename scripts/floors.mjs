/**
 * The floors of `app/`, from top to bottom. A folder may import only from folders below it. The linter checks that with
 * this file ("house/floors" in `.oxlintrc.json`).
 */
import { dirname, join, relative, sep } from "node:path";
import { fileURLToPath } from "node:url";

const app = join(dirname(dirname(fileURLToPath(import.meta.url))), "app");

/** Each folder with its purpose, which is part of the message for a refused import. */
const floors = [
  ["start", "puts the app together"],
  ["navigation", "says which screen belongs to which route"],
  ["push/intake", "handles pushes and taps on notifications"],
  ["push/links", "handles links from outside"],
  ["devTools", "is for the makers"],
  ["flows/login", "leads from the welcome screen to the tabs"],
  ["flows/core", "holds the signed-in features"],
  ["gameHost", "shows a game, and knows no screen of a room"],
  ["updates", "brings new versions over the air"],
  ["push/device", "knows the phone's permissions, tokens and facts"],
  ["componentsCore", "is the look: cards, headers, inputs"],
  ["components", "is the look's ground: text, pictures, tokens"],
  ["routes", "names the routes and opens them"],
  ["roomEngine", "lets roommates hear each other, and knows no screen, no store, no alerts"],
  ["ducks", "runs asynchronous work"],
  ["graphql", "asks the server"],
  ["api", "asks the REST service"],
  ["alerts", "holds the messages for the user"],
  ["translation", "finds the words of a language"],
  ["locale", "holds the texts of each language"],
  ["config/flags", "holds the feature flags"],
  ["logging", "writes records for the makers"],
  ["requests", "names what one part asks of another"],
  ["store", "is the shape of the central state"],
  ["referenceData", "holds countries, languages and emoji"],
  ["atoms", "holds live values that no screen owns"],
  ["config", "names the stage and its hosts"],
  ["platform", "wraps the services of the phone"],
  ["utils", "holds small functions"],
];

/** Folders below the room engine that it may not import either. The app passes in what it needs of them. */
const unknownToRoomEngine = ["ducks", "graphql", "api", "alerts", "requests", "store"];

/** The features whose root the root of each feature may import. Screens and pop-ups may import from every root. */
const features = {
  gems: [],
  games: ["gems"],
  friends: ["gems", "games"],
  messaging: ["friends", "games"],
  profile: ["gems", "games", "friends"],
  roomLifecycle: ["games", "friends", "messaging"],
  matching: ["roomLifecycle", "games", "gems"],
  room: ["gems", "games", "friends", "messaging", "profile", "roomLifecycle", "matching"],
};

const floorOf = (file) => floors.findIndex(([folder]) => file === folder || file.startsWith(`${folder}/`));

const readFeature = (file) => {
  const [, feature, privateRoom] = /^flows\/core\/(\w+)\/(?:(screens|popUps)\/)?/.exec(file) ?? [];
  return { feature, isPrivate: Boolean(privateRoom) };
};

/** Why `file` may not import `target`, or undefined if it may. Both are paths below `app/`. */
export const explainRefusal = (file, target) => {
  const isAttic = (path) => path.startsWith("devTools/attic/");
  if (isAttic(target) && !isAttic(file) && !/^(start|navigation)\//.test(file))
    return "The attic keeps what no road reaches; nothing builds on it.";

  const [from, to] = [floorOf(file), floorOf(target)];
  if (from < 0 || to < 0) return `No floor is named for ${from < 0 ? file : target}: scripts/floors.mjs`;
  if (to < from) {
    const [[lower], [upper, purpose]] = [floors[from], floors[to]];
    return `${lower}/ stands below ${upper}/, which ${purpose}. Pass in what you need, or move it down.`;
  }

  const [lower] = floors[to];
  if (floors[from][0] === "roomEngine" && unknownToRoomEngine.includes(lower))
    return `roomEngine/ knows no ${lower}/: hand over what it needs in setUpRoomUserMachineForNative.ts.`;

  const [mine, theirs] = [readFeature(file), readFeature(target)];
  if (!theirs.feature || mine.feature === theirs.feature) return;
  if (theirs.isPrivate && !/^(start|navigation|devTools)\//.test(file))
    return `Screens and pop-ups of ${theirs.feature}/ are its own: open them by the name of their route.`;
  if (mine.feature && !mine.isPrivate && !features[mine.feature]?.includes(theirs.feature))
    return `The root of ${mine.feature}/ may not use ${theirs.feature}/: pass it in, or send a request.`;
};

const belowApp = (path) => {
  const inside = relative(app, path).split(sep).join("/");
  return inside.startsWith("..") ? null : inside;
};

const resolve = (filename, source) => {
  if (source.startsWith("@/")) return source.slice(2);
  return source.startsWith(".") ? belowApp(join(dirname(filename), source)) : null;
};

const floorsRule = {
  create(context) {
    const file = belowApp(context.filename);
    // Tests may import everything.
    if (!file || /\.test\.tsx?$|\/testing\//.test(file)) return {};
    const check = ({ source }) => {
      const target = typeof source?.value === "string" ? resolve(context.filename, source.value) : null;
      const message = target && explainRefusal(file, target);
      if (message) context.report({ node: source, message });
    };
    return {
      ImportDeclaration: check,
      ImportExpression: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
    };
  },
};

export default { meta: { name: "house" }, rules: { floors: floorsRule } };
