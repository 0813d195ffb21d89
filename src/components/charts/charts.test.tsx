import { render } from "@testing-library/react";
import { curveLinear } from "d3-shape";
import type { ReactNode } from "react";
import { expect, test } from "vitest";
import { XAxis } from "./axes";
import { BarChart, StaggeredSingleBar } from "./bars";
import { LineChart } from "./line-chart";
import { LinearGradient } from "./linear-gradient";
import { EfficiencyAxis, getMaxMinTemperatures } from "./side-columns";

const draw = (layer: ReactNode) => render(<svg aria-hidden>{layer}</svg>).container;
const all = (drawing: Element, shape: string, ...attributes: string[]) =>
  [...drawing.querySelectorAll(shape)].map((found) =>
    attributes.map((name) => found.getAttribute(name)).join(" "),
  );

const same = (value: number) => value;

test.each([
  ["crowded", 40, 5, "0 2 4"],
  ["crowded, with an odd first one at zero", 40, 0, "0 1 2 4"],
  ["with room", 60, 5, "0 1 2 3 4"],
])("labels that are %s", (_, distance, first, shown) => {
  const ticks = [0, 1, 2, 3, 4].map((place) => ({ value: first + place * distance, label: `${place}` }));
  const drawing = draw(<XAxis ticks={ticks} xScale={same} y={0} />);
  expect([...drawing.querySelectorAll("text")].map((text) => text.textContent).join(" ")).toBe(shown);
});

test("empty periods have a pale label, no bar, and no part in the mean", () => {
  const data = [10, 0, Number.NaN, 20].map((value, y) => ({ x: { value, label: `${value}` }, y }));
  const chart = <BarChart data={data} xScale={(x) => 100 + x} yScale={same} height={50} withAvg />;
  const drawing = draw(chart);
  expect(all(drawing, "line", "x1", "x2", "y2")).toEqual(["115 115 50", "100 110 0", "100 120 3"]);
  expect(all(drawing, "text", "x", "fill-opacity")).toEqual(["125.5 1", "92.5 0.4", "92.5 0.4", "135.5 1"]);
});

test.each([
  [2, 5, 1],
  [0, 5, 0],
  [2, Number.NaN, 0],
])("a bar from %d to %d", (from, to, bars) => {
  const data = { x1: { value: from, label: "" }, x2: { value: to, label: "" }, y: 0 };
  const drawing = draw(<StaggeredSingleBar data={data} xScale={same} />);
  expect(drawing.querySelectorAll("g")).toHaveLength(bars);
});

test("a line breaks at a gap, and a dotted one runs straight over it", () => {
  const line = (...values: (number | undefined)[]) => (
    <LineChart
      data={values.map((x, y) => ({ x, y: 10 * y }))}
      x={0}
      y={0}
      xScale={same}
      yScale={(value) => 2 * value}
      width={100}
      height={100}
      curveType={curveLinear}
    />
  );
  expect(all(draw(line(5, Number.NaN, 7, 8)), "path", "d", "stroke-dasharray")).toEqual([
    "M0,10L20,14L30,16 1.5",
    "M0,10ZM20,14L30,16 ",
  ]);
  const one = draw(line(5));
  expect([all(one, "circle", "cx", "cy"), all(one, "path", "d")]).toEqual([["0 10"], []]);
});

test("a gradient has its colours by value, at the places of the ticks", () => {
  const ticks = [0, 5, 10, 20].map((value) => ({ value }));
  const colours = [
    { value: 0, colour: "#000000" },
    { value: 20, colour: "#c8c8c8" },
  ];
  expect(
    all(draw(<LinearGradient id="g" ticks={ticks} colourMap={colours} />), "stop", "offset", "stop-color"),
  ).toEqual(["0 rgb(0, 0, 0)", "0.25 rgb(50, 50, 50)", "0.5 rgb(100, 100, 100)", "0.75 rgb(200, 200, 200)"]);
});

const NOON = Date.UTC(2026, 0, 5, 12);
const at = (hour: number) => String((NOON + (hour - 12) * 3_600_000) / 1000);

test.each([
  ["the first of the day", { [at(20)]: { min: 9, max: 9 }, [at(1)]: { min: 3.5, max: 9.49 } }, "UTC", [4, 9]],
  ["halves rounded up", { [at(1)]: { min: -2.5, max: 2.5 } }, "UTC", [-2, 3]],
  ["another day", { [at(25)]: { min: 1, max: 2 } }, "UTC", null],
  ["the same day of another zone", { [at(25)]: { min: 1, max: 2 } }, "America/New_York", [1, 2]],
])("temperatures: %s", (_, temperatures, zone, expected) => {
  const found = getMaxMinTemperatures(NOON, temperatures, zone);
  expect(found && [found.min, found.max]).toEqual(expected);
});

test("the efficiency of each row, and none without energy used", () => {
  const data = [
    { timestamp: 1, energyProduced: 7, energyUsed: 2 },
    { timestamp: 2, energyProduced: 7, energyUsed: 0 },
    { timestamp: 3, energyProduced: 7 },
    { timestamp: 4, energyUsed: 3 },
  ];
  const drawing = draw(<EfficiencyAxis data={data} yScale={same} x={0} />);
  expect([...drawing.querySelectorAll("tspan")].map((text) => text.textContent)).toEqual([
    "3.5x",
    "0x",
    "0x",
    "0x",
  ]);
});
