import { fireEvent, render, screen, within } from "@testing-library/react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { type PermissionStatus, permissionStatuses } from "@/phone/permissions";
import { createTestStore } from "@/state/nodes/test-store";
import { GeolocationComponent } from "./geolocation";
import settings from "./settings";

const { GRANTED, DENIED, BLOCKED } = permissionStatuses;

function show(given: Partial<Parameters<typeof GeolocationComponent>[0]> = {}) {
  const operations = {
    ...{ enableGeolocation: vi.fn(), toggle: vi.fn(), changeHomeLocation: vi.fn() },
    ...{ setLeaving: vi.fn(), setArriving: vi.fn() },
  };
  render(
    <Provider store={createTestStore()}>
      <GeolocationComponent
        isLoading={false}
        permissionStatus={GRANTED}
        isActive={false}
        homeLocation={{ latitude: 51.5, longitude: -0.1 }}
        leavingDistance={{ value: 700, unit: "FEET" }}
        leavingTemperature={{ na: false, targetTemperature: 10 }}
        arrivingDistance={{ value: 1, unit: "MILES" }}
        arrivingTemperature={{ na: false, targetTemperature: 20 }}
        temperatureUnit="C"
        {...operations}
        {...given}
      />
    </Provider>,
  );
  return operations;
}

const buttons = () => screen.queryAllByRole("button").map((button) => button.textContent);
const press = (role: string, name: string | RegExp) => fireEvent.click(screen.getByRole(role, { name }));

/** The options of a picker, of which one is chosen. */
async function choose(row: RegExp, option: string) {
  press("button", row);
  const picker = await screen.findByRole("listbox");
  const options = within(picker).getAllByRole("option");
  fireEvent.click(within(picker).getByRole("option", { name: option }));
  press("button", "Done");
  return options.map(({ textContent }) => textContent);
}

it.each<[PermissionStatus | null, boolean, (string | null)[]]>([
  [null, false, []],
  [GRANTED, true, []],
  [DENIED, false, ["Turn on reminders"]],
  [BLOCKED, false, ["Open settings", "How to do this"]],
])("shows with the permission %s, and loading %s, only %o", (permissionStatus, isLoading, expected) => {
  show({ permissionStatus, isLoading });
  expect(buttons()).toEqual(expected);
  expect(screen.queryByRole("switch")).toBeNull();
});

it("has no page on a phone that can't watch where it is", () => {
  expect(settings).toEqual({});
});

it("finds out where the home is before it switches the reminders on", () => {
  const { enableGeolocation, toggle } = show({ homeLocation: undefined });
  press("switch", "Heating reminders");
  expect(enableGeolocation).toHaveBeenCalledOnce();
  expect(toggle).not.toHaveBeenCalled();
});

it("hands over a rule as a whole, whichever half of it has changed", async () => {
  const { toggle, setLeaving, setArriving } = show({ leavingDistance: { value: 800, unit: "METRES" } });
  press("switch", "Heating reminders");
  expect(toggle).toHaveBeenCalledWith({ isActive: true });
  const distances = await choose(/^Distance from home. 800 metres/, "2000 feet");
  // What was chosen in another unit is still there.
  expect(distances).toEqual([
    ...["500 feet", "700 feet", "1000 feet", "2000 feet", "800 metres"],
    ...["1 mile", "2 miles", "3 miles", "5 miles", "10 miles", "20 miles"],
  ]);
  expect(setLeaving).toHaveBeenCalledWith({ distance: { value: 2000, unit: "FEET" }, targetTemperature: 10 });
  await choose(/^If heating is set below. 20°/, "21.5°");
  expect(setArriving).toHaveBeenCalledWith({
    distance: { value: 1, unit: "MILES" },
    targetTemperature: 21.5,
  });
});

it("stores whole degrees Celsius for somebody who thinks in Fahrenheit", async () => {
  const { setArriving } = show({ temperatureUnit: "F" });
  await choose(/^If heating is set below. 68°/, "67°");
  expect(setArriving).toHaveBeenCalledWith(expect.objectContaining({ targetTemperature: 20 }));
});
