import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { sendOnce } from "@/api/held";
import { TOO_MANY_REQUESTS } from "@/api/platform-errors";
import { APIError } from "@/api/request";
import { toSearchFailure } from "./hub-search";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it.each<[string, number | undefined, string?]>([
  ["SERVICE", 503],
  ["SERVICE", 429],
  ["SERVICE", 401, TOO_MANY_REQUESTS.code],
  ["HOME", undefined],
  ["HUB", 400],
])("blames the %s if all requests of a set-up fail with %s %s", async (failure, code, word = "") => {
  const error = new APIError({ code, status: [{ code: word }] }, "Failed");
  const sent = sendOnce(
    async () => [null, error],
    () => Promise.reject(error),
  );
  await vi.runAllTimersAsync();
  expect(toSearchFailure((await sent)[1])).toBe(failure);
});
