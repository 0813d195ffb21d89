import { vi } from "vitest";
import { connectSession } from "./session-access";

/** It runs out in some centuries. */
export const TOKEN = `.${btoa(JSON.stringify({ exp: 9_999_999_999 }))}.`;

/** A signed-in session whose settings are their own names, under the given address. Answers what is sent. */
export function connect(base: string) {
  const sent = vi.fn(async (_address: string, _init: RequestInit) => Response.json({}));
  vi.stubGlobal("fetch", sent);
  connectSession({
    getTokens: () => ({ token: { reveal: () => TOKEN } }),
    getConfig: (key: string) =>
      key === "oneCorvel:apiKey" ? "key" : `${base}/${key}${key.endsWith(":url") ? "/" : ""}`,
    getCurrentHomeId: () => "h1",
    isOnline: () => true,
    isSupport: () => false,
    isDemo: () => false,
  } as never);
  return sent;
}
