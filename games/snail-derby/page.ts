import { colors, drawPlayer, fillCircle, inkOf, measure, write, writeHint } from "../kit/page/art";
import { openRound } from "../kit/page/round";
import { openScreen, type Screen } from "../kit/page/screen";
import { playNoise, playTone, playTune } from "../kit/page/sounds";
import { createSparks } from "../kit/page/sparks";
import { followFingers } from "../kit/page/steering";
import { t } from "../kit/page/tr";
import { drawGround, drawSnail, fillPond, type Pond } from "./pond";
import {
  GOAL,
  RADIUS,
  READY_FOR,
  REST_AFTER_DASH,
  isDashing,
  snailDerby,
  type Snail,
  type SnailDerby,
} from "./rules";

/** How fast a drawn snail moves to its place in the state, per second. */
const CATCH_UP = 14;
const SINKS_FOR = 0.45;

type Shown = { x: number; y: number; heading: number; wetFor: number; hasBumped: boolean };

const round = openRound(snailDerby);
const sparks = createSparks(260);
const steering = followFingers({
  getPull: () => round.state?.snails.find(({ id }) => id === round.me)?.pull,
  pull: (pull) => round.move(pull),
  act: () => {
    if (!round.move("DASH")) return;
    hasDashed = true;
    playNoise({ pitch: 1500, length: 0.22, volume: 0.16 });
  },
});
let hasDashed = false;
let pond: Pond;
let shown = new Map<number, Shown>();
let lastPhase: SnailDerby["phase"] | null = null;
let lastCount = 0;
let time = 0;

/** The player's own snail follows the finger even on a slow connection. Only the server decides whether it falls. */
const getSnails = ({ snails, phase }: SnailDerby): Snail[] => {
  const { ahead, me } = round;
  // It goes back to its start together with the others, not before them.
  if (!ahead || (ahead.phase === "READY" && phase !== "READY")) return snails;
  const own = ahead.snails.find(({ id }) => id === me);
  return snails.map((snail) => (own?.id === snail.id && !snail.isWet ? { ...own, isWet: false } : snail));
};

/** Moves the drawn snail at its speed in the rules, and corrects it towards its place in the state. */
const follow = (snail: Snail, seconds: number): Shown => {
  const known = shown.get(snail.id);
  const isFar = !known || Math.hypot(known.x - snail.x, known.y - snail.y) > 20;
  if (!known || (isFar && !snail.isWet)) {
    const fresh = { ...snail, wetFor: snail.isWet ? SINKS_FOR : 0, hasBumped: false };
    shown.set(snail.id, fresh);
    return fresh;
  }
  const lean = Math.min(1, seconds * CATCH_UP);
  if (snail.isWet) known.wetFor += seconds;
  else {
    known.wetFor = 0;
    known.x += snail.speed.x * seconds;
    known.y += snail.speed.y * seconds;
  }
  known.x += (snail.x - known.x) * lean;
  known.y += (snail.y - known.y) * lean;
  const turn = Math.atan2(Math.sin(snail.heading - known.heading), Math.cos(snail.heading - known.heading));
  known.heading += turn * lean;
  return known;
};

const soundBumps = (snails: Snail[]) => {
  const dry = snails.filter(({ isWet }) => !isWet);
  for (const snail of dry) {
    const touches = dry.some(
      (other) => other !== snail && Math.hypot(other.x - snail.x, other.y - snail.y) < 2 * RADIUS + 1,
    );
    const known = shown.get(snail.id);
    if (!known) continue;
    if (touches && !known.hasBumped)
      playTone({ from: 240, to: 90, length: 0.12, volume: 0.14, wave: "triangle" });
    known.hasBumped = touches;
  }
};

/** The countdown before a round: 3, 2, 1. */
const countDown = (since: number) => Math.ceil(((READY_FOR - since) / READY_FOR) * 3);

const announce = ({ phase, time: since, snails }: SnailDerby) => {
  const count = phase === "READY" ? countDown(since) : 0;
  if (count && count !== lastCount) playTone({ from: 440, length: 0.12 });
  lastCount = count;
  if (phase === lastPhase) return;
  if (phase === "PLAY" && lastPhase === "READY") playTone({ from: 880, length: 0.3 });
  if (phase === "SPLASH" && lastPhase) {
    const isMine = snails.some(({ id, isWet }) => id === round.me && !isWet);
    playTune(isMine ? [523, 659, 784, 1047] : [523, 587], { wave: "triangle" });
  }
  lastPhase = phase;
};

const drawSnails = ({ context, width, height }: Screen, state: SnailDerby, seconds: number) => {
  const { scale } = pond;
  const toScreen = ({ x, y }: { x: number; y: number }) =>
    [width / 2 + x * scale, height / 2 + y * scale] as const;
  for (const snail of getSnails(state)) {
    const ink = inkOf(round, snail.id);
    const wasDry = shown.get(snail.id)?.wetFor === 0;
    const place = follow(snail, seconds);
    const [x, y] = toScreen(place);
    if (snail.isWet && wasDry) {
      playNoise({ pitch: 700, length: 0.5, volume: 0.35 });
      sparks.burst(x, y, { colors: ["#a5fbff", colors.white, "#6f9bff"], count: 34, speed: 230, size: 5 });
    }
    if (place.wetFor >= SINKS_FOR) continue;
    const sunk = place.wetFor / SINKS_FOR;
    const stretch = isDashing(snail) ? 1.22 : 1 + Math.sin(time * 9 + snail.id) * 0.03;
    const size = 4 * RADIUS * scale * (1 - sunk * 0.7);
    context.globalAlpha = 1 - sunk;
    drawSnail(context, pond.snail(ink), { x, y, heading: place.heading, stretch, size });
    context.globalAlpha = 1;
    if (snail.id !== round.me || snail.isWet) continue;
    // A ring that is full again when the next dash is ready.
    context.strokeStyle = snail.rest ? colors.white40 : colors.white;
    context.lineWidth = 2.5;
    context.beginPath();
    const start = -Math.PI / 2;
    context.arc(x, y, RADIUS * scale * 1.75, start, start + 2 * Math.PI * (1 - snail.rest / REST_AFTER_DASH));
    context.stroke();
    const hasMoved = Boolean(snail.speed.x || snail.speed.y);
    if (!hasMoved) write(context, t("You"), x, y - RADIUS * scale * 1.75 - 12, { size: 14 });
  }
};

/** One score in each corner, in the order in which the snails start; pale while a snail is out. */
const drawScores = ({ context, width, height }: Screen, { snails }: SnailDerby) => {
  for (const [index, snail] of snails.toSorted((a, b) => a.id - b.id).entries()) {
    const playerId = snail.id;
    const player = round.players.find((candidate) => candidate.playerId === playerId);
    if (!player) continue;
    const isRight = index === 1 || index === 2;
    const x = isRight ? width - 26 : 26;
    const y = index < 2 ? 26 : height - 26;
    const ink = inkOf(round, playerId);
    const inwards = isRight ? -1 : 1;
    context.globalAlpha = snail.isWet ? 0.5 : 1;
    drawPlayer(context, player, [x, y, 18], ink);
    const style = { size: 12, align: isRight ? "right" : "left", room: 80 } as const;
    write(context, playerId === round.me ? t("You") : player.displayName, x + inwards * 24, y - 8, style);
    for (let point = 0; point < GOAL; point++)
      fillCircle(
        context,
        x + inwards * (29 + point * 13),
        y + 8,
        4.5,
        point < snail.points ? ink.base : colors.white20,
      );
    context.globalAlpha = 1;
  }
};

const getNews = ({ phase, time: since, snails }: SnailDerby): string => {
  if (round.isWaiting) return t("Almost there…");
  if (phase === "READY") return String(countDown(since));
  if (phase === "PLAY") return since < 0.6 ? t("Go!") : "";
  const winner = snails.find(({ isWet }) => !isWet);
  if (!winner) return t("All wet!");
  if (winner.id === round.me) return t("You stay dry!");
  const name = round.players.find(({ playerId }) => playerId === winner.id)?.displayName;
  return t("{name} stays dry!", { name: name ?? "" });
};

/** Shown until the player has dashed, and longer than the countdown, so that there is time to read it. */
const drawHint = ({ context, width, height }: Screen, { phase, time: since }: SnailDerby) => {
  const isTime = phase === "READY" || (phase === "PLAY" && since < 3);
  if (!isTime || round.me === null || hasDashed) return;
  writeHint(context, t("Drag to slide, tap to dash"), width / 2, height - 24);
};

const drawNews = ({ context, width, height }: Screen, state: SnailDerby) => {
  const news = getNews(state);
  if (!news) return;
  const wanted = news.length < 6 ? 84 : 34;
  const size = wanted * Math.min(1, (width - 32) / measure(context, news, wanted));
  const beat = state.phase === "READY" ? 1 - (((state.time * 3) / READY_FOR) % 1) : 0;
  context.save();
  // At the top after a win, because the winner is mostly in the middle.
  context.translate(width / 2, state.phase === "SPLASH" || state.phase === "OVER" ? 34 : height / 2);
  context.scale(1 + beat * 0.25, 1 + beat * 0.25);
  context.lineJoin = "round";
  context.lineWidth = size * 0.2;
  context.strokeStyle = colors.indigo;
  // Also sets the font for the outline.
  write(context, news, 0, 0, { size });
  context.strokeText(news, 0, 0);
  write(context, news, 0, 0, { size });
  context.restore();
};

const drawStick = ({ context }: Screen, { snails }: SnailDerby) => {
  const { stick } = steering;
  if (!stick || !snails.some(({ id, isWet }) => id === round.me && !isWet)) return;
  const { x, y, pull, reach } = stick;
  context.strokeStyle = colors.white30;
  context.lineWidth = 2;
  context.beginPath();
  context.arc(x, y, reach, 0, 2 * Math.PI);
  context.stroke();
  fillCircle(context, x + pull.x * reach, y + pull.y * reach, 18, colors.white30);
};

openScreen(
  (screen, seconds) => {
    time += seconds;
    steering.say();
    round.advance(seconds);
    const { state } = round;
    drawGround(screen, pond, state?.padSize ?? 1, time);
    if (!state) return;
    soundBumps(state.snails);
    announce(state);
    drawSnails(screen, state, seconds);
    sparks.draw(screen.context, seconds);
    drawStick(screen, state);
    drawScores(screen, state);
    drawHint(screen, state);
    drawNews(screen, state);
  },
  (screen, sharpness) => {
    pond = fillPond(screen, sharpness);
    shown = new Map();
  },
);
