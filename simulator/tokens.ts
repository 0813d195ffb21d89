import { createHmac, randomUUID } from "node:crypto";

/** Opens nothing but the simulated home. It stays the same so that sessions outlive a restart. */
const KEY = "simulated-home";

/** How long the tokens of a session are good. */
export const TOKEN_SECONDS = Number(process.env.CORVEL_TOKEN_SECONDS) || 3600;

export type TokenUse = "id" | "access" | "refresh" | "permission" | "session" | "picture" | "clip";

export interface Claims {
  /** The account's id. */
  sub: string;
  /** The sign-in from which the token descends, and its time in milliseconds. */
  origin_jti?: string;
  signedInAt?: number;
  /** The trusted phone to which it belongs. */
  device_key?: string;
  [claim: string]: unknown;
}

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString("base64url");
const sign = (content: string) => createHmac("sha256", KEY).update(content).digest("base64url");

/** A JSON web token that is good for one use and runs out in real time. */
export function createToken(use: TokenUse, claims: Claims, seconds = TOKEN_SECONDS): string {
  const iat = Math.floor(Date.now() / 1000);
  const header = encode({ alg: "HS256", typ: "JWT" });
  const body = encode({ ...claims, token_use: use, jti: randomUUID(), iat, exp: iat + seconds });
  return `${header}.${body}.${sign(`${header}.${body}`)}`;
}

/** The claims of a token; nothing when it is forged, meant for another use or has run out. */
export function readToken(use: TokenUse, token = ""): Claims | undefined {
  const [header, body = "", signature] = token.split(".");
  if (signature !== sign(`${header}.${body}`)) return undefined;
  const claims = JSON.parse(Buffer.from(body, "base64url").toString());
  return claims.token_use === use && claims.exp * 1000 > Date.now() ? claims : undefined;
}
