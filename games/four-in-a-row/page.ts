/*
 * Draws the game frame by frame and turns taps into moves. A frame takes the discs from
 * `round.state`, lets new ones fall, and paints from back to front: discs, board front, winning
 * line, players. `falling` runs parallel to `state.discs`, index by index, so it must be brought
 * up to date before the discs are drawn. Pointer events set the aim and hand the move to `round`;
 * a disc appears once it is in that state.
 */
import type { Seated } from "../kit/messages";
import { tellApp } from "../kit/page/app";
import { colors, drawPlayer, fillCircle, fillRound, inkOf, write, writeHint } from "../kit/page/art";
import { openRound } from "../kit/page/round";
import { openScreen, type Screen } from "../kit/page/screen";
import { playTone, playTune } from "../kit/page/sounds";
import { createSparks } from "../kit/page/sparks";
import { t } from "../kit/page/tr";
import { drawDisc, layOutBoard, type Board } from "./board";
import { COLUMNS, ROWS, findLine, fourInARow, getTurn, type FourInARow } from "./rules";

/**
 * In rows per second squared: a disc needs roughly 0.45 seconds for the six rows down to the
 * bottom.
 */
const GRAVITY = 58;
const BOUNCE = 0.28;
/** Seconds that the winning line shines before the app's card comes. */
const SHINES_FOR = 1.5;
const SHAKES_FOR = 0.4;

/** On a page that is lower than this many times its width, the app's card would cover the discs. */
const LOWEST_FOR_CARD = 1.9;

const round = openRound(fourInARow, {
  isCardInTheWay: () => window.innerHeight < LOWEST_FOR_CARD * window.innerWidth,
});
const sparks = createSparks();
/**
 * Set by the layout callback of `openScreen`, which has to run before the first frame, since
 * drawing relies on it.
 */
let board: Board;

/** How far above its place each disc still is, in rows. */
let falling: { above: number; speed: number }[] = [];
let shownRound = 0;
let aim = 3;
let isAiming = false;
let hasDropped = false;
let aimX = 0;
/**
 * Null until the celebration starts, then its running time in seconds. The news, the line and the
 * marker depend on it too.
 */
let endedFor: number | null = null;
let time = 0;
/** When the player last tapped out of turn or on a full column. */
let refusedAt = -SHAKES_FOR;
/** How far the board has moved up after the round, from 0 to 1. */
let risen = 0;

const isMyTurn = (state: FourInARow) => !round.over && round.me !== null && getTurn(state) === round.me;

const showNewDiscs = ({ discs }: FourInARow) => {
  if (shownRound !== round.id) {
    // Discs that were there before this page opened do not fall again.
    shownRound = round.id;
    falling = discs.map(() => ({ above: 0, speed: 0 }));
    endedFor = null;
  }
  // Removes the disc of a move that the server has refused.
  falling.length = Math.min(falling.length, discs.length);
  // A disc for row 0 starts 6 rows above its place and one for row 5 starts 1 above, so both enter
  // from just over the board.
  for (const { row } of discs.slice(falling.length)) falling.push({ above: ROWS - row, speed: 0 });
};

const fall = (seconds: number) => {
  for (const disc of falling) {
    // A disc that has just bounced is at 0 but has a negative speed, so it rests only when both
    // are zero.
    if (!disc.above && !disc.speed) continue;
    disc.speed += GRAVITY * seconds;
    disc.above -= disc.speed * seconds;
    if (disc.above > 0) continue;
    playTone({
      from: 330,
      to: 150,
      length: 0.09,
      volume: Math.min(0.2, disc.speed * 0.012),
      wave: "triangle",
    });
    disc.above = 0;
    // A landing at 26 rows per second bounces back at about 7.3, the next one at about 2, and the
    // third stops because it is below 4.
    disc.speed = disc.speed > 4 ? -disc.speed * BOUNCE : 0;
  }
};

const celebrate = (state: FourInARow, seconds: number) => {
  // Time counts only in frames where no disc is above its place, so the clock also pauses while
  // the last disc bounces.
  if (round.over?.reason !== "gameEnded" || falling.some(({ above }) => above > 0)) return;
  const line = findLine(state);
  if (endedFor === null) {
    endedFor = 0;
    // Onlookers, and players after a tie, which has no line, hear the rising tune.
    const isLost = round.me !== null && line.length > 0 && line[0]?.playerId !== round.me;
    if (isLost) playTune([392, 349, 311, 262], { wave: "triangle" }, 0.14);
    else playTune([523, 659, 784, 1047], { wave: "triangle" });
    for (const { column, row, playerId } of line) {
      const { light, base } = inkOf(round, playerId);
      sparks.burst(board.x(column), board.y(row), { colors: [light, base, colors.white], count: 14 });
    }
  }
  // True only in the frame that crosses 1.5 seconds, such as from 1.49 to 1.51, so the app is told
  // once per round. It must be worked out before `endedFor` grows.
  const isDue = endedFor < SHINES_FOR && endedFor + seconds >= SHINES_FOR;
  endedFor += seconds;
  if (isDue) tellApp({ type: "SHOW_GAME_OVER_POP_UP" });
};

const getShake = () => {
  // Fades from 1 to 0 within 0.4 seconds; halfway through, the swing is at most 3 pixels.
  const left = Math.max(0, 1 - (time - refusedAt) / SHAKES_FOR);
  return Math.sin(time * 45) * 6 * left;
};

/** The text under a player's name. */
const getNews = (state: FourInARow, { playerId, isLost }: Seated) => {
  // A tie has an empty line, so nobody gets a text. Without a text, `drawPlayers` also leaves out
  // the border and the shake.
  if (round.over)
    return endedFor !== null && findLine(state)[0]?.playerId === playerId ? t("Four in a row!") : "";
  if (getTurn(state) !== playerId) return "";
  if (playerId === round.me) return t("Your turn");
  return isLost ? t("Reconnecting…") : t("Thinking…");
};

const drawPlayers = ({ context, width }: Screen, state: FourInARow) => {
  const room = Math.min(190, (width - 36) / 2);
  // Sorting a copy by id keeps a player on the same side on all phones and leaves `round.players`
  // in its order.
  for (const [index, player] of round.players.toSorted((a, b) => a.playerId - b.playerId).entries()) {
    const { playerId, displayName } = player;
    const news = getNews(state, player);
    const isMe = playerId === round.me;
    const ink = inkOf(round, playerId);
    const x = (index ? width / 2 + 6 : width / 2 - 6 - room) + (news ? getShake() : 0);
    fillRound(context, [x, 12, room, 50], 25, news ? colors.white20 : colors.white10);
    if (news) {
      context.strokeStyle = ink.base;
      context.lineWidth = 2 + Math.sin(time * 5) * 0.8;
      // Traces the path that `fillRound` has left in the context, so no new path may begin in
      // between.
      context.stroke();
    }
    drawPlayer(context, player, [x + 25, 37, 20], ink);
    const name = { size: 14, align: "left", room: room - 62 } as const;
    write(context, isMe ? t("You") : displayName, x + 52, news ? 30 : 37, name);
    write(context, news, x + 52, 47, { ...name, size: 12, color: ink.light, isBold: false });
  }
};

const drawAim = ({ context }: Screen, state: FourInARow, seconds: number) => {
  if (!isMyTurn(state) || round.me === null) return;
  const { cell, top, x, y } = board;
  const ink = inkOf(round, round.me);
  // Covers 30 % of the remaining way per frame at 60 frames per second; the cap keeps a long frame
  // from overshooting.
  aimX += (x(aim) - aimX) * Math.min(1, seconds * 18);
  const hover = Math.sin(time * 4) * cell * 0.04;
  drawDisc(context, [aimX + getShake(), top - cell * 0.6 + hover, cell * 0.41], ink);
  // Discs stack without gaps, so their number in the column is the row where the next one lands.
  const row = state.discs.filter((disc) => disc.column === aim).length;
  if (!isAiming || row >= ROWS) return;
  context.globalAlpha = 0.3;
  drawDisc(context, [x(aim), y(row), cell * 0.41], ink);
  // Otherwise whatever is drawn next would be faint too.
  context.globalAlpha = 1;
};

/** Marks the last disc, for a player who looked away while it fell. */
const markLastDisc = ({ context }: Screen, { discs }: FourInARow) => {
  const last = discs.at(-1);
  if (!last || endedFor !== null) return;
  const { cell, x, y } = board;
  fillCircle(context, x(last.column), y(last.row + falling.at(-1)!.above), cell * 0.1, colors.white);
};

const drawHint = ({ context, width }: Screen, state: FourInARow) => {
  if (hasDropped || !isMyTurn(state)) return;
  const y = board.y(0) + board.cell * 0.5 + board.margin + 14;
  writeHint(context, t("Tap a column to drop"), width / 2, y + 14);
};

const drawLine = ({ context }: Screen, state: FourInARow) => {
  if (endedFor === null) return;
  const { cell, x, y } = board;
  context.strokeStyle = colors.white;
  context.lineWidth = cell * (0.07 + 0.03 * Math.sin(time * 7));
  for (const { column, row } of findLine(state)) {
    context.beginPath();
    context.arc(x(column), y(row), cell * 0.4, 0, 2 * Math.PI);
    context.stroke();
  }
};

openScreen(
  (screen, seconds) => {
    const { context, width, height } = screen;
    const { state } = round;
    time += seconds;
    // Comes before the check, so that the sky shows even while there is no state.
    context.drawImage(board.night, 0, 0, width, height);
    if (!state) return;
    showNewDiscs(state);
    fall(seconds);
    const { over } = round;
    // After a regular end the board stays until the line has shone for 1.5 seconds; for other
    // reasons it rises at once.
    const isCardDue = over !== undefined && (over.reason !== "gameEnded" || (endedFor ?? 0) >= SHINES_FOR);
    risen += (Number(isCardDue) - risen) * Math.min(1, seconds * 9);
    context.save();
    // What is drawn until `restore` moves with the board; the players come afterwards and stay in
    // place.
    context.translate(0, -risen * board.rise);
    const { cell, margin, left, top, x, y, front } = board;
    context.fillStyle = "rgba(20, 0, 50, 0.55)";
    context.fillRect(left, top, cell * COLUMNS, cell * ROWS);
    drawAim(screen, state, seconds);
    // Discs have a radius of 0.43 cells and the holes 0.41, so the front, drawn later, covers
    // their rims.
    for (const [index, { column, row, playerId }] of state.discs.entries())
      drawDisc(context, [x(column), y(row + falling[index]!.above), cell * 0.43], inkOf(round, playerId));
    markLastDisc(screen, state);
    context.drawImage(
      front,
      left - margin,
      top - margin,
      cell * COLUMNS + 2 * margin,
      cell * ROWS + 2 * margin + 4,
    );
    celebrate(state, seconds);
    drawLine(screen, state);
    drawHint(screen, state);
    sparks.draw(context, seconds);
    context.restore();
    drawPlayers(screen, state);
  },
  (screen, sharpness) => {
    board = layOutBoard(screen, sharpness);
    // A new layout moves the columns; without this, the aimed disc would slide over from its old
    // place.
    aimX = board.x(aim);
  },
);

const point = ({ clientX }: PointerEvent) => {
  // `columnAt` limits the result to 0 to 6, so a tap beside the board aims at the outermost
  // column.
  aim = board.columnAt(clientX);
  isAiming = true;
};
window.addEventListener("pointerdown", point);
window.addEventListener("pointermove", point);
window.addEventListener("pointerup", () => {
  if (round.move(aim)) {
    hasDropped = true;
    playTone({ from: 520, to: 700, length: 0.07, volume: 0.08 });
  } else if (round.me !== null && !round.over) {
    // Starts the shake. Onlookers, and players after the end, get no response to a refused tap.
    refusedAt = time;
    playTone({ from: 170, to: 120, length: 0.1, volume: 0.1 });
  }
  isAiming = false;
});
// The browser has taken over the gesture, so no move is made and the preview disappears.
window.addEventListener("pointercancel", () => {
  isAiming = false;
});
