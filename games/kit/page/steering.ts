import { limitLength, type Vector } from "../vector";

/** How many pixels a finger must move from where it landed for full speed. */
const REACH = 46;
const TAP_WITHIN = 220;
const TAP_MOVES = 12;
const SAY_EVERY = 40;
const SMALLEST_CHANGE = 0.12;

const arrows: Record<string, Vector> = {
  ArrowLeft: { x: -1, y: 0 },
  ArrowRight: { x: 1, y: 0 },
  ArrowUp: { x: 0, y: -1 },
  ArrowDown: { x: 0, y: 1 },
};

type Steering = {
  /** The pull that the game's state has for this player; undefined for people who watch. */
  getPull: () => Vector | undefined;
  pull: (pull: Vector) => void;
  act: () => void;
};

/** A finger steers by moving away from where it landed. A tap or a second finger acts. Arrows and space work, too. */
export const followFingers = ({ getPull, pull, act }: Steering) => {
  let finger: { id: number; x: number; y: number; since: number; farthest: number } | null = null;
  let wanted: Vector = { x: 0, y: 0 };
  let toldAt = 0;
  const pressed = new Set<string>();

  /** Sends the pull again while the game's state differs from it, as after a lost connection, but not too often. */
  const say = () => {
    const told = getPull();
    if (!told) return;
    const now = performance.now();
    const isStop = !wanted.x && !wanted.y && (told.x || told.y);
    const change = Math.hypot(wanted.x - told.x, wanted.y - told.y);
    if (!isStop && (change < SMALLEST_CHANGE || now - toldAt < SAY_EVERY)) return;
    toldAt = now;
    pull(wanted);
  };

  const release = ({ pointerId }: PointerEvent) => {
    if (finger?.id !== pointerId) return;
    finger = null;
    wanted = { x: 0, y: 0 };
    say();
  };
  window.addEventListener("pointerdown", ({ pointerId: id, clientX: x, clientY: y }) => {
    if (finger) act();
    else finger = { id, x, y, since: performance.now(), farthest: 0 };
  });
  window.addEventListener("pointermove", ({ pointerId, clientX, clientY }) => {
    if (finger?.id !== pointerId) return;
    const [x, y] = [clientX - finger.x, clientY - finger.y];
    finger.farthest = Math.max(finger.farthest, Math.hypot(x, y));
    wanted = limitLength({ x: x / REACH, y: y / REACH });
    say();
  });
  window.addEventListener("pointerup", (event) => {
    const isTap =
      finger?.id === event.pointerId &&
      performance.now() - finger.since < TAP_WITHIN &&
      finger.farthest < TAP_MOVES;
    release(event);
    if (isTap) act();
  });
  window.addEventListener("pointercancel", release);

  const followKeys = ({ type, code, repeat }: KeyboardEvent) => {
    if (repeat) return;
    if (code === "Space" && type === "keydown") act();
    if (!arrows[code]) return;
    if (type === "keydown") pressed.add(code);
    else pressed.delete(code);
    const ways = [...pressed].map((key) => arrows[key]!);
    wanted = limitLength({
      x: ways.reduce((sum, way) => sum + way.x, 0),
      y: ways.reduce((sum, way) => sum + way.y, 0),
    });
    say();
  };
  window.addEventListener("keydown", followKeys);
  window.addEventListener("keyup", followKeys);

  return {
    /** Where the finger landed and how it pulls; null without a finger. */
    get stick() {
      return finger && { x: finger.x, y: finger.y, pull: wanted, reach: REACH };
    },
    /** To be called with every frame: `SAY_EVERY` may have held back the last change. */
    say,
  };
};
