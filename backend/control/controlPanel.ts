/** The controls at "/control/…" of the phones' page. Only this machine can use them. */
import type { IncomingMessage } from "node:http";
import type { PushAction } from "../../app/push/intake/pushPayloads";
import { getGameLink } from "../graphql/gameLists";
import type { Parts } from "../parts";
import { isRecord } from "../../app/utils/isRecord";
import { notFound, readBodyRecord, sendJson, type JsonRecord } from "../server/answers";
import { findHost } from "../server/hosts";
import { Refusal } from "../server/refusal";
import type { Service } from "../server/service";
import { pushExtras } from "../pushes/pushes";
import type { Settings } from "./controls";

/**
 * The last form is how a socket that listens on IPv6 reports a caller from 127.0.0.1.
 */
const LOCAL = ["127.0.0.1", "::1", "::ffff:127.0.0.1"];

/** Lets in only this machine, and no page of another site that is open in its browser, whatever host name it uses. */
const checkCaller = ({ socket, headers }: IncomingMessage, { addresses }: Parts) => {
  const isLocal = LOCAL.includes(socket.remoteAddress ?? "");
  // A missing origin passes, because command-line tools and plain GET requests of a browser do not
  // send one; the next line then decides about pages.
  const isOwnPage = headers.origin === undefined || headers.origin === addresses.http("page");
  // Browsers send "none" when a person opens the address themselves; other tools send nothing.
  const isOwnSite = ["same-origin", "none", undefined].includes(headers["sec-fetch-site"] as string);
  // The host is compared too, because a foreign name that leads to this machine counts as
  // same-origin in the browser.
  if (!isLocal || !isOwnPage || !isOwnSite || findHost(headers.host) !== "page")
    throw new Refusal("CONTROL_NOT_ALLOWED", { status: 403 });
};

const isBoolean = (value: unknown) => typeof value === "boolean";

const invalid = (text: string) => new Refusal("INVALID_REQUEST", { text });

/**
 * Missing is fine, but null is not: `{"delay": null}` is refused, as null is no count.
 */
const isOptional = (value: unknown, isRight: (value: unknown) => boolean) =>
  value === undefined || isRight(value);
const isText = (value: unknown) => typeof value === "string";
const isCount = (value: unknown) => Number.isInteger(value) && Number(value) >= 0;

/**
 * `times: 0` is allowed and makes a rule that applies to no call. Status 99 fails and 401 passes,
 * as a refusal must be an HTTP error.
 */
const isRule = (rule: unknown) =>
  isRecord(rule) &&
  isText(rule.call) &&
  isOptional(rule.code, isText) &&
  isOptional(rule.text, isText) &&
  isOptional(rule.delay, isCount) &&
  isOptional(rule.times, isCount) &&
  isOptional(rule.status, (status) => isCount(status) && Number(status) >= 400 && Number(status) <= 599);

/**
 * The type demands a check for every setting, so a new setting does not compile without one.
 */
const checks: Record<keyof Settings, (value: unknown) => boolean> = {
  isUnderMaintenance: isBoolean,
  locks: isRecord,
  outdatedType: (value) => value === null || typeof value === "string",
  flags: isRecord,
  isDeviceTokenPushed: isBoolean,
  shouldUpdatePushToken: isBoolean,
  shouldUpdateDeviceInfo: isBoolean,
  matchingEndsAfter: isCount,
  rules: (value) => Array.isArray(value) && value.every(isRule),
};

/** Refuses unknown settings and wrong values, which could break the backend for everybody. */
const readSettings = (body: JsonRecord): Partial<Settings> => {
  for (const [name, value] of Object.entries(body)) {
    // `hasOwn` keeps names such as "toString" from finding an inherited function instead of a
    // check.
    if (!Object.hasOwn(checks, name)) throw invalid(`There is no setting "${name}"`);
    if (!checks[name as keyof Settings](value)) throw invalid(`"${name}" cannot be ${JSON.stringify(value)}`);
  }
  // Reached after all entries have passed, so one wrong value keeps the whole body from being
  // applied.
  return body;
};

const isAction = (value: unknown): value is PushAction =>
  isRecord(value) && typeof value.pushActionName === "string" && isRecord(value.payload);

const readActions = ({ actions }: JsonRecord): PushAction[] => {
  // `every` is true for an empty list, so the length has to be checked as well.
  if (Array.isArray(actions) && actions.length && actions.every(isAction)) return actions;
  throw invalid(`"actions" must be a list of {"pushActionName", "payload"}`);
};

const readExtras = (body: JsonRecord) => {
  const given = pushExtras.filter((name) => body[name] !== undefined);
  const wrong = given.find((name) => !isText(body[name]));
  if (wrong) throw invalid(`"${wrong}" must be a text`);
  return Object.fromEntries(given.map((name) => [name, body[name] as string]));
};

/**
 * The result becomes the answer without being awaited, so handlers have to be synchronous;
 * undefined is answered as {}.
 */
type Handler = (parts: Parts, body: JsonRecord) => unknown;

const handlers: Record<string, Handler> = {
  "GET mailbox": ({ mailbox }) => mailbox.letters(),
  "GET settings": ({ controls }) => controls.settings,
  "POST settings": (parts, body) => {
    parts.controls.change(readSettings(body));
    // Read after the change, which replaces the settings object; one taken out earlier would still
    // hold the old values.
    return parts.controls.settings;
  },
  "DELETE settings": ({ controls }) => {
    controls.reset();
    return controls.settings;
  },
  "GET users": ({ store, presence }) =>
    store.state.users.map(({ id, displayName, email, userTag, activeDeviceId, gems }) => ({
      id,
      displayName,
      email,
      userTag,
      activeDeviceId,
      gems,
      status: presence.getStatus(id),
    })),
  "GET playtests": (parts) =>
    parts.store.state.games
      .filter(({ releasedAt }) => !releasedAt)
      .map((game) => ({ title: game.title, link: getGameLink(parts, game) })),
  "POST push": ({ pushes, store }, body) => {
    // A missing id becomes NaN, which equals no user's id, and "7" counts as 7.
    const userId = Number(body.userId);
    if (!store.state.users.some(({ id }) => id === userId)) throw invalid(`There is no user ${userId}`);
    pushes.toUser(userId, readActions(body), readExtras(body));
  },
  "GET log": ({ logRecords }) => logRecords.list(),
  "DELETE log": ({ logRecords }) => logRecords.clear(),
  "POST master-tables": ({ store }) => {
    store.state.masterTablesUpdatedAt = new Date().toISOString();
    store.changed();
  },
  "POST reset": ({ store, controls, mailbox, logRecords, attempts }) => {
    store.reset();
    // Tries are not covered by the store's reset; without this, a phone that had used them up
    // would stay refused.
    attempts.forget();
    controls.reset();
    mailbox.clear();
    logRecords.clear();
  },
};

export const createControlPanel =
  (parts: Parts): NonNullable<Service["request"]> =>
  async (request, response, { pathname }) => {
    checkCaller(request, parts);
    // GET "/control/users" becomes "GET users". A known name with the wrong method therefore finds
    // no handler: "GET reset" is not found.
    const name = `${request.method} ${pathname.slice("/control/".length)}`;
    const handler = Object.hasOwn(handlers, name) ? handlers[name] : undefined;
    if (!handler) throw notFound(pathname);
    sendJson(response, 200, handler(parts, await readBodyRecord(request)) ?? {});
  };
