/*
 * Checks which address the shop page asks for, which messages it obeys, and what it does with a
 * screen reader or when nothing comes. Each test renders it through one helper, with a link
 * request that answers at once and a spied way back.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, onTestFinished, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { appState } from "@/phone/app-state";
import { phoneProfile } from "@/phone/profile";
import * as config from "@/state/config/selectors";
import { WebshopWebview } from "./web-shop-page";

const SITE = "https://shop.example";
const ADDRESS = `${SITE}/ie/my/orders-and-returns?source=app`;

function show() {
  const openWebSSO = vi.fn();
  const getSSOLink = vi.fn((address: string, callback: (link: string) => void) => callback(address));
  const close = vi.spyOn(corvelNavigate, "pop").mockResolvedValue();
  // Spying again on the same method can give the earlier spy, so calls from another test are
  // cleared.
  close.mockClear();
  vi.spyOn(config, "getConfig").mockReturnValue(SITE);
  renderInHome(<WebshopWebview webshopUri="/ie/my/orders-and-returns" {...{ openWebSSO, getSSOLink }} />);
  return { openWebSSO, getSSOLink, close };
}

/**
 * Looks for the loading sign, not the cover itself: after a failed wait the cover stays, but this
 * is false.
 */
const isCovered = () => screen.queryByRole("status") !== null;

test("a page shows once it is ready and closes itself, and nobody else can do either", () => {
  const { getSSOLink, close } = show();
  expect(getSSOLink).toHaveBeenCalledExactlyOnceWith(ADDRESS, expect.any(Function));
  const frame = screen.getByTitle<HTMLIFrameElement>("Your web account");
  const pageWindow = {};
  // Gives the frame a window that the test can name as a message's source.
  Object.defineProperty(frame, "contentWindow", { value: pageWindow });
  const send = (data: unknown, origin = SITE, source: object = pageWindow) =>
    act(() => void window.dispatchEvent(new MessageEvent("message", { data, origin, source } as never)));

  // None of these four may uncover the page: a foreign origin, another window, a different case,
  // and data that isn't text.
  send("webviewReady", "https://elsewhere.example");
  send("webviewReady", SITE, window);
  send("WebviewReady");
  send({ type: "webviewReady" });
  expect(isCovered()).toBe(true);
  // What follows the # is cut off, so this counts as webviewReady.
  send("webviewReady#now");
  expect(isCovered()).toBe(false);
  send("backButton", "https://elsewhere.example");
  expect(close).not.toHaveBeenCalled();
  send("backButton#menu");
  expect(close).toHaveBeenCalledTimes(1);
});

test("with a screen reader the page opens in the browser, and the way back leads past the empty screen", () => {
  const before = phoneProfile.get();
  phoneProfile.set({ ...before, isScreenReaderOn: true });
  onTestFinished(() => phoneProfile.set(before));
  const { openWebSSO, getSSOLink, close } = show();
  expect(openWebSSO).toHaveBeenCalledExactlyOnceWith(ADDRESS);
  expect(getSSOLink).not.toHaveBeenCalled();
  // Leaving the app must not close the screen; only the return does.
  act(() => appState.set("background"));
  expect(close).not.toHaveBeenCalled();
  act(() => appState.set("active"));
  expect(close).toHaveBeenCalledTimes(1);
});

test("a page that doesn't come can be asked for again", () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const { getSSOLink } = show();
  act(() => void vi.advanceTimersByTime(20_000));
  expect(isCovered()).toBe(false);
  fireEvent.click(screen.getByRole("button", { name: "Try again" }));
  // The first wait marked attempt 1 as failed. Trying again makes it attempt 2, so the loading
  // sign is back and a second link is requested.
  expect([isCovered(), getSSOLink.mock.calls.length]).toEqual([true, 2]);
});
