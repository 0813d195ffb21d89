import { expect, it } from "vitest";
import { isReusable } from "./permission-token";

const tokenOf = (claims: object) => `e30.${Buffer.from(JSON.stringify(claims)).toString("base64url")}.c2ln`;

it.each([
  { token: "no token", isGoodAgain: false },
  { token: tokenOf({ exp: 4_000_000_000 }), isGoodAgain: false },
  { token: tokenOf({}), isGoodAgain: true },
])("uses $token again: $isGoodAgain", ({ token, isGoodAgain }) => {
  expect(isReusable(token)).toBe(isGoodAgain);
});
