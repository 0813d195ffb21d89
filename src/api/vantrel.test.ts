import { beforeEach, expect, it, vi } from "vitest";
import { connectSession, type SessionAccess } from "./session-access";
import { fetchGetRetry } from "./vantrel";

beforeEach(() => {
  const session = { getTokens: () => ({}), getPlatform: () => ({}), getConfig: () => "http://home/" };
  connectSession({ ...session, isSupport: () => false, isDemo: () => false } as unknown as SessionAccess);
});

const answer = (status: number) => async () => Response.json({}, { status });
const fail = (name: string) => () => Promise.reject(Object.assign(new Error("no answer"), { name }));

it.each([
  ["once more after a failure of the service", answer(500), 2],
  ["once more after a failure of the network", fail("TypeError"), 2],
  ["once when it is refused", answer(404), 1],
  ["once when the service keeps silent", fail("TimeoutError"), 1],
])("reads %s", async (_, first, requests) => {
  const fetchMock = vi
    .spyOn(globalThis, "fetch")
    .mockImplementationOnce(first)
    .mockImplementation(answer(200));
  const response = await fetchGetRetry("nodes/all").catch(() => undefined);
  expect(fetchMock).toHaveBeenCalledTimes(requests);
  expect(response?.ok ?? false).toBe(requests === 2);
});
