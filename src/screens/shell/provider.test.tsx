import { configureStore, createAction, createReducer } from "@reduxjs/toolkit";
import { act, render, screen } from "@testing-library/react";
import { useEffect } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { expect, it } from "vitest";
import { ScreenContext } from "@/navigation/screen-context";
import { Provider } from "./provider";

const add = createAction("test/ADD");
const count = createReducer(0, (builder) => void builder.addCase(add, (value) => value + 1));

const seen = { drawings: 0, readNow: () => -1 };

function Counter() {
  const { getState } = useStore<{ count: number }>();
  seen.readNow = () => getState().count;
  seen.drawings += 1;
  return <p>{useSelector((state: { count: number }) => state.count)}</p>;
}

it("leaves a covered screen alone, and draws it once with the latest state when it shows again", () => {
  const store = configureStore({ reducer: { count } });
  const counter = <Counter />;
  const show = (isVisible: boolean) => (
    <ScreenContext value={{ id: "counter", key: 1, isVisible }}>
      <Provider store={store}>{counter}</Provider>
    </ScreenContext>
  );
  const { rerender } = render(show(true));
  act(() => void store.dispatch(add()));
  expect(screen.getByText("1")).toBeTruthy();

  rerender(show(false));
  const before = seen.drawings;
  act(() => void store.dispatch(add()));
  act(() => void store.dispatch(add()));
  expect(seen.drawings).toBe(before);
  // What such a screen still has to finish must go by what holds now.
  expect(seen.readNow()).toBe(3);

  rerender(show(true));
  expect(screen.getByText("3")).toBeTruthy();
  expect(seen.drawings).toBe(before + 1);
});

function Opener() {
  const dispatch = useDispatch();
  useEffect(() => void dispatch(add()), [dispatch]);
  return <Counter />;
}

it("shows what the screen itself changes as it opens", () => {
  const store = configureStore({ reducer: { count } });
  render(
    <Provider store={store}>
      <Opener />
    </Provider>,
  );
  expect(screen.getByText("1")).toBeTruthy();
});
