/*
 * Checks the install list, the page of a user without a home, the way from a heating option to its
 * screen, and the heating's subtitle by country. The page tests render into a test home first and
 * change its store afterwards, so they also prove that the components follow the state. Rows are
 * found by role and label, as a screen reader would find them.
 */
import { fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import type { DeviceItem } from "@/nodes/types";
import { InstallItems } from "@/parts/install/install-items";
import { leftHome } from "@/state/homes/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { tell } from "@/state/nodes/test-items";
import { Install } from "./install";
import { InstallCorvelHeating } from "./install-heating";
import { getHeatingSubtitle, installOptions } from "./options";

const HEATING = "Corvel Active Heating";
const DEVICES = "Install Corvel Devices";
const KEEPWARD = "Install Corvel Keepward";

// The app will have these later.
for (const id of [screenIds.installTrv, screenIds.installQuenta]) screens.set(id, async () => () => null);

/**
 * The cast lets this hub do without the other fields of a DeviceItem. Code that starts to read one
 * of those gets undefined here.
 */
const hub = (model: string, online = true) =>
  ({ id: "hub", type: "hub", sortOrder: 0, props: { model, online }, state: {} }) as DeviceItem;

/**
 * Returns a reader instead of a list, because the rows change after the devices arrive: each call
 * queries the buttons anew. A label is cut at its first full stop, so "Daikin. More" would count
 * as "Daikin".
 */
function show(page: React.ReactElement, ...devices: DeviceItem[]) {
  const store = renderInHome(page, []);
  tell(store, { devices });
  return () => screen.queryAllByRole("button").map((row) => row.getAttribute("aria-label")?.split(".")[0]);
}

// The lists are in screen order. The plain hub is offered without a hub, the Orbit as an upgrade
// from TAVIK2, and neither to a QUENTA.
test.each<[string, DeviceItem[], string[]]>([
  ["no hub", [], ["Corvel Hub", HEATING, DEVICES, KEEPWARD, "Daikin"]],
  ["an older hub", [hub("TAVIK2")], [HEATING, DEVICES, "Corvel Hub Orbit", KEEPWARD, "Daikin"]],
  ["the newest hub", [hub("QUENTA")], [HEATING, DEVICES, KEEPWARD, "Daikin"]],
])("a home with %s can add %j", async (_, devices, rows) => {
  const read = show(<InstallItems options={installOptions("GB")} />, ...devices);
  // Polls until the list matches in order and length, so one row too many fails as well.
  await vi.waitFor(() => expect(read()).toEqual(rows));
});

test("offers whoever has no home any more a home, not devices for it", async () => {
  const store = renderInHome(<Install />, []);
  store.dispatch(receiveNodesSuccess({ userData: { user: { id: "me" } } }));
  await screen.findByRole("button", { name: new RegExp(`^${HEATING}`) });
  // Left only after the heating row was seen; its absence below then proves a change, and not a
  // page that was still empty.
  store.dispatch(leftHome({ homeId: "home" }));
  await screen.findByRole("button", { name: "Add new home" });
  expect(screen.queryByRole("button", { name: new RegExp(`^${HEATING}`) })).toBeNull();
});

test.each([
  [true, screenIds.installTrv, {}],
  [false, screenIds.settings, { id: "hub" }],
])("what needs the hub opens as far as that is online: %s", async (isOnline, target, props) => {
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  show(<InstallCorvelHeating />, hub("TAVIK2", isOnline));
  fireEvent.click(await screen.findByRole("button", { name: /^Radiator valve/ }));
  expect(push.mock.lastCall?.[0]).toBe(target);
  // A push without props counts as one with an empty object.
  expect(push.mock.lastCall?.[1] ?? {}).toEqual(props);
});

// FR stands for the countries without a text of their own.
test.each([
  ["US", "Control your heating and A/C"],
  ["IE", "Thermostats and Radiator Valves"],
  ["FR", "Control your heating"],
])("describes the heating for %s", (country, text) =>
  expect(getHeatingSubtitle(country).defaultMessage).toBe(text),
);
