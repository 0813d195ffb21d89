import { beforeEach, expect, it, vi } from "vitest";
import { SimulatedHome } from "../../simulator/simulated-home";
import { writeValue } from "./database";
import { type GeofenceEvent, Geolocation } from "./geofences";
import { permissionService } from "./permissions";
import { phoneProfile } from "./profile";
import { openTestLine, requestOfPhone } from "./test-line";

vi.mock("./line", async () => (await import("./test-line")).testLine);

const ELM_ROAD = { latitude: 51.5, longitude: -0.1 };
/** North of it, by so many metres. */
const away = (metres: number) => ({ ...ELM_ROAD, latitude: ELM_ROAD.latitude + metres / 111_195 });
const fence = (identifier: string, radius: number, notifyOnEntry: boolean) => ({
  ...{ identifier, radius, notifyOnEntry, notifyOnExit: !notifyOnEntry },
  ...ELM_ROAD,
});

let home: SimulatedHome;
const setPhone = (body: object) => home.phones.routes["POST /control/phone"]?.(requestOfPhone(body));
const permit = (names: Record<string, string>) => writeValue("phone", "permissions", names);
const as = (system: "android" | "ios", version: number) =>
  phoneProfile.set({ ...phoneProfile.get(), system, version, isSimulated: true });

beforeEach(async () => {
  home = new SimulatedHome();
  openTestLine(home.phones as never);
  as("android", 34);
  await permit({ location: "granted", backgroundLocation: "granted" });
});

it("tells who leaves and who arrives, once each, and only while the phone watches and may", async () => {
  const told: string[] = [];
  Geolocation.onGeofence(({ identifier, action }: GeofenceEvent) => told.push(`${identifier} ${action}`));
  const go = (...distances: number[]) => {
    for (const metres of distances) setPhone({ position: away(metres) });
  };
  await Geolocation.addGeofences([fence("arriving", 1609, true), fence("leaving", 213, false)]);
  go(3000, 0);
  await Geolocation.startGeofences();
  go(200, 230, 3000, 1500, 0);
  setPhone({ locationServices: false });
  go(3000, 0);
  setPhone({ locationServices: true });
  go(230);
  await vi.waitUntil(() => told.length >= 3);
  expect(told).toEqual(["leaving EXIT", "arriving ENTER", "leaving EXIT"]);

  await permit({ location: "granted" });
  const check = vi.spyOn(permissionService(), "check");
  go(0, 230);
  await vi.waitUntil(() => check.mock.calls.length === 2);
  await Promise.all(check.mock.results.map(({ value }) => value));
  await permit({ location: "granted", backgroundLocation: "granted" });
  go(3000, 0);
  await vi.waitUntil(() => told.length >= 4);
  expect(told.slice(3)).toEqual(["arriving ENTER"]);
});

it("shows what each phone watches and would tell, until it is taken away", async () => {
  const arriving = { title: "Welcome", body: "Warmer?", triggeringNodeId: "zone" };
  await Geolocation.addGeofences([fence("arriving", 1609, true)]);
  await Geolocation.addGeofences([fence("arriving", 500, true), fence("leaving", 213, false)]);
  await Geolocation.startGeofences();
  await Geolocation.addNotifications(arriving);
  expect(home.geofences.list()).toMatchObject([
    {
      id: "phone",
      isWatching: true,
      fences: [{ radius: 500 }, { radius: 213 }],
      notifications: { arriving },
    },
  ]);
  await expect(Geolocation.addGeofences([fence("leaving", 0, false)])).rejects.toThrow("radius");
  await Geolocation.stop();
  await Geolocation.removeGeofences();
  await Geolocation.addNotifications();
  expect(home.geofences.list()).toMatchObject([
    { id: "phone", isWatching: false, fences: [], notifications: {} },
  ]);
});

it.each([
  { why: "isLocationUnknown", prepare: () => setPhone({ position: null }) },
  { why: "isLocationDisabled", prepare: () => setPhone({ locationServices: false }) },
  { why: "isPermissionDenied", prepare: () => permit({ backgroundLocation: "granted" }) },
  {
    why: undefined,
    prepare: () => home.setFaults([{ on: "phone", match: "getCurrentPosition", refuse: true }]),
  },
] as const)("tells why it has no position: $why", async ({ why, prepare }) => {
  expect((await Geolocation.getCurrentPosition()).coords).toMatchObject(ELM_ROAD);
  await prepare();
  const error = await Geolocation.getCurrentPosition().catch((reason: unknown) => reason);
  expect(error).toBeInstanceOf(Error);
  const tests = ["isLocationUnknown", "isLocationDisabled", "isPermissionDenied"] as const;
  expect(tests.find((name) => Geolocation[name](error))).toBe(why);
});
