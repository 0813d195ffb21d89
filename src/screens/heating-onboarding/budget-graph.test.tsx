/*
 * Renders the graph for the twelve months of 2025 and reads its texts and bars back from the SVG.
 * The clock stands at mid-January during a test, so January is the month that is chosen at first.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it } from "vitest";
import { moveClock, resetClock } from "@/phone/clock";
import { loadConfig } from "@/state/config/actions";
import { openTestHome } from "@/state/nodes/test-store";
import { BudgetGraph } from "./budget-graph";

beforeEach(() => moveClock(new Date(2025, 0, 15).getTime(), 0));
afterEach(resetClock);

/** A year whose last months have no budget. */
async function draw(...pence: number[]) {
  const store = await openTestHome();
  store.dispatch(loadConfig({ config: { currencySymbol: "£" } }));
  const months = Array.from({ length: 12 }, (_, place) => `2025-${String(place + 1).padStart(2, "0")}`);
  const { container } = render(
    <Provider store={store}>
      <BudgetGraph
        forecast={months.map((month, place) => [month, { budgetPence: pence[place] }])}
        width={348}
        height={200}
      />
    </Provider>,
  );
  const texts = () => [...container.querySelectorAll("text")].map(({ textContent }) => textContent);
  // The round ends tell bars from the grid lines and from the line of the tooltip, which have
  // none.
  const bars = () => container.querySelectorAll("line[stroke-linecap=round]").length;
  return { texts, bars };
}

it("draws a bar for each budget, and tells the one that is pressed", async () => {
  const { texts, bars } = await draw(0, 5000, 12_345);
  // The highest budget, £123.45, is rounded up to £130 for the top of the scale, and £65 is half
  // of that.
  expect(texts().slice(0, 3)).toEqual(["£0", "£65", "£130"]);
  expect(bars()).toBe(2);
  expect(texts()).toContain("Up to £0");
  fireEvent.click(screen.getByRole("button", { name: "March: £123.45" }));
  // The tooltip comes after the scale and the letters, so its two texts are the last.
  expect(texts().slice(-2)).toEqual(["March", "Up to £123.45"]);
});

it("stays in one piece without any budget", async () => {
  const { texts, bars } = await draw();
  expect([texts().slice(0, 3), bars()]).toEqual([["£0", "£0", "£0"], 0]);
});
