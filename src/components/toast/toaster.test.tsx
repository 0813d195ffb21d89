import { configureStore } from "@reduxjs/toolkit";
import { act, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { requestToast } from "@/state/alerts/actions";
import { alerts } from "@/state/alerts/reducer";
import { Toaster } from "./toaster";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test("toasts show one after the other, also when they are equal", () => {
  const store = configureStore({ reducer: { alerts } });
  const saved = requestToast({ id: "saved", message: "Saved", isHappy: true });
  store.dispatch(saved);
  render(
    <Provider store={store}>
      <Toaster />
    </Provider>,
  );
  const shown = () => screen.queryByRole("alert")?.textContent;
  const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));

  act(() => void store.dispatch(saved));
  act(() => void store.dispatch(requestToast({ id: "failed", message: "Failed", isHappy: false })));
  const seen = [shown()];
  for (let waited = 0; waited < 20_000; waited += 100) {
    const before = screen.queryByRole("alert");
    pass(100);
    if (screen.queryByRole("alert") !== before) seen.push(shown());
  }
  expect(seen).toEqual(["Saved", "Saved", "Failed", undefined]);
  expect(store.getState().alerts.toasts).toEqual([]);
});
