/*
 * Renders the frame in a home screen and checks what its close button does and that it gets the
 * focus.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { FullScreenModalNative } from "./full-screen-modal";

const show = (close?: () => void) => renderInHome(<FullScreenModalNative close={close} />);
const button = () => screen.getByRole("button", { name: "Close" });

test("its button dismisses the modal, or does what its owner wants and nothing else", () => {
  const dismiss = vi.spyOn(corvelNavigate, "dismissModal").mockResolvedValue();
  const close = vi.fn();
  show(close);
  fireEvent.click(button());
  expect([close.mock.calls.length, dismiss.mock.calls.length]).toEqual([1, 0]);
  // Takes the first frame out of the page, so that the query finds one button. The count of close
  // stays at 1 from before.
  document.body.replaceChildren();
  show();
  fireEvent.click(button());
  expect([close.mock.calls.length, dismiss.mock.calls.length]).toEqual([1, 1]);
});

test("a screen reader lands on its button", () => {
  vi.useFakeTimers();
  show();
  // The focus is set by a timer of 0 ms, which has to run first.
  act(() => vi.runAllTimers());
  expect(document.activeElement).toBe(button());
  vi.useRealTimers();
});
