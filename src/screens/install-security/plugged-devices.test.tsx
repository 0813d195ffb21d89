/*
 * Checks what the setup pages send out when a user presses their buttons. The first test renders a
 * single completion page from a handmade state and compares the events to the journey and the
 * actions to the store, for plug, booster and bulb alike. The second runs the real plug
 * introduction as far as its help pages and makes a phone call from there.
 */
import { fireEvent, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { renderOnScreen } from "@/components/test-home";
import { phoneProfile } from "@/phone/profile";
import { trackAction } from "@/state/analytics/actions";
import { openUrl } from "@/state/application/actions";
import { loadConfig } from "@/state/config/actions";
import { plugIntroMachine } from "@/state/install-security/intros";
import { screenIds } from "@/state/install-security/tracking";
import { type JourneyState, Run } from "@/state/journeys/run-chart";
import { createTestStore } from "@/state/nodes/test-store";
import { lightMatchComponents } from "./bulb/completion";
import type { MatchPages } from "./pages";
import { plugMatchComponents } from "./plug/completion";
import { plugMatchComponents as plugIntro } from "./plug/intro";
import { signalBoosterMatchComponents } from "./signal-booster/completion";

/**
 * A bare state that only names its page, so a page can be rendered without running the journey
 * that leads to it.
 */
const at = (name: string): JourneyState => ({ name, value: name, context: {}, children: {}, isDone: false });
const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));

/**
 * The arguments of one `send` call: a type alone, as for "Other", or a type with its payload.
 */
type Event = [type: string, payload?: Record<string, string>];
const { plug, signalBooster, bulb } = screenIds;

// Columns are the label, the matcher, the state, the button to press, the expected event and the
// expected tracking. An empty button name means that the page has a text field to fill in. Listed
// rooms are tracked by key, "LIVING_ROOM", while the journey gets "Living room"; typed names reach
// both as they are.
it.each<[string, MatchPages, string, string, Event, [screenId: string, room: string]?]>([
  [
    "a plug's room",
    plugMatchComponents,
    "SELECT_LOCATION",
    "Living room",
    ["CHOOSE_LOCATION", { location: "Living room" }],
    [plug, "LIVING_ROOM"],
  ],
  [
    "a plug's own place",
    plugMatchComponents,
    "OTHER_LOCATION",
    "",
    ["CHOOSE_LOCATION", { location: " Loft" }],
    [plug, " Loft"],
  ],
  ["another place", plugMatchComponents, "SELECT_LOCATION", "Other", ["CHOOSE_OTHER_LOCATION"]],
  [
    "an appliance",
    plugMatchComponents,
    "SELECT_LOCATION_TYPE",
    "Desk lamp",
    ["CHOOSE_LOCATION_TYPE", { locationType: "Desk lamp" }],
  ],
  [
    "a booster's own place",
    signalBoosterMatchComponents,
    "OTHER_LOCATION",
    "",
    ["CHOOSE_LOCATION", { location: " Loft" }],
    [signalBooster, " Loft"],
  ],
  [
    "a bulb's room",
    lightMatchComponents,
    "SELECT_LOCATION",
    "Kitchen",
    ["CHOOSE_LOCATION", { location: "Kitchen" }],
    [bulb, "KITCHEN"],
  ],
  [
    "a bulb's own kind",
    lightMatchComponents,
    "OTHER_LOCATION_TYPE",
    "",
    ["CHOOSE_LOCATION_TYPE", { locationType: " Loft" }],
  ],
])(
  "tells the journey of %s in the user's words, and analytics of rooms only",
  (_, match, state, row, event, tracked) => {
    const send = vi.fn();
    const Page = match(at(state), send);
    const store = createTestStore();
    // The spy has to be in place before rendering, so that it sees whatever the page dispatches
    // from its first render on.
    const dispatch = vi.spyOn(store, "dispatch");
    renderOnScreen(store, <Page />);
    // The leading space is deliberate input: the expected events hold " Loft", so trimming the
    // name would fail these rows.
    if (!row) fireEvent.change(screen.getByRole("textbox"), { target: { value: " Loft" } });
    press(row || "Next");
    // Comparing the whole list of calls also proves that the event was sent once and with no
    // further arguments.
    expect(send.mock.calls).toEqual([event]);
    // Rows without tracking expect an empty list, so choosing an appliance or "Other" must
    // dispatch nothing at all.
    const actions = tracked
      ? [[trackAction(tracked[0], "roomSelected", { eventAttributes: { room: tracked[1] } })]]
      : [];
    expect(dispatch.mock.calls).toEqual(actions);
  },
);

it("offers a call at any hour when a plug shows no light whatever is tried", async () => {
  // Spreading the current profile changes this one setting and leaves the rest as it was.
  phoneProfile.set({ ...phoneProfile.get(), isMotionReduced: true });
  const run = new Run(plugIntroMachine);
  run.start();
  // Two NEXT events pass the start and placement pages and reach POWER_ON, where SUPPORT is what
  // the "No light" button sends. The others go on through the help pages to the call.
  for (const word of ["NEXT", "NEXT", "SUPPORT", "TURN_ON", "DIFFERENT_DEVICE", "CALL_US"]) run.send(word);
  // The page is built from the state at this moment, so the events must all be sent before it.
  const Page = plugIntro(run.getState(), run.send);
  const store = createTestStore();
  // Nobody works at any hour.
  const help = { accountDetails: { supportNumber: "020 7946 0100" }, officeHours: {} };
  store.dispatch(loadConfig({ config: { help } }));
  // Spying after the config is loaded keeps that action out of the recorded calls.
  const dispatch = vi.spyOn(store, "dispatch");
  renderOnScreen(store, <Page />);
  press("Call us");
  expect(dispatch).toHaveBeenCalledWith(openUrl({ type: "tel", value: "020 7946 0100" }));
  press("Cancel");
  // The state is read afresh, since the earlier one was taken before "Cancel" was pressed.
  expect(run.getState().name).toBe("POWER_ON");
});
