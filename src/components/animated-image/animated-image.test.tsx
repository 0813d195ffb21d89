import { act, render } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import * as pictureView from "@/components/cached-image/picture-view";
import { AnimatedImage } from "./animated-image";

afterEach(() => vi.useRealTimers());

test("each picture stays its time, however often the owner draws", () => {
  vi.useFakeTimers();
  vi.spyOn(pictureView, "PictureView").mockImplementation(({ source }) => <>{source}</>);
  const draw = (...images: string[]) => <AnimatedImage images={images} />;
  const { container, rerender } = render(draw("a", "b", "c"));
  const shown: (string | null)[] = [];
  for (let step = 0; step < 5; step += 1) {
    shown.push(container.textContent);
    for (let part = 0; part < 3; part += 1) {
      act(() => vi.advanceTimersByTime(500));
      rerender(draw("a", "b", "c"));
    }
  }
  expect(shown).toEqual(["a", "b", "c", "a", "b"]);

  expect(container.textContent).toBe("c");
  rerender(draw("a", "b"));
  act(() => vi.advanceTimersByTime(1500));
  expect(container.textContent).toBe("a");
});
