/** Signed tokens, which phones send with every call. Anybody can read them, but only this backend can create them. */
import { randomBytes, randomUUID } from "node:crypto";
import { existsSync, readFileSync, writeFileSync } from "node:fs";
import { SignJWT, jwtVerify } from "jose";
import { setAside } from "./setAside";

type DeviceClaims = { device_id: string };
type UserClaims = { user_id: number; device_id: string; session: string };
type RoomClaims = { user_id: number; room_id: number };

type Claims = { device: DeviceClaims; user: UserClaims; room: RoomClaims };

export type Tokens = {
  sign: <Kind extends keyof Claims>(kind: Kind, claims: Claims[Kind], lifetime?: string) => Promise<string>;
  /** The claims of a token that was signed here for this use and has not run out; else null. */
  read: <Kind extends keyof Claims>(kind: Kind, token: string) => Promise<Claims[Kind] | null>;
};

const KEY_SIZE = 32;

const loadKey = (file: string): Uint8Array => {
  if (existsSync(file) && readFileSync(file).length !== KEY_SIZE)
    console.warn(
      `The key that signs people in is damaged, and a new one is made: everybody has to sign in again. The old file is kept: ${setAside(file)}`,
    );
  if (!existsSync(file)) writeFileSync(file, randomBytes(KEY_SIZE), { mode: 0o600, flag: "wx" });
  return new Uint8Array(readFileSync(file));
};

export const createTokens = (keyFile: string): Tokens => {
  const key = loadKey(keyFile);
  return {
    sign: (kind, claims, lifetime) => {
      const token = new SignJWT({ ...claims })
        .setProtectedHeader({ alg: "HS256", typ: "JWT" })
        .setAudience(kind)
        .setIssuedAt()
        // Makes tokens differ that are signed within the same second.
        .setJti(randomUUID());
      return (lifetime ? token.setExpirationTime(lifetime) : token).sign(key);
    },
    read: async <Kind extends keyof Claims>(kind: Kind, token: string) => {
      try {
        const { payload } = await jwtVerify(token, key, { algorithms: ["HS256"], audience: kind });
        return payload as unknown as Claims[Kind];
      } catch {
        return null;
      }
    },
  };
};
