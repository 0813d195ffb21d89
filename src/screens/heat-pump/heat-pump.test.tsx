import { act, fireEvent, screen } from "@testing-library/react";
import { DateTime } from "luxon";
import { beforeEach, expect, it, onTestFinished } from "vitest";
import { connectSession, session } from "@/api/session-access";
import { renderOnScreen } from "@/components/test-home";
import { testHome } from "@/nodes/test-home";
import { moveClock, resetClock } from "@/phone/clock";
import { heatPumpSagas } from "@/state/heat-pump/workflows";
import { dateTimeInterval } from "@/state/hub/actions";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { getProductItems } from "@/state/products/selectors";
import { startWatcherLists } from "@/state/workflow-runner";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { HeatPumpControl } from "./heat-pump-control";
import { HeatPumpSettings } from "./heat-pump-settings";

const at = (text: string) => DateTime.fromISO(text, { zone: "Europe/London" });

const NOW = at("2024-03-04T10:30").toMillis();

/** One value in each hour, day or month that a request asks for. */
function measure(request: string) {
  const { searchParams } = new URL(request.replace("GET ", ""));
  const [from, to] = ["from", "to"].map((name) => Number(searchParams.get(name))) as [number, number];
  const isMonthly = searchParams.get("unit") === "month";
  const step = isMonthly ? { month: 1 } : { hours: Number(searchParams.get("rate") ?? 1) };
  const starts: number[] = [];
  for (let start = at("2022-01-01"); start.toSeconds() < Math.min(to, NOW / 1000); start = start.plus(step)) {
    if (start.toSeconds() >= from) starts.push(start.toSeconds());
  }
  const series = (value: number) => Object.fromEntries(starts.map((start) => [start, value]));
  return Response.json({ energy_used: series(1), energy_produced: series(3), room_temperature: series(20) });
}

let store: TestStore;
beforeEach(async () => {
  moveClock(NOW);
  onTestFinished(resetClock);
  const nodes = new SimulatedHome().graph.all("elm-road").filter(({ id }) => id === "heat-pump");
  for (const node of nodes) node.createdOn = at("2024-02-26T09:00").toMillis();
  store = await openTestHome(nodes);
  store.dispatch(dateTimeInterval(NOW));
  connectSession({ ...session(), getConfig: () => "https://service.example/" });
  void store.runWorkflow(startWatcherLists, [heatPumpSagas]);
  store.platform.answer.mockImplementation(async (request) => measure(request));
});

const press = (name: string) => act(async () => void fireEvent.click(screen.getByRole("button", { name })));
const choose = (name: string) => act(async () => void fireEvent.click(screen.getByRole("radio", { name })));
const canPress = (name: string) => screen.queryByRole("button", { name }) !== null;

it("keeps to the days since the heat pump came, and to one day in all views", async () => {
  renderOnScreen(store, <HeatPumpControl id="heat-pump" />);
  await screen.findByText("Today");
  await screen.findByText("Total energy used");
  expect(canPress("Next period")).toBe(false);
  await press("Previous period");
  await screen.findByText("Yesterday");
  await choose("Week");
  await screen.findByText("Mon 26 Feb - Sun 3 Mar");
  expect(canPress("Previous period")).toBe(false);
  await choose("Year");
  await screen.findByText("Apr '23 - Mar '24");
  await press("Previous period");
  await screen.findByText("Apr '22 - Mar '23");
  await press("Next period");
  await screen.findByText("Apr '23 - Mar '24");
  expect(canPress("Next period")).toBe(false);
  await choose("Day");
  await screen.findByText("Yesterday");
});

it("claims nothing about what couldn't be read, and reads it again", async () => {
  store.platform.answer.mockImplementation(async () => Response.json({}, { status: 500 }));
  renderOnScreen(store, <HeatPumpControl id="heat-pump" />);
  await screen.findByText(/^We couldn’t read everything/);
  expect(screen.queryByText(/^Once we have collected enough data/)).toBeNull();
  store.platform.answer.mockImplementation(async (request) => measure(request));
  await press("Try again");
  await screen.findByText("Total energy used");
  expect(screen.queryByText(/^We couldn’t read everything/)).toBeNull();
});

it("welcomes a heat pump of which nothing is known yet", async () => {
  store.platform.answer.mockImplementation(async () => Response.json({}, { status: 404 }));
  renderOnScreen(store, <HeatPumpControl id="heat-pump" />);
  await screen.findByText(/^Welcome to the Corvel/);
  expect(canPress("Discover Corvel")).toBe(true);
});

it("says so when somebody else has removed the heat pump", async () => {
  renderOnScreen(store, <HeatPumpControl id="heat-pump" />);
  await screen.findByText("Total energy used");
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes: testHome() }));
  act(() => void store.dispatch(refreshNodes66()));
  await screen.findByText("This device is no longer in your home.");
});

it("reads out the hours by keys", async () => {
  renderOnScreen(store, <HeatPumpControl id="heat-pump" />);
  const hours = await screen.findByRole("slider", { name: "Energy by the hour" });
  const read = () => hours.getAttribute("aria-valuetext");
  expect(read()).toMatch(/^10:00, Efficiency: 3x, Used: 1kWh, Produced: 3kWh, Outdoor temp: None$/);
  fireEvent.keyDown(hours, { key: "End" });
  expect(read()).toMatch(/^23:00, Efficiency: None, Used: None/);
  fireEvent.keyDown(hours, { key: "ArrowRight" });
  expect(read()).toMatch(/^23:00/);
  fireEvent.keyDown(hours, { key: "Home" });
  expect(read()).toMatch(/^00:00, Efficiency: 3x/);
});

it("goes on telling of a heat pump until its removal is over", async () => {
  store.platform.writeNode.mockReturnValue(new Promise(() => {}));
  renderOnScreen(store, <HeatPumpSettings deviceId="heat-pump" />);
  await press("Remove device");
  await press("Remove");
  expect(getProductItems(store.getState())).toEqual([]);
  for (const text of ["Heat pump", "1"]) screen.getByText(text);
});
