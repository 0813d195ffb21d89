import { afterEach, expect, it, vi } from "vitest";
import { shareText } from "./share";

afterEach(() => vi.unstubAllGlobals());

const texts = { title: "Invitation", share: "Share", copy: "Copy", close: "Close" };
const press = async (text: string) => {
  const find = () => [...document.querySelectorAll("button")].find(({ textContent }) => textContent === text);
  (await vi.waitUntil(find))?.click();
};

it("keeps a text open that the browser doesn't share, so that it can be copied", async () => {
  const share = vi.fn().mockRejectedValue(new Error("AbortError"));
  const writeText = vi.fn().mockResolvedValue(undefined);
  vi.stubGlobal("navigator", { share, clipboard: { writeText } });
  const sharing = shareText("Come in!", texts);
  await press("Share");
  await vi.waitUntil(() => share.mock.calls.length === 1);
  await press("Copy");
  expect(await sharing).toBe("copied");
  expect(writeText).toHaveBeenCalledWith("Come in!");
});

it("has only a copy where there is no sharing, and tells of a sheet that was only closed", async () => {
  vi.stubGlobal("navigator", { clipboard: {} });
  const sharing = shareText("Come in!", texts);
  expect([...document.querySelectorAll("button")].map(({ textContent }) => textContent)).toEqual([
    "Close",
    "Copy",
  ]);
  await press("Close");
  expect(await sharing).toBeUndefined();
});
