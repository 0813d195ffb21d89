import { expect, it, vi } from "vitest";
import { isReusable } from "./permission-token";

const tokenOf = (claims: object) => `e30.${Buffer.from(JSON.stringify(claims)).toString("base64url")}.c2ln`;

it.each([
  { token: "no token", isGoodAgain: false },
  { token: tokenOf({ exp: 4_000_000_000 }), isGoodAgain: false },
  { token: tokenOf({}), isGoodAgain: true },
])("uses $token again: $isGoodAgain", ({ token, isGoodAgain }) => {
  expect(isReusable(token)).toBe(isGoodAgain);
});

it.each([
  [0, 0],
  [300, 1],
  [-300, 1],
])(
  "has the session tell the time if a permission is from %i s ahead of what is known",
  async (lead, times) => {
    vi.resetModules();
    const refresh = vi.spyOn(await import("@/api/token-refresh"), "refreshTokens").mockResolvedValue(null);
    const { refreshAuthToken } = await import("./permission-token");
    const { grantPermission } = await import("./test-phone");
    const token = tokenOf({ iat: Math.floor(Date.now() / 1000) + lead });
    grantPermission(token);
    for (let connections = 0; connections < 2; connections += 1) expect(await refreshAuthToken()).toBe(token);
    expect(refresh).toHaveBeenCalledTimes(times);
  },
);
