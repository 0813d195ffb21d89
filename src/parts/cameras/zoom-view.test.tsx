/*
 * Checks in a simulated DOM that a ZoomView which is removed while enlarged reports scale 1 as its
 * last one.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { ZoomView } from "./zoom-view";

it("tells that nothing is enlarged any more when the picture goes", async () => {
  const onScaleChanged = vi.fn();
  const { unmount } = render(
    <ZoomView label="Picture" onPress={() => {}} onScaleChanged={onScaleChanged}>
      <div />
    </ZoomView>,
  );
  fireEvent.keyDown(screen.getByRole("button"), { key: "+" });
  // The new scale may come later than the key press. Without this wait, the final 1 would prove
  // nothing.
  await vi.waitFor(() => expect(onScaleChanged.mock.lastCall?.[0]).toBeGreaterThan(1));
  unmount();
  expect(onScaleChanged).toHaveBeenLastCalledWith(1);
});
