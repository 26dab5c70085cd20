/**
 * Connects the phones in a room: tells them who is there, passes on their signalling and the messages of their games,
 * and notices when one is gone.
 */
import { makeBudget } from "../../app/utils/makeBudget";
import { createRounds } from "../games/rounds";
import { listOfferedGames } from "../rooms/plays";
import { hasBeenInside, isRung } from "../rooms/rooms";
import { isRecord } from "../../app/utils/isRecord";
import type { JsonRecord } from "../server/answers";
import { Refusal } from "../server/refusal";
import type { Service } from "../server/service";
import { acceptSocket } from "../server/sockets";
import type { Parts } from "../parts";
import { addDataChannel } from "./dataChannel";
import { createDepartures } from "./departures";
import { createLines, send, type Line } from "./lines";
import { createPairs } from "./pairs";
import { describeRoom } from "./roomState";
import { limitTalk } from "./talkLimit";

const KEEP_ALIVE_EVERY = 5000;
/** Three keep-alives without an answer. */
const SILENT_AFTER = 15_000;
/** Limits how often somebody can change the game: each change can turn everybody's screen. */
const GAME_CHOICES = { atOnce: 10, aSecond: 1 / 5 };
/** Milliseconds. Two people who press "Restart" at the same moment want one new round. */
const SAME_WISH_WITHIN = 1500;

export type RoomServerOptions = {
  /** How long a phone rings, and how long somebody who has lost the connection keeps their place. Milliseconds. */
  patience?: number;
  /**
   * The same while nobody has met yet: a call whose caller is gone, or a wait for a stranger who never connects, ends
   * sooner. Long enough for two attempts of a phone to connect.
   */
  patienceBeforeMeeting?: number;
  /** Delivers signalling from one phone to another; tests delay or lose it. */
  relay?: (deliver: () => void) => void;
};

export type RoomServer = Service & {
  /** Breaks the connection of a phone, as when it loses its network. */
  cut: (userId: number) => void;
};

export const createRoomServer = (
  parts: Pick<Parts, "rooms" | "store" | "tokens" | "addresses">,
  {
    patience = 60_000,
    patienceBeforeMeeting = 15_000,
    relay = (deliver) => deliver(),
  }: RoomServerOptions = {},
): RoomServer => {
  const { rooms, store, tokens } = parts;
  const lines = createLines();
  const pairs = createPairs(() => {
    store.changed();
    return store.newId();
  });
  const rounds = createRounds(parts, (roomId, userId, data) => {
    const line = lines.get(roomId, userId);
    if (line) send(line, { type: "GAME_SERVER_MSG", data });
  });
  const departures = createDepartures(rooms.leave);
  const rings = createDepartures(rooms.leave);

  const statusOf = (roomId: number, userId: number) =>
    rooms.getStays(roomId).find((stay) => stay.userId === userId)?.status;

  const isBeforeMeeting = (roomId: number, userId: number) => {
    if (rooms.find(roomId)?.type === "MATCHING") return !pairs.haveMet(roomId);
    const others = rooms.getStays(roomId).filter((stay) => stay.userId !== userId);
    return others.some(isRung) && !others.some(hasBeenInside);
  };
  const expectBack = (roomId: number, userId: number) =>
    departures.expect(roomId, userId, isBeforeMeeting(roomId, userId) ? patienceBeforeMeeting : patience);

  const tell = (line: Line) => {
    const room = rooms.find(line.roomId);
    if (!room) return;
    if (statusOf(line.roomId, line.userId) === "GONE_LEFT") {
      // The user has entered with another phone, or has joined another room.
      lines.remove(line);
      send(line, {
        ...describeRoom({ parts, lines, pairs }, room, line.userId),
        sessionEndedMsg: "NEW_SESSION_ID",
      });
      line.socket.close();
      return;
    }
    send(line, describeRoom({ parts, lines, pairs }, room, line.userId, rounds.get(room.id)));
  };

  const handleChange = (roomId: number) => {
    for (const stay of rooms.getStays(roomId)) {
      const { userId, status } = stay;
      if (isRung(stay)) rings.expect(roomId, userId, patience);
      else rings.cancel(roomId, userId);
      if (status === "GONE_LEFT") {
        pairs.forget(roomId, userId);
        departures.cancel(roomId, userId);
      } else if (status === "IN_ROOM" && !lines.get(roomId, userId)) expectBack(roomId, userId);
    }
    rounds.follow(roomId);
    lines.inRoom(roomId).forEach(tell);
  };

  /** Everybody in the room may start its current game again, even if it is offered only to some of them. */
  const findGame = ({ roomId, userId }: Line, gameId: unknown) =>
    (rooms.find(roomId)?.gameId === gameId ? store.state.games : listOfferedGames(store, userId)).find(
      ({ id }) => id === gameId,
    );

  /** Whether somebody else's wish has just started the round that this one asks for. */
  const comesSecond = ({ roomId, userId }: Line, gameId: unknown) => {
    const room = rooms.find(roomId);
    const begunAt = rounds.get(roomId)?.begunAt ?? 0;
    return (
      room?.gameId === gameId &&
      room?.gameLastUpdatedByUserId !== userId &&
      Date.now() - begunAt < SAME_WISH_WITHIN
    );
  };

  const selectGame = (line: Line, gameId: unknown) => {
    if (comesSecond(line, gameId) || !line.mayChooseGame()) return;
    const game = findGame(line, gameId);
    if (!game) {
      send(line, { type: "ERR", errCode: "SELECT_GAME_NO_AVAILABLE_VERSION_FOUND" });
      return;
    }
    rounds.stop(line.roomId);
    rooms.change(line.roomId, {
      gameId: game.id,
      gameVersionId: game.gameVersionId,
      gameLastUpdatedByUserId: line.userId,
    });
  };

  /** The sender is the user of the socket, not the one that the message names. */
  const passOn = ({ roomId, userId }: Line, { roommateId, data }: JsonRecord) =>
    relay(() => {
      const target = typeof roommateId === "number" ? lines.get(roomId, roommateId) : undefined;
      if (target && statusOf(roomId, target.userId) === "IN_ROOM")
        send(target, { type: "SIGNALING", roommateId: userId, data });
    });

  /** Refuses a phone whose room has ended, or whose user has left it. */
  const turnAway = (line: Line) => {
    const hasEnded = Boolean(rooms.find(line.roomId)?.endedAt);
    if (!hasEnded && statusOf(line.roomId, line.userId) !== "GONE_LEFT") return false;
    const errCode = hasEnded ? "ROOM_USER_CONNECT_ROOM_ENDED" : "ROOM_USER_CONNECT_SOCKET_STATUS_ENDED";
    send(line, { type: "ERR", errCode });
    line.socket.close();
    return true;
  };

  /** The room may have filled up while the phone rang. */
  const letIn = (line: Line) => {
    try {
      rooms.enter(line.roomId, line.userId);
    } catch (err) {
      if (!(err instanceof Refusal)) throw err;
      send(line, { type: "ERR", errCode: err.code });
      rooms.leave(line.roomId, line.userId);
    }
  };

  const leave = (line: Line) => {
    // Before `rooms.leave`, so that the phone is not told of the change.
    lines.remove(line);
    rooms.leave(line.roomId, line.userId);
  };

  const handleMessage = (line: Line, message: JsonRecord) => {
    const { roomId, userId } = line;
    if (message.action === "END") return leave(line);
    if (message.action === "ACCEPT") {
      if (!turnAway(line)) letIn(line);
      return;
    }
    // A user who has not answered the call yet may not change anything in the room.
    if (statusOf(roomId, userId) !== "IN_ROOM") return;

    switch (message.action) {
      case "SIGNALING":
        passOn(line, message);
        break;
      case "P2P_UNEXPECTED_DISCONNECTION":
        if (pairs.renew(roomId, userId, message.connectionId)) lines.inRoom(roomId).forEach(tell);
        break;
      case "SELECT_GAME":
        selectGame(line, message.gameId);
        break;
      case "UPDATE_ROOM_SETTINGS": {
        const { lockStatus } = message;
        if (lockStatus === "LOCKED" || lockStatus === "UNLOCKED_FRIENDS_GROUPMATES")
          rooms.change(roomId, { lockStatus, lockStatusUpdatedByUserId: userId });
        break;
      }
      case "GAME_CLIENT_MESSAGE":
        rounds.hear(roomId, userId, message.data);
        break;
      // "HEARTBEAT" and "APP_STATE_CHANGE" need no answer: every message already shows that the phone is there.
    }
  };

  const listen = (line: Line) => {
    line.socket.on("message", (data, isBinary) => {
      line.heardAt = Date.now();
      if (isBinary || lines.get(line.roomId, line.userId) !== line) return;
      try {
        const message: unknown = JSON.parse(String(data));
        if (isRecord(message)) handleMessage(line, message);
      } catch (err) {
        if (!(err instanceof SyntaxError)) console.error("The room server failed:", err);
      }
    });
    line.socket.on("close", () => {
      if (!lines.remove(line)) return;
      expectBack(line.roomId, line.userId);
      rounds.lose(line.roomId, line.userId);
      lines.inRoom(line.roomId).forEach(tell);
    });
  };

  const upgrade: Service["upgrade"] = async (request, socket, head, { searchParams }) => {
    const token = searchParams.get("token") ?? "";
    const claims = await tokens.read("room", token);
    if (!claims) throw new Refusal("ROOM_TOKEN_INVALID", { status: 401 });
    const { room_id: roomId, user_id: userId } = claims;
    if (!statusOf(roomId, userId)) throw new Refusal("USER_NOT_IN_ROOM", { status: 403 });

    const accepted = await acceptSocket(request, socket, head);
    const countTalk = limitTalk(accepted);
    const hasChannel = searchParams.get("transport") === "DATACHANNEL";
    const line: Line = {
      roomId,
      userId,
      token,
      socket: hasChannel ? addDataChannel(accepted, countTalk) : accepted,
      heardAt: Date.now(),
      mayChooseGame: makeBudget(GAME_CHOICES),
    };
    if (turnAway(line)) return;

    const replaced = lines.put(line);
    if (replaced && replaced.token !== token) {
      send(replaced, { type: "EXIT_ROOM", reason: "STALE_SESSION_ID" });
      rooms.replacePhone(roomId, userId);
      replaced.socket.close();
    } else replaced?.socket.terminate();
    // A phone that connects again has lost its links, so its roommates have to renew theirs.
    pairs.renewAllOf(roomId, userId);
    departures.cancel(roomId, userId);
    listen(line);

    if (statusOf(roomId, userId) === "INVITED" && searchParams.get("isAccepted") === "1") letIn(line);
    else if (rooms.find(roomId)?.awaitsFirstPhone) rooms.change(roomId, { awaitsFirstPhone: false });
    else lines.inRoom(roomId).forEach(tell);
  };

  const start = Date.now();
  const keepAlive = setInterval(() => {
    const now = Date.now();
    for (const line of lines.all()) {
      if (now - line.heardAt > SILENT_AFTER) line.socket.terminate();
      else send(line, { type: "KEEP_ALIVE", tick: now - start });
    }
  }, KEEP_ALIVE_EVERY);

  const stopListening = rooms.onChange(handleChange);
  // After a restart, people must come back or lose their place, and games begin again, by nobody's choice.
  for (const { id, endedAt } of store.state.rooms)
    if (!endedAt) rooms.change(id, { gameLastUpdatedByUserId: null });

  return {
    upgrade,
    cut: (userId) => {
      for (const line of lines.all()) if (line.userId === userId) line.socket.terminate();
    },
    close: () => {
      clearInterval(keepAlive);
      stopListening();
      rounds.close();
      for (const line of lines.all()) {
        lines.remove(line);
        line.socket.terminate();
      }
      departures.cancelAll();
      rings.cancelAll();
    },
  };
};
