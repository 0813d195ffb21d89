import { expect, it, vi } from "vitest";
import { announce } from "./screen-reader";

it("leaves nothing to be read on later pages once it has spoken", async () => {
  vi.useFakeTimers();
  const read = () => document.querySelector("[aria-live]")?.textContent;
  announce("Hello");
  await vi.advanceTimersByTimeAsync(2000);
  announce("How can we help you?");
  await vi.advanceTimersByTimeAsync(1000);
  expect(read()).toBe("How can we help you?");
  await vi.advanceTimersByTimeAsync(5000);
  expect(read()).toBe("");
  vi.useRealTimers();
});
