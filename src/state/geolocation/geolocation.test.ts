/*
 * Checks the conversion between distances and metres, and the geolocation state that the store
 * keeps apart for each home. The distance tests call plain functions with tables of cases. The
 * others dispatch actions to a fresh store with two homes, switch between these and read the
 * outcome through selectors, which answer for the current home.
 */
import { expect, it } from "vitest";
import { receiveAppSettings } from "@/state/app-settings/actions";
import { switchHome } from "@/state/homes/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { createTestStore } from "@/state/nodes/test-store";
import * as actions from "./actions";
import { distanceToMetres, type MetricUnit, metresBetween, metresToDistance } from "./distances";
import * as selectors from "./selectors";

/**
 * The first home is the current one from the start: the tests set its choices before any switch
 * and find them again after coming back to "home".
 */
function openHomes() {
  const store = createTestStore();
  const homes = ["home", "other"].map((id) => ({ id, name: id }));
  store.dispatch(receiveNodesSuccess({ homes: { homes } }));
  return store;
}

// A value is divided by the number of units in a metre and rounded: 700 / 3.2808 is 213.36, so
// 213. Metres and unknown units have no such number, so 250.5 and 12 come back unrounded.
it.each([
  [3, "KILOMETRES", 3000],
  [100, "YARDS", 91],
  [2, "MILES", 3219],
  [700, "FEET", 213],
  [250.5, "METRES", 250.5],
  [12, "LEAGUES", 12],
])("takes %d %s for %d metres", (value, unit, metres) => {
  expect(distanceToMetres({ value, unit: unit as MetricUnit })).toBe(metres);
});

// One thousandth of a degree of latitude is about 111.2 metres. In GB that is 364.8 feet, which
// rounds to 350 in steps of 50; elsewhere it rounds to 110 in steps of 10. At 51.527° the 3002
// metres are past the limit of 500, so the larger unit is used with one decimal.
it.each([
  [51.5, "GB", 0, "FEET"],
  [51.501, "GB", 350, "FEET"],
  [51.527, "GB", 1.9, "MILES"],
  [51.501, "IT", 110, "METRES"],
  [51.527, "IT", 3, "KILOMETRES"],
])("tells how far a phone at %d° north is from home, in %s: %d %s", (latitude, country, value, unit) => {
  // Both places share their longitude, so only the latitude counts.
  const metres = metresBetween({ latitude, longitude: -0.1 }, { latitude: 51.5, longitude: -0.1 });
  expect(metresToDistance(metres, country)).toEqual({ value, unit });
});

it("keeps what was chosen for one way beside all else, and each home's choices apart", () => {
  const { dispatch, getState } = openHomes();
  // The defaults, before anything is chosen: 700 feet and 1 mile.
  expect(selectors.getLeavingDistanceInMeters(getState())).toBe(213);
  expect(selectors.getArrivingDistanceInMeters(getState())).toBe(1609);
  const distance = { value: 300, unit: "METRES" as const };
  dispatch(actions.setLeaving({ distance, targetTemperature: 15 }));
  // Without a distance the arriving one stays at its default, which is why 1609 is expected again
  // at the end.
  dispatch(actions.setArriving({ targetTemperature: 21 }));
  dispatch(actions.toggleGeolocation({ isActive: true }));
  dispatch(switchHome({ homeId: "other" }));
  expect(selectors.getStatus(getState())).toBe(false);
  expect(selectors.getLeavingTemperature(getState()).targetTemperature).toBe(10);
  // The answer of a request that was made at home.
  dispatch(actions.receiveHomeLocation({ homeLocation: { latitude: 1, longitude: 2 } }, "home"));
  expect(selectors.getHomeLocation(getState())).toBeUndefined();

  dispatch(switchHome({ homeId: "home" }));
  // Only the targets have changed; the heat and cool temperatures keep their initial values
  // because a choice is merged into what was there.
  expect(selectors.getGeoState(getState())).toMatchObject({
    isActive: true,
    homeLocation: { latitude: 1, longitude: 2 },
    leavingTemperature: { targetTemperature: 15, heatTemperature: 14.5, coolTemperature: 10 },
    arrivingTemperature: { targetTemperature: 21, heatTemperature: 14.5, coolTemperature: 10 },
  });
  expect(selectors.getLeavingDistanceInMeters(getState())).toBe(300);
  expect(selectors.getArrivingDistanceInMeters(getState())).toBe(1609);
});

it("takes stored settings back, but no half distances, and only for their own home", () => {
  const { dispatch, getState } = openHomes();
  const arrivingDistance = { value: 2, unit: "KILOMETRES" as const };
  const stored = { isActive: true, leavingDistance: { value: 500 }, arrivingDistance };
  dispatch(actions.receiveGeoSettings(stored, "home"));
  // The stored leaving distance has a value of 500 but no unit, so it is dropped whole and the
  // default of 700 feet holds, not 500 feet.
  expect(selectors.getLeavingDistanceInMeters(getState())).toBe(213);
  expect(selectors.getArrivingDistanceInMeters(getState())).toBe(2000);
  expect(selectors.getStatus(getState())).toBe(true);

  dispatch(receiveAppSettings({ [selectors.GEO_SETTINGS_KEY]: { ...stored, homeId: "other" } }));
  // Settings that name another home don't count until that home is the current one.
  expect(selectors.getGeoSettings(getState())).toBeUndefined();
  dispatch(switchHome({ homeId: "other" }));
  expect(selectors.getGeoSettings(getState())).toEqual({ ...stored, homeId: "other" });
  // Older ones don't name it.
  dispatch(receiveAppSettings({ [selectors.GEO_SETTINGS_KEY]: { isActive: true, homeId: undefined } }));
  expect(selectors.getGeoSettings(getState())?.isActive).toBe(true);
});
