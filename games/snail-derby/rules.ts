/** Snails push each other off a lily pad that gets smaller. The last dry one gets the point. */
import { STEP, type PlayerId, type Rules } from "../kit/rules";
import { limitLength, type Vector } from "../kit/vector";

export type Snail = Vector & {
  id: PlayerId;
  speed: Vector;
  /** The direction in which the player pulls, with a length of 1 at most. */
  pull: Vector;
  /** In radians: the direction in which the snail looks. */
  heading: number;
  /** Seconds until the next dash. */
  rest: number;
  isWet: boolean;
  points: number;
};

export type SnailDerby = {
  phase: "READY" | "PLAY" | "SPLASH" | "OVER";
  /** Seconds in this phase. */
  time: number;
  /** How much of the pad is left, 1 at first. */
  padSize: number;
  snails: Snail[];
};

/** Half of the pad's width and height at first. */
export const PAD: Vector = { x: 70, y: 42 };
export const RADIUS = 6;
export const GOAL = 3;
export const READY_FOR = 2.4;
const SPLASH_FOR = 2;

export const REST_AFTER_DASH = 1.4;
/** Seconds in which a dash hits harder. */
const DASH_FOR = 0.35;

const PULL = 125;
const SLIME = 2.3;
const DASH = 82;
const BUMP = 22;
const DASH_BUMP = 78;

const SHRINKS_AFTER = 4;
const SHRINKS_FOR = 24;
const SMALLEST = 0.4;

const getPadSize = (time: number) => {
  const gone = Math.min(1, Math.max(0, (time - SHRINKS_AFTER) / SHRINKS_FOR));
  return 1 - gone * (1 - SMALLEST);
};

export const isDashing = ({ rest }: Snail) => rest > REST_AFTER_DASH - DASH_FOR;

/** Puts the snails around the middle, looking inwards: clockwise from the left, four of them from the upper left. */
const lineUp = (snails: Pick<Snail, "id" | "points" | "pull">[]): Snail[] =>
  snails.map(({ id, points, pull }, index) => {
    const first = snails.length < 4 ? Math.PI : 1.25 * Math.PI;
    const angle = first + (index / snails.length) * 2 * Math.PI;
    return {
      id,
      points,
      // Kept, because the finger may still be down.
      pull,
      x: Math.cos(angle) * PAD.x * 0.62,
      y: Math.sin(angle) * PAD.y * 0.62,
      speed: { x: 0, y: 0 },
      heading: angle + Math.PI,
      rest: 0,
      isWet: false,
    };
  });

const getReady = (snails: Parameters<typeof lineUp>[0]): SnailDerby => ({
  phase: "READY",
  time: 0,
  padSize: 1,
  // In the order of ids, so that everybody starts in the same place in each round.
  snails: lineUp(snails.toSorted((a, b) => a.id - b.id)),
});

const slide = (snail: Snail, padSize: number): Snail => {
  const { pull, x, y } = snail;
  const slow = Math.exp(-SLIME * STEP);
  const speed = {
    x: (snail.speed.x + pull.x * PULL * STEP) * slow,
    y: (snail.speed.y + pull.y * PULL * STEP) * slow,
  };
  const moved = { x: x + speed.x * STEP, y: y + speed.y * STEP };
  const isWet = Math.hypot(moved.x / PAD.x, moved.y / PAD.y) > padSize;
  const heading = Math.hypot(pull.x, pull.y) > 0.1 ? Math.atan2(pull.y, pull.x) : snail.heading;
  return { ...snail, ...moved, speed, heading, isWet, rest: Math.max(0, snail.rest - STEP) };
};

/** Changes both snails in place: they are fresh copies of this step. */
const bump = (one: Snail, other: Snail) => {
  const distance = Math.hypot(other.x - one.x, other.y - one.y) || 0.01;
  if (distance >= 2 * RADIUS) return;
  const away = { x: (other.x - one.x) / distance, y: (other.y - one.y) / distance };
  const towards = (one.speed.x - other.speed.x) * away.x + (one.speed.y - other.speed.y) * away.y;
  const push = (snail: Snail, way: 1 | -1, by: Snail) => {
    const hit = Math.max(0, towards) + (isDashing(by) ? DASH_BUMP : BUMP);
    snail.speed = { x: snail.speed.x + way * away.x * hit, y: snail.speed.y + way * away.y * hit };
    const overlap = (2 * RADIUS - distance) / 2;
    snail.x += way * away.x * overlap;
    snail.y += way * away.y * overlap;
  };
  push(one, -1, other);
  push(other, 1, one);
};

const play = (state: SnailDerby): SnailDerby => {
  const padSize = getPadSize(state.time);
  const snails = state.snails.map((snail) => (snail.isWet ? snail : slide(snail, padSize)));
  const dry = snails.filter(({ isWet }) => !isWet);
  for (const [index, one] of dry.entries()) for (const other of dry.slice(index + 1)) bump(one, other);
  if (dry.length > 1) return { ...state, padSize, snails };
  // Snails that fall in the same step get no point.
  for (const winner of dry) winner.points++;
  return { phase: "SPLASH", time: 0, padSize, snails };
};

const advance = (before: SnailDerby): SnailDerby => {
  const state = { ...before, time: before.time + STEP };
  switch (state.phase) {
    case "READY":
      return state.time < READY_FOR ? state : { ...state, phase: "PLAY", time: 0 };
    case "PLAY":
      return play(state);
    case "SPLASH":
      if (state.time < SPLASH_FOR) return state;
      if (state.snails.some(({ points }) => points >= GOAL)) return { ...state, phase: "OVER" };
      return getReady(state.snails);
    case "OVER":
      return before;
  }
};

const isVector = (value: unknown): value is Vector =>
  typeof value === "object" &&
  value !== null &&
  Number.isFinite((value as Vector).x) &&
  Number.isFinite((value as Vector).y);

const dash = (snail: Snail): Snail => {
  if (snail.rest > 0 || snail.isWet) return snail;
  const { speed, heading } = snail;
  return {
    ...snail,
    rest: REST_AFTER_DASH,
    speed: { x: speed.x + Math.cos(heading) * DASH, y: speed.y + Math.sin(heading) * DASH },
  };
};

const enrol = (id: PlayerId) => ({ id, points: 0, pull: { x: 0, y: 0 } });
const getWet = (snail: Snail): Snail => ({ ...snail, isWet: true });

export const snailDerby: Rules<SnailDerby> = {
  begin: (players) => getReady(players.map(enrol)),
  /** A move is "DASH" or the new pull. */
  move: (state, playerId, move) => {
    const snail = state.snails.find(({ id }) => id === playerId);
    if (!snail) return state;
    let moved = snail;
    if (isVector(move)) moved = { ...snail, pull: limitLength(move) };
    else if (move === "DASH" && state.phase === "PLAY") moved = dash(snail);
    if (moved === snail) return state;
    return { ...state, snails: state.snails.map((other) => (other === snail ? moved : other)) };
  },
  advance,
  /** The new snail is in the water until the next start. */
  join: (state, playerId) => {
    const snails = [...state.snails, enrol(playerId)];
    if (state.phase === "READY") return { ...getReady(snails), time: state.time };
    return { ...state, snails: [...state.snails, ...lineUp([enrol(playerId)]).map(getWet)] };
  },
  leave: (state, playerId) => ({ ...state, snails: state.snails.filter(({ id }) => id !== playerId) }),
  getResult: ({ phase, snails }) =>
    phase === "OVER" ? { players: Object.fromEntries(snails.map(({ id, points }) => [id, points])) } : null,
};
