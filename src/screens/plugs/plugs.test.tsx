import { act, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import * as links from "@/phone/open-link";
import { getAlertItems } from "@/state/alerts/selectors";
import { loadConfig } from "@/state/config/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { powerConsumptionSagas } from "@/state/power-consumption/workflows";
import { startWatcherLists } from "@/state/workflow-runner";
import { formatMessage } from "@/texts/format-message";
import { toReport } from "../../../simulator/attributes";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { ActivePlug } from "./active-plug";
import { describeCost } from "./cost";

const PLUG = "lamp-plug";
/** A plug that reports its power, and since when its appliance runs. */
const RUNNING = {
  "on_off_device_v1.mode": "ON",
  "in_use_v1.inUse": true,
  "energy_usage_measurement_device_v1.powerConsumption": 40,
};

let store: TestStore;

async function open(values: Record<string, unknown> = RUNNING, price: object = { average: 30 }, id = PLUG) {
  const { graph } = new SimulatedHome();
  graph.report(id, toReport(values));
  store = await openTestHome(graph.all("elm-road"));
  store.platform.answer.mockImplementation(async (request) =>
    Response.json(request.includes("power-consumption") ? price : {}),
  );
  void store.runWorkflow(startWatcherLists, [powerConsumptionSagas]);
  render(
    <Provider store={store}>
      <ActivePlug id={id} />
    </Provider>,
  );
}
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole("button", { name }));
const mode = () => screen.getByRole("button", { name: /selected/ }).textContent;
const written = () => store.platform.writeNode.mock.calls.map(([id]) => id);

it("switches the plug, and shows it as it was when that is refused", async () => {
  await open();
  store.platform.writeNode.mockResolvedValue(Response.json({}, { status: 403 }));
  press("Plug On");
  expect(await screen.findByRole("button", { name: "Plug Off" })).toBeTruthy();
  expect(await screen.findByRole("button", { name: "Plug On" })).toBeTruthy();
  expect(written()).toEqual([PLUG]);
  expect(getAlertItems(store.getState())).toHaveLength(1);
});

it("lets the plug follow its week or the user, and shows a refused choice as it was", async () => {
  await open();
  expect(mode()).toBe("Schedule");
  expect(screen.getByRole("img", { name: /^Next: On at 06:30( \(\+1\))?$/ })).toBeTruthy();
  store.platform.writeNode.mockResolvedValue(Response.json({}, { status: 403 }));
  press(/^Manual\./);
  await vi.waitFor(() => expect(mode()).toBe("Manual"));
  await vi.waitFor(() => expect(mode()).toBe("Schedule"));
  expect(written()).toEqual([`${PLUG}-scheduler`]);
});

it("shows a plug without a scheduler as it was when the home won't create one", async () => {
  await open({}, {}, "garage-plug");
  store.platform.answer.mockResolvedValue(Response.json({}, { status: 403 }));
  press(/^Schedule\./);
  await vi.waitFor(() => expect(mode()).toBe("Schedule"));
  await vi.waitFor(() => expect(mode()).toBe("Manual"));
  expect(getAlertItems(store.getState())).toHaveLength(1);
});

it("tells what the appliance draws, since when and what that costs", async () => {
  await open();
  expect(screen.getByText("40 W")).toBeTruthy();
  fireEvent.click(await screen.findByRole("button", { name: "EST. COST. 1.2p /h" }));
  expect(await screen.findByText(/average electricity tariff of 30p/)).toBeTruthy();
  press("OK");
  await vi.waitFor(() => expect(screen.queryByText(/average electricity/)).toBeNull());
});

it("shows no cost without a price, and no use while the plug is off", async () => {
  await open(RUNNING, { average: "free" });
  expect(screen.getByText("40 W")).toBeTruthy();
  expect(screen.queryByText("EST. COST")).toBeNull();
  press("Plug On");
  await vi.waitFor(() => expect(screen.queryByText("Power usage")).toBeNull());
});

it("asks what people think of it where there is a page for that", async () => {
  const openLink = vi.spyOn(links, "openLink").mockReturnValue(true);
  await open();
  expect(screen.queryByText("BETA")).toBeNull();
  act(() => void store.dispatch(loadConfig({ config: { betaFeedbackUrl: "https://corvel.example/beta" } })));
  press(/^Beta/);
  expect(openLink).toHaveBeenCalledExactlyOnceWith("https://corvel.example/beta");
});

it("helps with a plug that can't be reached", async () => {
  await open({ "physical_device_v1.presence": "ABSENT" });
  expect(screen.getByText(/^Check the plug has power/)).toBeTruthy();
});

it.each([
  [40, 30, "1.2p /h"],
  [0, 30, "0.0p /h"],
  [3331, 30, "99.9p /h"],
  [3333, 30, "£1.00 /h"],
  [9200, 34.2, "£3.15 /h"],
])("prices %i watts at %f pence as %s", (watts, average, text) => {
  expect(formatMessage(describeCost(watts, average))).toBe(text);
});
