/*
 * Opens the page for a display that is present, once without a meter and once with an electricity
 * meter. The status text has to show both times, but the radios only with a meter: four periods
 * and two units make six.
 */
import { screen } from "@testing-library/react";
import { expect, it } from "vitest";
import { renderOnScreen } from "@/components/test-home";
import { electricityMeter, energyDisplay } from "@/nodes/energy/energy-display";
import { reported } from "@/nodes/test-home";
import { openTestHome } from "@/state/nodes/test-store";
import { EnergyDisplay } from "./control-page";

it.each([
  ["no meter yet", [], 0],
  ["a meter", [electricityMeter], 6],
])("offers periods and units for a display with %s", async (_, meters, count) => {
  // Each node has its type as its id, which is why the page can be opened by the display's type.
  const nodes = [energyDisplay, ...meters].map(({ NODE_TYPE }) => ({
    id: NODE_TYPE,
    nodeType: NODE_TYPE,
    featureAttributes: reported({ "physical_device_v1.presence": "PRESENT" }),
  }));
  renderOnScreen(await openTestHome(nodes), <EnergyDisplay id={energyDisplay.NODE_TYPE} />);
  expect(screen.getByText("Smart meter offline")).toBeDefined();
  expect(screen.queryAllByRole("radio")).toHaveLength(count);
});
