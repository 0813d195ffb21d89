import { beforeEach, expect, it, vi } from "vitest";
import { keepAppOffline, loadCode, loadCodeAhead, watchForMissingCode } from "./installed-app";

const reload = vi.fn();

beforeEach(() => {
  vi.stubGlobal("fetch", async () => new Response());
  vi.spyOn(location, "reload").mockImplementation(reload);
  sessionStorage.clear();
  reload.mockClear();
  keepAppOffline();
  watchForMissingCode();
});

/** Code that can't be had so many times. Some browsers don't say which file it was. */
function codeAfter(failures: number): () => Promise<string> {
  let left = failures;
  return async () => {
    left -= 1;
    if (left < 0) return "code";
    const payload = new Error("Importing a module script failed.");
    window.dispatchEvent(Object.assign(new Event("vite:preloadError"), { payload }));
    throw payload;
  };
}

it("stays where the user is when a short break in the network spoils several requests", async () => {
  expect(await Promise.all([1, 1, 1].map((failures) => loadCode(codeAfter(failures))))).toEqual(
    Array(3).fill("code"),
  );
  expect(reload).not.toHaveBeenCalled();
});

it("starts anew once for code that a server which answers no longer has, if somebody waits for it", async () => {
  await loadCodeAhead(codeAfter(9));
  expect(reload).not.toHaveBeenCalled();
  for (const _ of [1, 2]) await expect(loadCode(codeAfter(9))).rejects.toThrow();
  expect(reload).toHaveBeenCalledOnce();
});
