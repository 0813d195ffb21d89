import { act, fireEvent, render, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { setTargetCharge, setTargetChargeFinished } from "@/state/mixergy/actions";
import { Tank } from "./tank";
import { getWarmWaterPoints, getWaterPath } from "./water";
import { WaterGraph } from "./water-graph";

it("draws a wave that begins and ends at its level", () => {
  const path = getWaterPath(getWarmWaterPoints(144).solid);
  expect(path).toMatch(/^M94,216L88\.3\d*,217\.1\d*C/);
  expect(path).toMatch(/L0,216L0,360L94,360Z$/);
});

it.each([
  ["as much as there is", 144, 2, "253.7"],
  ["more", 324, 4, "141.0"],
])("shows what is being heated when the target is %s", (_, boostWaterHeight, waves, start) => {
  const { container } = render(<WaterGraph warmWaterHeight={144} boostWaterHeight={boostWaterHeight} />);
  expect(container.querySelectorAll("path")).toHaveLength(waves);
  const [, warm, boost] = [...container.querySelectorAll("linearGradient")].map((one) =>
    one.getAttribute("y1"),
  );
  expect(boostWaterHeight > 144 ? boost : warm).toMatch(new RegExp(`^${start}`));
});

const thumb = () => screen.getByRole("slider", { name: "Hot water to heat" });
const level = () => thumb().getAttribute("aria-valuetext");

/** Drags the thumb up by so many per cent. */
function drag(percent: number) {
  const element = thumb();
  element.setPointerCapture = () => {};
  fireEvent.pointerDown(element, { button: 0, clientY: 300 });
  fireEvent.pointerMove(element, { clientY: 300 - percent * 3.6 });
  return () => fireEvent.pointerUp(element);
}

function show({ warm = 35, target = 60 } = {}) {
  let end = () => {};
  const choose = vi.fn(
    () =>
      new Promise<void>((resolve) => {
        end = resolve;
      }),
  );
  const store = renderInHome(
    <Tank warmWaterLevel={warm} boostWaterLevel={target} onChangeBoost={choose} />,
    [],
  );
  return { store, choose, end: () => act(async () => end()) };
}

it("hands over the level at which the thumb is let go, and goes back if the tank doesn't take it", async () => {
  const { choose, end } = show();
  const release = drag(25);
  expect([level(), screen.queryByText("85%")]).toEqual(["85%", expect.anything()]);
  expect(choose).not.toHaveBeenCalled();
  release();
  expect([choose.mock.calls, level(), screen.queryByText("85%")]).toEqual([[[85]], "85%", null]);
  await end();
  expect(level()).toBe("60%");
});

it.each([
  ["stops at the hot water that there is", { target: 60 }, -50, [[35]]],
  ["stands at it when the target is lower, and sends nothing by itself", { target: 20 }, 0, []],
  ["doesn't send where it began", { target: 60 }, 0, []],
])("%s", (_, levels, percent, calls) => {
  const { choose } = show(levels);
  expect(level()).toBe(levels.target < 35 ? "35%" : "60%");
  drag(percent)();
  expect(choose.mock.calls).toEqual(calls);
});

it("says why somebody can't heat more, and lets them read on", () => {
  const reason = { id: "closed", defaultMessage: "You can only look." };
  const onChangeBoost = vi.fn();
  const store = renderInHome(
    <Tank warmWaterLevel={35} boostWaterLevel={60} closedReason={reason} onChangeBoost={onChangeBoost} />,
    [],
  );
  expect([thumb().closest("[inert]"), screen.getByText("50%").closest("[inert]")]).toEqual([
    expect.anything(),
    null,
  ]);
  fireEvent.click(screen.getByRole("button", { name: "Hot water to heat" }));
  expect(getAlertItems(store.getState())).toMatchObject([{ text: reason }]);
});

it("takes nothing while a tank of the home gets a new target", () => {
  const { store, choose } = show();
  act(() => void store.dispatch(setTargetCharge({ id: "other", targetCharge: 70 })));
  drag(25)();
  fireEvent.keyDown(thumb(), { key: "ArrowUp" });
  expect([choose.mock.calls, level(), thumb().getAttribute("aria-disabled")]).toEqual([[], "60%", "true"]);
  act(() => void store.dispatch(setTargetChargeFinished()));
  drag(25)();
  expect(choose).toHaveBeenCalledTimes(1);
});

it("sends a run of keys once", () => {
  vi.useFakeTimers();
  const { choose } = show();
  for (const key of ["ArrowUp", "ArrowUp", "PageUp", "ArrowDown"]) fireEvent.keyDown(thumb(), { key });
  expect([level(), choose.mock.calls]).toEqual(["71%", []]);
  act(() => vi.advanceTimersByTime(600));
  expect(choose.mock.calls).toEqual([[71]]);
  vi.useRealTimers();
});
