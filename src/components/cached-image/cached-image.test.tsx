/*
 * Checks which address the picture is asked from and what is remembered of it. The picture view is
 * replaced by a mock that keeps its latest props, so that a test can read the source and then play
 * the loader by calling onLoad or onError. The address cache is shared by the tests and reset
 * before each.
 */
import { act, render, screen } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { ImageUrlCache } from "@/storage/image-url-cache";
import { CachedImage } from "./cached-image";
import * as pictureView from "./picture-view";

let shown: pictureView.PictureViewProps | undefined;

beforeEach(async () => {
  shown = undefined;
  // The browser's loader, which a test answers for.
  vi.spyOn(pictureView, "PictureView").mockImplementation((props) => {
    shown = props;
    return <img alt="Ada" />;
  });
  await ImageUrlCache.reset();
});

const source = (uri: string) => ({ uri, headers: { etag: "E", cache: "web" } });

test("a version keeps the address that it first loaded from until that fails", async () => {
  await ImageUrlCache.load();
  const { rerender } = render(<CachedImage uri="U1" etag="E" />);
  expect(shown?.source).toEqual(source("U1"));
  // Loading stores U1 under E, which is why the next render keeps U1 although it is given U2.
  act(() => shown?.onLoad?.());

  rerender(<CachedImage uri="U2" etag="E" />);
  expect(shown?.source).toEqual(source("U1"));
  // The failure drops U1 from the cache and redraws, so that U2 gets its turn.
  act(() => shown?.onError?.());
  expect(shown?.source).toEqual(source("U2"));
  act(() => shown?.onLoad?.());
  expect(ImageUrlCache.get("E")).toBe("U2");
});

test.each([
  ["an address without a version", { uri: "U1" }, { uri: "U1" }],
  ["a version without an address", { etag: "E", fallback: "F", source: "S" }, "F"],
  ["a fixed picture", { source: "S" }, "S"],
])("%s is shown, and nothing is remembered", async (_, props, expected) => {
  await ImageUrlCache.load();
  render(<CachedImage {...props} />);
  expect(shown?.source).toEqual(expected);
  act(() => shown?.onLoad?.());
  expect(ImageUrlCache.get("E")).toBeUndefined();
});

test("the picture waits for the remembered addresses", async () => {
  vi.useFakeTimers();
  render(<CachedImage uri="U1" etag="E" />);
  await act(() => vi.advanceTimersByTimeAsync(3000));
  expect(screen.queryByAltText("Ada")).toBeNull();
  await ImageUrlCache.load();
  // The component looks once every 1000 ms, so 1500 ms hold at least one look after the load.
  await act(() => vi.advanceTimersByTimeAsync(1500));
  expect(screen.getByAltText("Ada")).toBeTruthy();
  vi.useRealTimers();
});
