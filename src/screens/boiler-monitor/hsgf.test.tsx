/*
 * Tests the boiler monitor page and the fault page against a simulated home, with a real store and
 * a scripted service. open prepares the home, the answers and the fault workflow, and show renders
 * a page on top of that. Most tests then change the answers or the settings and wait for the
 * screen to follow. Navigation is replaced by spies, so leading somewhere is checked by the call
 * and not by a new page.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { beforeEach, expect, it, vi } from "vitest";
import { connectSession, session } from "@/api/session-access";
import { renderOnScreen } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { appState } from "@/phone/app-state";
import { now } from "@/phone/clock";
import { dismissAllAlerts } from "@/state/alerts/actions";
import { getAlertItems } from "@/state/alerts/selectors";
import { receiveAppSettings, setAppSettings } from "@/state/app-settings/actions";
import * as keys from "@/state/app-settings/keys";
import { buildSystemCheckKey } from "@/state/boiler-monitor/selectors";
import { boilerFaultSagas } from "@/state/boiler-monitor/workflows";
import { loadConfig } from "@/state/config/actions";
import { openTestHome } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { FaultSummary } from "./fault-summary";
import { HSGF } from "./hsgf";

const ID = "full-boiler-monitor";

/**
 * A fault in the shape the service sends, unlike summaryOf below. The day goes behind a fixed
 * zero, so it must be a single digit: 3 gives 3 July 2024.
 */
const fault = (id: string, name: string, state: string, treatment: string, day: number) => ({
  id,
  name,
  description: `About ${name}`,
  created: `2024-07-0${day}T10:00:00Z`,
  state: { state },
  errorDetails: { treatment },
  troubleshootingJourney: "/journey",
});

/**
 * Passing undefined for the faults makes the service answer with status 500, while an empty list
 * is a successful answer without faults. The values overwrite attributes of the monitor.
 */
async function open(faults: object[] | undefined, values: Record<string, unknown> = {}) {
  const home = new SimulatedHome();
  const monitor = home.graph.get(ID);
  // Done before the store is opened, so the page starts with the changed attributes.
  if (monitor) home.change(monitor, values);
  const store = await openTestHome(home.graph.all("harbour-view"));
  connectSession({ ...session(), getConfig: () => "https://service.example/" });
  // Builds a new Response for each request, because a body can be read only once and the faults
  // may be fetched repeatedly.
  store.platform.answer.mockImplementation(async () =>
    faults ? Response.json(faults) : Response.json({}, { status: 500 }),
  );
  // Not awaited, since the watchers keep running beside the test. The answer is already in place,
  // so their first request gets it.
  void store.runWorkflow(startWatcherLists, [boilerFaultSagas]);
  return store;
}

const show = (store: Awaited<ReturnType<typeof open>>, page = <HSGF id={ID} />) =>
  renderOnScreen(store, page);

let push: ReturnType<typeof vi.spyOn>;
let showModal: ReturnType<typeof vi.spyOn>;
beforeEach(() => {
  // The resolved value stands in for finished navigation, so code that handles the promise goes on
  // as usual.
  push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  showModal = vi.spyOn(corvelNavigate, "showModal").mockResolvedValue();
});

// In the second case the newest fault, of day 4, is closed. Of the open ones, day 3 beats day 1,
// so the pressure fault is named and not the pump. In the third case the faults can't be read, so
// the monitor's own failure status decides.
it.each([
  ["no fault left", [fault("1", "old", "closed", "engineer", 1)], {}, "All okay"],
  [
    "the newest open one",
    [
      fault("1", "pump", "open", "engineer", 1),
      fault("2", "pressure", "booked", "possible", 3),
      fault("3", "fan", "closed", "engineer", 4),
    ],
    {},
    "Pressure issue detected",
  ],
  [
    "what the monitor itself reports",
    undefined,
    { "failure_alert_v1.failureStatus": "FAILURE" },
    "Needs attention",
  ],
  ["an offline monitor", [], { "physical_device_v1.presence": "ABSENT" }, / Offline$/],
])("shows how the boiler is: %s", async (_, faults, values, text) => {
  show(await open(faults, values));
  // Looks for all matches, because the same text may stand in more than one place on the page.
  expect((await screen.findAllByText(text)).length).toBeGreaterThan(0);
});

it("shows the check while that lasts, and leads to the fault", async () => {
  const store = await open([fault("1", "pressure", "systemscheck", "possible", 1)]);
  // A time one minute ahead keeps the check running for the whole test. If it had passed, the
  // fault would be shown as a warning with its name instead.
  store.dispatch(setAppSettings({ [buildSystemCheckKey(ID)]: now() + 60_000 }));
  show(store);
  fireEvent.click(await screen.findByRole("button", { name: /Checking your boiler/ }));
  // The name and the journey differ from what the service sent: the name has gained a capital, and
  // the journey its "troubleshooting" prefix. The page hands on the fault as the store keeps it.
  const alert = expect.objectContaining({
    name: "Pressure",
    troubleshootingJourney: "troubleshooting/journey",
  });
  expect(push).toHaveBeenCalledWith(screenIds.heatSageFaultSummary, { alert, id: ID });
});

// The newest fault is the fan of day 2, and its state is open. The running check belongs to the
// older pressure fault and must not take over the status.
it("shows a new fault also while it checks what was done about an older one", async () => {
  const faults = [
    fault("1", "pressure", "systemscheck", "possible", 1),
    fault("2", "fan", "open", "engineer", 2),
  ];
  const store = await open(faults);
  store.dispatch(setAppSettings({ [buildSystemCheckKey(ID)]: now() + 60_000 }));
  show(store);
  expect(await screen.findByRole("button", { name: /Fan issue detected/ })).toBeTruthy();
});

it("reads everything anew when the user comes back to the app", async () => {
  const store = await open([]);
  show(store);
  await screen.findAllByText("All okay");
  // The first answer, without faults, has been shown by now. The fan can therefore appear only if
  // returning to the app causes another request.
  store.platform.answer.mockImplementation(async () =>
    Response.json([fault("1", "fan", "open", "engineer", 2)]),
  );
  act(() => {
    appState.set("background");
    appState.set("active");
  });
  expect(await screen.findByRole("button", { name: /Fan issue detected/ })).toBeTruthy();
});

it("reads the faults again by itself after a failure, and tells of that once", async () => {
  const store = await open(undefined);
  // Installed before the page is rendered, so timers that the page starts are under control. The
  // fake clock still moves along with real time, which the waiting helpers rely on.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  show(store);
  const alerts = () => getAlertItems(store.getState());
  await vi.waitFor(() => expect(alerts()).toHaveLength(1));
  // Clears the first alert, so that the empty list at the end proves that no second one followed.
  store.dispatch(dismissAllAlerts());
  // The service still fails during these 5 seconds. The next 10 pass with a working answer, which
  // leaves time for a new attempt without any action by the user.
  await act(() => vi.advanceTimersByTimeAsync(5000));
  store.platform.answer.mockImplementation(async () =>
    Response.json([fault("1", "fan", "open", "engineer", 2)]),
  );
  await act(() => vi.advanceTimersByTimeAsync(10_000));
  expect(await screen.findByRole("button", { name: /Fan issue detected/ })).toBeTruthy();
  expect(alerts()).toEqual([]);
  vi.useRealTimers();
});

it("opens the onboarding once, and offers it until all of it is done", async () => {
  const store = await open([]);
  show(store);
  // The settings haven't arrived yet, so the page can't know what was seen before, and must not
  // open anything.
  expect(showModal).not.toHaveBeenCalled();
  store.dispatch(receiveAppSettings({ [keys.HSGF_ONBOARDING_INTRO_VIEWED]: true }));
  await vi.waitFor(() => expect(showModal).toHaveBeenCalledWith(screenIds.hsgOnboarding, { id: ID }));
  store.dispatch(setAppSettings({ [keys.HSGF_ONBOARDING_CONTROL_VIEWED]: true }));
  expect(await screen.findByText("Get started with HSG")).toBeTruthy();
  store.dispatch(setAppSettings({ [keys.HSGF_ONBOARDING_NOTIFICATIONS_SET]: true }));
  expect(await screen.findByText("Remind me how it works")).toBeTruthy();
  // Checked last, so it covers the later changes of the settings too: none of them may open the
  // onboarding again.
  expect(showModal).toHaveBeenCalledOnce();
});

/**
 * A fault as the store keeps it, passed straight to the page. The stores in these tests hold no
 * faults, so FaultSummary falls back to this object. The capital in the name lets the tests see
 * that it is lowered within a sentence.
 */
const summaryOf = (state: string, treatment: string) => ({
  id: "1",
  name: "Low pressure",
  timestamp: 0,
  state,
  treatment,
  troubleshootingJourney: "troubleshooting/journey",
});

// Each row gives the buttons in their order on the screen. The last row has a state that the table
// of texts doesn't know, which must still give a page, but without actions.
it.each([
  ["open", "possible", ["Start troubleshooting", "Contact us"]],
  ["open", "engineer", ["Start troubleshooting", "Book an engineer"]],
  ["systemscheck", "engineer", ["Book an engineer"]],
  ["booked", "possible", ["Change the visit"]],
  ["closed", "engineer", []],
  ["unheard-of", "engineer", []],
])("offers for a fault that is %s and %s: %j", async (state, treatment, buttons) => {
  const store = await open([]);
  store.dispatch(loadConfig({ config: { troubleshooting: { engineerNumberZEV: "020 7946 0102" } } }));
  show(store, <FaultSummary id={ID} alert={summaryOf(state, treatment)} />);
  // Buttons that show only an icon have no text, and the filter below leaves them out of the
  // comparison.
  const shown = screen.getAllByRole("button").map(({ textContent }) => textContent);
  expect(shown.filter(Boolean)).toEqual(buttons);
  // The pattern minds the case, so the description, which starts with a capital, doesn't match;
  // the sentence of the explanation has to.
  expect(screen.getByText(/low pressure/)).toBeTruthy();
  // Where a row has buttons, the last one opens the engineer sheet, as troubleshooting comes
  // first. One click thus covers contacting, booking and rescheduling in turn.
  const last = buttons.at(-1);
  if (!last) return;
  fireEvent.click(screen.getByRole("button", { name: last }));
  expect(await screen.findByText("You can call us on 020 7946 0102")).toBeTruthy();
  expect(getAlertItems(store.getState())).toEqual([]);
});

it.each(["possible", "engineer"])(
  "says of a %s fault that it is mended, and when it was found",
  async (treatment) => {
    // Months count from 0 in this constructor, so this is 15 January. The same sentence is
    // expected for both treatments, since they share the closed entry.
    const fault = { ...summaryOf("closed", treatment), timestamp: new Date(2026, 0, 15).getTime() };
    show(await open([]), <FaultSummary id={ID} alert={fault} />);
    expect(
      screen.getByText(/no longer has the low pressure issue that we noticed on 15 January/),
    ).toBeTruthy();
  },
);

it("offers to write where nobody can be called", async () => {
  const store = await open([]);
  // Gives an address but no engineer number, so the sheet has to switch its text and its button to
  // writing together.
  store.dispatch(loadConfig({ config: { help: { supportEmail: "help@corvel.example" } } }));
  show(store, <FaultSummary id={ID} alert={summaryOf("open", "engineer")} />);
  fireEvent.click(screen.getByRole("button", { name: "Book an engineer" }));
  expect(await screen.findByText("You can write to us at help@corvel.example")).toBeTruthy();
  expect(screen.getByRole("button", { name: "Send an email" })).toBeTruthy();
});
