import { act, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { legacy_createStore } from "redux";
import { expect, test, vi } from "vitest";
import type { Chart, JourneyContext } from "./chart";
import { useJourney } from "./use-journey";

const inner: Chart<object> = {
  id: "inner",
  initial: "DARK",
  context: {},
  states: { DARK: { on: { SWITCH: "LIGHT" } }, LIGHT: {} },
};
const outer: Chart<JourneyContext> = {
  id: "outer",
  initial: "ROOM",
  context: { dispatch: null },
  states: { ROOM: { invoke: { src: "LAMP" }, exit: "leave", on: { STAY: {} } } },
};

function Room({ leave, onStep }: { leave: () => void; onStep: () => void }) {
  const implementations = { actions: { leave }, services: { LAMP: { chart: inner } } };
  const { state } = useJourney(outer, { implementations, onStep });
  const { LAMP } = state.children;
  return (
    <button type="button" onClick={() => LAMP?.send("SWITCH")}>
      {LAMP?.state.value}
    </button>
  );
}

test("draws each step, a child's too, and leaves the journey with the component", () => {
  const leave = vi.fn();
  const onStep = vi.fn();
  const { unmount } = render(<Room leave={leave} onStep={onStep} />, {
    wrapper: ({ children }) => <Provider store={legacy_createStore(() => ({}))}>{children}</Provider>,
  });
  act(() => screen.getByText("DARK").click());
  screen.getByText("LIGHT");
  expect(onStep).toHaveBeenCalledOnce();
  unmount();
  expect(leave).toHaveBeenCalledOnce();
});
