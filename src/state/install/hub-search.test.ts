import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { sendOnce } from "@/api/held";
import { APIError } from "@/api/request";
import { toSearchFailure } from "./hub-search";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it.each([
  ["SERVICE", 503],
  ["SERVICE", 429],
  ["HOME", undefined],
  ["HUB", 400],
])("blames the %s if all requests of a set-up fail with %s", async (failure, code) => {
  const error = new APIError({ code }, "Failed");
  const sent = sendOnce(
    async () => [null, error],
    () => Promise.reject(error),
  );
  await vi.runAllTimersAsync();
  expect(toSearchFailure((await sent)[1])).toBe(failure);
});
