/*
 * Checks the choice pages by what they tell the journey and what they write to the nodes. Two
 * valves of a simulated home are stored as discovered, and the journey's send function is replaced
 * by a recorder. A table takes the zone, heat on demand and group pages through a series of
 * presses and compares the exact sequence of events. The page for the mounting position writes to
 * the valves directly, so it has a test of its own.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import type { ComponentType } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { getAlertItems } from "@/state/alerts/selectors";
import { getDeviceById } from "@/state/devices/selectors";
import { setDiscoveredDevices } from "@/state/install-trv/actions";
import { valves } from "@/state/install-trv/journey";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { SetHeatOnDemand, SetZone } from "./heating-choices";
import { SetGroup } from "./set-group";
import { SetValvePosition } from "./set-valve-position";

/** What the journey has heard. */
let sent: unknown[];

let store: TestStore;
beforeEach(async () => {
  store = await openTestHome(new SimulatedHome().graph.snapshot("elm-road"));
  // The fallback to an empty array drops an id that the home lacks and rids the type of undefined.
  const devices = ["study-valve", "kitchen-valve"].flatMap(
    (id) => getDeviceById(store.getState(), { id }) ?? [],
  );
  // Has to come before rendering, as the pages get no props and find their valves in the store.
  // The order matters too: the study valve comes first and is the one named in the headings.
  store.dispatch(setDiscoveredDevices({ devices }));
  sent = [];
  // Leaves out a missing payload, so an event without one is recorded as `["NEXT"]` and not with a
  // trailing undefined.
  vi.spyOn(valves, "sendFrom").mockImplementation((_, event, payload) => {
    sent.push(payload ? [event, payload] : [event]);
  });
});

const show = (Page: ComponentType) =>
  render(
    <Provider store={store}>
      <Page />
    </Provider>,
  );
/**
 * The inner `payload` key is part of what the pages send, not a slip of the helper.
 */
const choose = (payload: object) => ["UPDATE_CONTEXT", { payload }];
const track = (trackingEvent: string) => ["TRACK", { trackingEvent }];

// Each row gives a name, a page, the presses and the expected events. Pressing a zone sends
// nothing by itself; Upstairs, then Downstairs twice, yields one choice of Downstairs on
// confirming, so a second press doesn't undo the first. Confirming without a zone sends nothing.
// In the last row `toEqual` treats an undefined property like an absent one, so it proves that
// Bedroom wasn't sent, not that the key is there.
it.each<[string, ComponentType, presses: string[], words: unknown[]]>([
  ["no zone", SetZone, ["Assign to zone"], []],
  [
    "the last zone that was pressed",
    SetZone,
    ["Upstairs", "Downstairs", "Downstairs", "Assign to zone"],
    [choose({ selectedZoneId: "downstairs-receiver" }), ["NEXT"]],
  ],
  [
    "heat on demand",
    SetHeatOnDemand,
    ["Yes"],
    [choose({ selectedAutoboost: true }), track("tapHodEnable"), ["NEXT"]],
  ],
  [
    "no heat on demand",
    SetHeatOnDemand,
    ["No"],
    [choose({ selectedAutoboost: false }), track("tapHodLater"), ["CONTINUE"]],
  ],
  [
    "a group",
    SetGroup,
    ["Bedroom", "Add to group"],
    [choose({ selectedGroupId: "bedroom-valve-control" }), ["NEXT"]],
  ],
  [
    "no group after all",
    SetGroup,
    ["Bedroom", "Don't group"],
    [choose({ selectedGroupId: undefined }), ["CONTINUE"]],
  ],
])("tells the journey of %s", (_, Page, presses, words) => {
  show(Page);
  expect(screen.getByRole("heading").textContent).toContain("Study");
  for (const name of presses) fireEvent.click(screen.getByText(name));
  expect(sent).toEqual(words);
});

it("tells each new valve how it is mounted, and goes back to what it holds when it refuses", async () => {
  // Refuses all writes, so the page has to take back what it showed.
  store.platform.writeNode.mockImplementation(async () => Response.json({}, { status: 400 }));
  show(SetValvePosition);
  const getChosen = () =>
    screen.getAllByRole("button", { name: "Vertical" }).map((button) => button.getAttribute("aria-pressed"));
  // The buttons follow the order of the discovered valves, so the second belongs to the kitchen.
  const [, kitchen] = screen.getAllByRole("button", { name: "Vertical" });
  const before = getChosen();
  fireEvent.click(kitchen as HTMLElement);
  // Checked without waiting: the new position shows before the home has answered.
  expect(getChosen()).not.toEqual(before);
  await vi.waitFor(() => expect(getChosen()).toEqual(before));
  // One write, to the kitchen valve alone: the refusal isn't followed by a second attempt, and the
  // study valve is left as it was.
  expect(store.platform.writeNode.mock.calls.map(([id]) => id)).toEqual(["kitchen-valve"]);
  expect(getAlertItems(store.getState())).toHaveLength(1);
});
