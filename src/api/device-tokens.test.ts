import { expect, it, vi } from "vitest";
import { Secret } from "@/log/secret";
import { registerDeviceToken } from "./device-tokens";
import { connectSession } from "./session-access";

const SESSION = "e30.e30.c2ln";

it.each([
  ["", SESSION, 0],
  ["https://platform.example", "", 0],
  ["https://platform.example", SESSION, 1],
])("with the platform at '%s' and the session '%s' a phone is registered %i times", async (...given) => {
  const [mordellEndpoint, token, times] = given;
  const send = vi.fn(async () => Response.json({ deviceTokens: [{ id: "phone" }] }));
  vi.stubGlobal("fetch", send);
  connectSession({
    getTokens: () => ({ token: new Secret(token) }),
    getPlatform: () => ({ mordellEndpoint }),
    storeTokens: () => undefined,
    isOnline: () => true,
    isSupport: () => false,
    isDemo: () => false,
  } as never);
  const [data, error] = await registerDeviceToken({ tokenType: "APNS", appName: "corvel", token: "phone" });
  expect(send).toHaveBeenCalledTimes(times);
  expect([data?.deviceTokens?.length ?? 0, error]).toEqual([times, null]);
});
