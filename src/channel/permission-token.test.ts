import { expect, it, onTestFinished, vi } from "vitest";
import { connectSession } from "@/api/session-access";
import { notePlatformTime } from "@/phone/clock";
import { isReusable, refreshAuthToken } from "./permission-token";

const tokenOf = (claims: object) => `e30.${Buffer.from(JSON.stringify(claims)).toString("base64url")}.c2ln`;

it.each([
  { token: "no token", isGoodAgain: false },
  { token: tokenOf({ exp: 4_000_000_000 }), isGoodAgain: false },
  { token: tokenOf({}), isGoodAgain: true },
])("uses $token again: $isGoodAgain", ({ token, isGoodAgain }) => {
  expect(isReusable({ token, clockDifference: 0 })).toBe(isGoodAgain);
});

const NOW = Date.UTC(2026, 0, 1);
const MINUTE = 60_000;

it.each<[string, { date?: number; iat?: number }, number]>([
  ["the date of the answer", { date: NOW - 5 * MINUTE, iat: NOW }, -5 * MINUTE],
  ["a new token, when the phone's clock is slow", { iat: NOW + 5 * MINUTE }, 5 * MINUTE],
  ["no old token, since the service may keep one", { iat: NOW - 5 * MINUTE }, 0],
])("takes the home's time from %s", async (_, { date, iat = 0 }, clockDifference) => {
  connectSession({
    getTokens: () => ({}),
    getConfig: () => "",
    isSupport: () => false,
    isDemo: () => false,
  } as never);
  vi.useFakeTimers({ now: NOW, toFake: ["Date"] });
  onTestFinished(() => void vi.useRealTimers());
  notePlatformTime(NOW);
  const headers: HeadersInit = date ? { date: new Date(date).toUTCString() } : {};
  vi.stubGlobal("fetch", async () => new Response(tokenOf({ iat: iat / 1000 }), { headers }));
  expect(await refreshAuthToken()).toMatchObject({ clockDifference });
});
