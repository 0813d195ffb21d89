/*
 * Checks the reminders at two levels. The first tests call getNotification as a plain function;
 * the others run the watchers in a store whose phone line ends in a SimulatedHome. There a test
 * dispatches what a screen would, then polls what the simulated phone holds or what was delivered,
 * because the watchers work asynchronously. The home and the store are shared variables, made anew
 * before each test, and logOut ends the session that serves them.
 */
import { act, renderHook } from "@testing-library/react";
import { createElement, type ReactNode } from "react";
import { Provider } from "react-redux";
import { call, fork, race, take } from "typed-redux-saga";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { Geolocation } from "@/phone/geofences";
import { permissionService } from "@/phone/permissions";
import { phoneProfile } from "@/phone/profile";
import { pushClient } from "@/phone/push-client";
import { openTestLine, requestOfPhone } from "@/phone/test-line";
import { getAlertItems } from "@/state/alerts/selectors";
import { receiveAppSettings } from "@/state/app-settings/actions";
import { logOut } from "@/state/application/actions";
import { useSetHeatingTarget } from "@/state/heating-control/operations";
import { switchHome } from "@/state/homes/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { getProductItems } from "@/state/products/selectors";
import { productReadSagas } from "@/state/products/workflows";
import { keepRunning } from "@/state/workflow-runner";
import { SimulatedHome } from "../../../simulator/simulated-home";
import * as actions from "./actions";
import headlessTasks from "./headless-tasks";
import geolocationHomeSagas from "./home-watcher";
import { getNotification } from "./reminders";
import * as selectors from "./selectors";
import { geolocationSagas } from "./workflows";

// Vitest lifts this call above the imports, so modules that import the phone line get the test
// line instead. For the same reason the factory imports its module itself rather than using a name
// from above.
vi.mock("@/phone/line", async () => (await import("@/phone/test-line")).testLine);

/**
 * The choice of a text reads only targetTemperature; the two zeros just complete the type.
 */
const heat = (targetTemperature: number) => ({ targetTemperature, heatTemperature: 0, coolTemperature: 0 });
/**
 * Against 10° for leaving and 20° for arriving, the hall at 18° is wrong both ways, while the
 * attic at 7° is wrong only for arriving.
 */
const [hall, attic] = [
  { id: "hall", name: "Hall", target: 18 },
  { id: "attic", name: "Attic", target: 7 },
];

// A lone zone goes unnamed. With the attic beside it, only the hall is above 10°, so it is named
// along with its own 18°. Arriving finds both below 20° and tells the wanted 20° instead. The last
// row repeats the hall to get two zones that are too warm.
it.each([
  ["leaving", [hall], "changeHeating", { temperature: 18 }, undefined],
  ["leaving", [hall, attic], "changeZoneHeating", { zone: "Hall", temperature: 18 }, "hall"],
  ["arriving", [hall, attic], "changeMultiZoneHeatingArriving", { temperature: 20 }, undefined],
  ["leaving", [hall, hall], "changeMultiZoneHeatingLeaving", { temperature: 10 }, undefined],
] as const)("reminds somebody who is %s of %o", (identifier, zones, key, params, id) => {
  const copy = getNotification(zones, heat(10), heat(20), identifier);
  // toEqual treats an undefined property like an absent one, so rows without an id match copies
  // that lack the key.
  expect(copy).toEqual({ key: `geolocation.${key}`, params, id });
});

it("has no reminder where the heating is as it should be", () => {
  // The attic's 7° is not above 10°.
  expect(getNotification([attic], heat(10), heat(20), "leaving")).toBeUndefined();
  // The comparison is strict: a target of exactly 20° needs no change.
  expect(getNotification([{ ...hall, target: 20 }], heat(10), heat(20), "arriving")).toBeUndefined();
  // A home without online heating has no zones, and so no reminder.
  expect(getNotification([], heat(10), heat(20), "arriving")).toBeUndefined();
});

/**
 * Replaced before each test. The helpers below read these variables when called, so they follow
 * the replacement.
 */
let home: SimulatedHome;
let store: TestStore;
/**
 * Changes the simulated phone through its control route, as a request from outside would.
 */
const setPhone = (body: object) => home.phones.routes["POST /control/phone"]?.(requestOfPhone(body));
/**
 * May be undefined before the simulator knows of a phone, hence the optional chaining wherever it
 * is used.
 */
const phone = () => home.geofences.list()[0];
/**
 * In the order in which configureGeofences lists the fences: arriving first, then leaving.
 */
const radii = () => phone()?.fences.map(({ radius }) => radius);
const stored = () => store.getState().appSettings.settings.get(selectors.GEO_SETTINGS_KEY);
const alerts = () => getAlertItems(store.getState()).map(({ text }) => text?.id);

/**
 * The product sagas are there because geofenceSaga asks for products and waits for the outcome.
 * The forks stay attached, so this generator lasts as long as they do.
 */
function* runWatchers() {
  const lists = [geolocationHomeSagas, geolocationSagas, productReadSagas];
  for (const watcher of lists.flat()) yield* fork(keepRunning, watcher);
}

/** Lasts until the user signs out. */
function* runSession() {
  // When logOut wins, the race cancels runWatchers, and the cancellation reaches each attached
  // fork, including the finally block that closes the event channel.
  yield* race([call(runWatchers), take(logOut.type)]);
}

// Hooks at the top level of a module count for the plain tests above too.
beforeEach(async () => {
  // Undoes the spies of the previous test before new ones are laid over the same shared objects.
  vi.restoreAllMocks();
  vi.spyOn(console, "warn").mockReturnValue();
  // On Android a new home location stops and restarts the watching, and a return to the foreground
  // lays the fences again. Neither happens on iOS.
  phoneProfile.set({ ...phoneProfile.get(), system: "android", version: 34, isSimulated: true });
  // The starting point for each test; those about a refusal change the answer later.
  vi.spyOn(permissionService(), "check").mockResolvedValue("granted");
  home = new SimulatedHome();
  openTestLine(home.phones as never);
  store = await openTestHome();
  // "home" is current from the start; "other" is the one without reminders until a test makes a
  // choice there.
  const homes = ["home", "other"].map((id) => ({ id, name: id }));
  store.dispatch(receiveNodesSuccess({ homes: { homes } }));
  // Isn't awaited, since the session ends only with logOut.
  void store.runWorkflow(runSession);
});

/** The phone of the next test must hear nothing of this one. */
const watchesNothing = () => !phone()?.isWatching && !phone()?.fences.length;
// Signing out a second time does no harm to a test that has done so itself. Where no phone was
// ever seen, the condition holds at once.
afterEach(async () => {
  store.dispatch(logOut());
  await vi.waitUntil(watchesNothing);
});

it("has the phone watch what the current home wants, and the account remember it", async () => {
  store.dispatch(actions.enableGeolocation());
  await vi.waitUntil(() => phone()?.isWatching);
  // The distances of a home in which nobody has chosen any.
  expect(radii()).toEqual([1609, 213]);
  expect(phone()?.fences[0]).toMatchObject({ latitude: 51.5, longitude: -0.1 });
  expect(selectors.getIsLoading(store.getState())).toBe(false);

  // One kilometre becomes a radius of 1000 m. The arriving fence keeps its 1609 m, although both
  // fences are laid again.
  store.dispatch(actions.setLeaving({ distance: { value: 1, unit: "KILOMETRES" }, targetTemperature: 12 }));
  await vi.waitFor(() => expect(radii()).toEqual([1609, 1000]));
  // Reminders are off in the other home, so the phone is stopped and loses its fences and its
  // notifications.
  store.dispatch(switchHome({ homeId: "other" }));
  await vi.waitFor(() => expect(phone()).toMatchObject({ isWatching: false, fences: [], notifications: {} }));
  // The choices belong to the home's own state, so coming back needs no new activation.
  store.dispatch(switchHome({ homeId: "home" }));
  await vi.waitFor(() => expect(phone()?.isWatching).toBe(true));

  setPhone({ position: { latitude: 51, longitude: 0 } });
  store.dispatch(actions.requestHomeLocation());
  // The empty object stands for the leaving fence and accepts any values; it still requires that
  // there are two fences.
  await vi.waitFor(() => expect(phone()).toMatchObject({ isWatching: true, fences: [{ latitude: 51 }, {}] }));
  store.dispatch(actions.toggleGeolocation({ isActive: false }));
  await vi.waitFor(() => expect(phone()).toMatchObject({ isWatching: false, fences: [] }));
  // The entry is stored before the phone is released, so once the phone has let go no further wait
  // is needed. The JSON round trip turns the Immutable map into plain objects.
  expect(JSON.parse(JSON.stringify(stored()))).toMatchObject({
    ...{ isActive: false, homeId: "home", homeLocation: { latitude: 51 } },
    leavingDistance: { value: 1, unit: "KILOMETRES" },
  });
});

it("switches nothing on in a home where only a distance was chosen", async () => {
  store.dispatch(actions.enableGeolocation());
  await vi.waitUntil(() => phone()?.isWatching);
  store.dispatch(switchHome({ homeId: "other" }));
  await vi.waitUntil(() => !phone()?.isWatching);
  // The one entry on the account still says that reminders are on, with the place of the first
  // home. Saving this choice has to overwrite both.
  store.dispatch(actions.setLeaving({ distance: { value: 1, unit: "KILOMETRES" }, targetTemperature: 12 }));
  // The selector gives nothing while the entry belongs to another home, so this waits until the
  // entry has changed hands.
  await vi.waitUntil(() => selectors.getGeoSettings(store.getState())?.homeId === "other");
  expect(selectors.getGeoSettings(store.getState())).toMatchObject({ isActive: false, homeLocation: null });
});

it("follows the user to the home that has reminders, from one that has none", async () => {
  // A call of ready shows that the phone's listener has been set up, which makes the check for no
  // watching meaningful.
  const ready = vi.spyOn(Geolocation, "ready");
  store.dispatch(switchHome({ homeId: "other" }));
  // As the last run has left it.
  const homeLocation = { latitude: 51.5, longitude: -0.1 };
  // The second argument addresses a home that isn't current, so its state changes while the phone
  // is left alone.
  store.dispatch(actions.receiveGeoSettings({ isActive: true, homeLocation }, "home"));
  await vi.waitUntil(() => ready.mock.calls.length > 0);
  expect(phone()?.isWatching).toBe(false);
  // Only the change of home asks for the fences here; no choice is made and no settings arrive.
  store.dispatch(switchHome({ homeId: "home" }));
  await vi.waitUntil(() => phone()?.isWatching);
});

it("leaves nothing on the phone of whoever signs out", async () => {
  store.dispatch(actions.enableGeolocation());
  await vi.waitUntil(() => phone()?.isWatching);
  store.dispatch(logOut());
  // The cleanup after each test waits for the first two of these; that the notifications go as
  // well is checked only here.
  const nothing = { isWatching: false, fences: [], notifications: {} };
  await vi.waitFor(() => expect(phone()).toMatchObject(nothing));
});

it.each([
  ["no position", () => setPhone({ position: null }), "geolocation.activation-error"],
  [
    "no location services",
    () => setPhone({ locationServices: false }),
    "geolocation.enable-location-services",
  ],
  [
    "a phone that fails",
    () => home.setFaults([{ on: "phone", match: "getCurrentPosition", refuse: true }]),
    "geolocation.activation-error",
  ],
  [
    "no such permission",
    () => vi.mocked(permissionService().check).mockResolvedValue("unavailable"),
    "geolocation.activation-error",
  ],
])("ends the switching on with one message: %s", async (_, prepare, message) => {
  // Has to come before the activation, which asks for the permission and the position straight
  // away.
  prepare();
  store.dispatch(actions.enableGeolocation());
  // The alert is awaited first: before the activation has begun nothing is loading, so the other
  // wait alone could pass too early.
  await vi.waitUntil(() => alerts().length > 0);
  await vi.waitUntil(() => !selectors.getIsLoading(store.getState()));
  // Compares the whole list, so a second message would fail the test.
  expect(alerts()).toEqual([message]);

  // Nothing waits for a position any more.
  vi.mocked(permissionService().check).mockResolvedValue("granted");
  // Takes back what any of the rows has broken, so that asking for the location now succeeds.
  setPhone({ locationServices: true });
  setPhone({ position: { latitude: 51, longitude: 0 } });
  home.setFaults([]);
  store.dispatch(actions.requestHomeLocation());
  await vi.waitUntil(() => selectors.getHomeLocation(store.getState()));
  // An activation that was still waiting would take this position as its own and switch the
  // reminders on.
  expect(selectors.getStatus(store.getState())).toBe(false);
});

it("brings stored reminders back, unless the user has switched them off here", async () => {
  const entry = { isActive: true, homeLocation: { latitude: 51.5, longitude: -0.1 }, homeId: "home" };
  // Belongs to another home, so it counts as no entry and restores nothing here.
  store.dispatch(receiveAppSettings({ [selectors.GEO_SETTINGS_KEY]: { ...entry, homeId: "other" } }));
  store.dispatch(receiveAppSettings({ [selectors.GEO_SETTINGS_KEY]: entry }));
  await vi.waitUntil(() => phone()?.isWatching);
  expect(selectors.getStatus(store.getState())).toBe(true);

  // Leaves an explicit false in the home's state, which differs from a home where nobody has
  // chosen.
  store.dispatch(actions.toggleGeolocation({ isActive: false }));
  await vi.waitUntil(() => !phone()?.isWatching);
  store.dispatch(receiveAppSettings({ [selectors.GEO_SETTINGS_KEY]: entry }));
  // The account said true once more; the choice made on this phone wins and is written back over
  // it.
  await vi.waitFor(() => expect(selectors.getGeoSettings(store.getState())?.isActive).toBe(false));
  expect(selectors.getStatus(store.getState())).toBe(false);
});

it("brings stored reminders back as soon as the user lets the phone watch", async () => {
  vi.mocked(permissionService().check).mockResolvedValue("denied");
  const entry = { isActive: true, homeLocation: { latitude: 51.5, longitude: -0.1 }, homeId: "home" };
  store.dispatch(receiveAppSettings({ [selectors.GEO_SETTINGS_KEY]: entry }));
  // Waits until the restore has seen the refusal. It stops before touching the home's state, which
  // leaves the way open for a later attempt.
  await vi.waitUntil(() => selectors.getToldPermissionStatus(store.getState()) === "denied");
  expect(selectors.getStatus(store.getState())).toBe(false);
  vi.spyOn(permissionService(), "request").mockImplementation(async () => {
    // The restore checks the permission again after the request, so the check has to change its
    // answer too.
    vi.mocked(permissionService().check).mockResolvedValue("granted");
    return "granted";
  });
  store.dispatch(actions.requestLocationPermission());
  await vi.waitUntil(() => phone()?.isWatching);
});

it("tells the page of a permission also on a phone that fails to", async () => {
  home.setFaults([{ on: "phone", match: "isLocationEnabled", refuse: true }]);
  store.dispatch(actions.checkLocationPermission());
  // The other permission selector falls back to "unavailable" and would end this wait at once.
  await vi.waitUntil(() => selectors.getToldPermissionStatus(store.getState()));
});

it("keeps ready on the phone what it tells of the heating as it is now", async () => {
  const wrapper = ({ children }: { children: ReactNode }) => createElement(Provider, { store, children });
  const { result } = renderHook(() => useSetHeatingTarget("zone1-heating"), { wrapper });
  const setTarget = (target: number) => act(() => result.current.setHeatingTarget(target));
  await setTarget(21);
  // With the reminders off, a new target hands nothing to the phone.
  expect(phone()?.notifications).toBeUndefined();
  store.dispatch(actions.enableGeolocation());
  await vi.waitUntil(() => phone()?.isWatching);
  // Notifications are renewed only when both ways have something to tell. At 25° the heating, set
  // to 21°, is too cold for coming home.
  store.dispatch(actions.setArriving({ targetTemperature: 25 }));
  await vi.waitFor(() => expect(phone()?.notifications?.arriving).toBeTruthy());
  await setTarget(22);
  // A single zone is told with its current target, so both texts say 22° and not the 25° wanted on
  // arrival.
  const body = "Your heating is set to 22°. Tap to change it.";
  await vi.waitFor(() =>
    expect(phone()?.notifications).toMatchObject({ arriving: { body }, leaving: { body } }),
  );
});

it("reminds also from a closed app, as far as the user lets the phone watch", async () => {
  const deliver = vi.spyOn(pushClient, "deliver").mockReturnValue();
  store.dispatch(actions.enableGeolocation());
  await vi.waitUntil(() => phone()?.isWatching);
  // The platform answers with the products the store already has, so the read succeeds and the
  // text can give a real temperature.
  store.platform.answer.mockImplementation(async () => Response.json(getProductItems(store.getState())));
  const run = headlessTasks.headlessGeofenceAlert(store)();
  const crossing = { name: "geofence", params: { identifier: "leaving", action: "EXIT" } };
  // An event of another name must lead to no reminder.
  await run({ ...crossing, name: "boot" });
  // Without the permission the same crossing stays silent.
  vi.mocked(permissionService().check).mockResolvedValue("denied");
  await run(crossing);
  vi.mocked(permissionService().check).mockResolvedValue("granted");
  await run(crossing);
  await vi.waitUntil(() => deliver.mock.calls.length > 0);
  const message = "Your heating is set to 20°. Tap to change it.";
  const about = { triggeringNodeId: "zone1-heating", homeId: "home" };
  // Three runs, one delivery: only the last had both the right event and the permission.
  expect(deliver.mock.calls).toEqual([
    [expect.objectContaining({ title: "Heading out?", message, ...about })],
  ]);
});

it("reminds once of each crossing, in order, and only while it is on", async () => {
  const deliver = vi.spyOn(pushClient, "deliver").mockReturnValue();
  // The product read fails, which makes the reminders fall back to the generic text.
  store.platform.answer.mockImplementation(async () => Response.json({}, { status: 500 }));
  // Comes before the reminders are on, so it must not appear among those told.
  store.dispatch(actions.geofence({ identifier: "leaving", action: "EXIT" }));
  store.dispatch(actions.enableGeolocation());
  await vi.waitUntil(() => phone()?.isWatching);
  // With 5° for leaving and 32° for arriving, heating set to 20° is too warm one way and too cold
  // the other, so each crossing has a reason to remind.
  store.dispatch(actions.setLeaving({ targetTemperature: 5 }));
  store.dispatch(actions.setArriving({ targetTemperature: 32 }));
  // Half a degree of latitude is some 55 km, far outside both fences. Going there crosses the
  // leaving fence outwards, and the next line crosses the arriving one inwards.
  setPhone({ position: { latitude: 52, longitude: 0 } });
  setPhone({ position: { latitude: 51.5, longitude: -0.1 } });
  await vi.waitUntil(() => deliver.mock.calls.length >= 2);
  const told = deliver.mock.calls.map(([{ title, message, homeId }]) => [title, message, homeId]);
  const generic = "Do you want to change your heating?";
  // Exact list and order: neither the early crossing nor a repeated one may show up.
  expect(told).toEqual([
    ["Heading out?", generic, "home"],
    ["On your way home?", generic, "home"],
  ]);
});
