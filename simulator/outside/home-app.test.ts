/*
 * Plays both sides of adding a hub to the Home app: what the app asks of the phone, and what a
 * person does there. Both sides go through the route tables of a new SimulatedHome, and the
 * outcome is read from the nodes' attributes and from what the phone's page describes. A set-up
 * stays pending between the two, so a test starts it without awaiting it, waits until it shows,
 * acts, and only then awaits its end.
 */
import { expect, it, vi } from "vitest";
import { attributesOf, POWER } from "../attributes";
import { HOMEKIT, HOMEKIT_PAIRED, SETUP_CODE, SETUP_PAYLOAD } from "../hub/homekit";
import type { HomeRequest } from "../router";
import { SimulatedHome } from "../simulated-home";

const HUB = "elm-road-hub";

function openPhone() {
  const home = new SimulatedHome();
  const { phones } = home;
  // A route that neither table has gives undefined rather than an error.
  const call = (route: string, body: object, params = {}) =>
    ({ ...phones.routes, ...phones.pages.routes })[route]?.({
      body,
      params: { id: "phone", ...params },
    } as unknown as HomeRequest);
  const read = (id: string, name: string) => {
    const node = home.graph.get(id);
    return node && attributesOf(node)[name];
  };
  return {
    home,
    read,
    /** As the app speaks to the phone. */
    ask: async (request: string, content = {}) =>
      call("POST /phone/:id", { service: "homekit", content: { request, ...content } }),
    /** What a person does in the Home app. */
    act: (wish: object) => call("POST /control/phones/:id/:service", wish, { service: "homekit" }),
    show: () => home.phones.pages.describe("phone").homekit as { hubs: { devices: { id: string }[] }[] },
  };
}

/** Switches HomeKit on, and lets the hub take its time. */
function makeReady(home: SimulatedHome) {
  const hub = home.graph.get(HUB);
  if (!hub) throw new Error("There is no hub");
  home.change(hub, { [HOMEKIT]: true });
  // Read before the clock moves, so that the caller can check the state in which the hub is still
  // busy.
  const before = attributesOf(hub);
  home.clock.set({ now: home.now() + 11_000 });
  home.live();
  return before;
}

it("adds the hub whose code it is given, switches its devices, and lets it go", async () => {
  const { home, read, ask, act, show } = openPhone();
  expect(makeReady(home)).toMatchObject({ "homekit_integration_v1.status": "IN_PROGRESS" });
  // Awaiting this here would hang, as it resolves only once somebody adds a hub or cancels.
  const setUp = ask("addAndSetupAccessories", { homeId: "holiday-flat" });
  await vi.waitFor(() =>
    expect(show()).toMatchObject({ setUp: { homeId: "holiday-flat", needsCode: true } }),
  );
  // The refusal comes before the set-up ends, so the right code can still be given next.
  expect(() => act({ add: { code: "000-00-000" } })).toThrow("No hub nearby has this code");
  // Only digits are compared, so a code typed without its dashes fits too.
  act({ add: { code: String(read(HUB, SETUP_CODE)).replaceAll("-", "") } });
  await setUp;
  expect(await ask("getHubAccessory")).toMatchObject({ accessory: { id: HUB } });
  expect(read(HUB, HOMEKIT_PAIRED)).toBe(true);

  const before = read("living-room-light", POWER);
  act({ toggle: "living-room-light" });
  expect(read("living-room-light", POWER)).toBe(before === "ON" ? "OFF" : "ON");
  expect(show().hubs[0]?.devices.map(({ id }) => id)).toContain("downstairs-heating");

  // The platform has unlinked it, and the app has the phone forget it.
  const hub = home.graph.get(HUB);
  // Only the hub changes here. The phone still lists it, but an unpaired hub shows no devices, so
  // the toggle finds none.
  if (hub) home.change(hub, { [HOMEKIT_PAIRED]: false });
  expect(() => act({ toggle: "living-room-light" })).toThrow("It doesn't respond");
  await ask("unlinkHubAccessory");
  expect(show().hubs).toEqual([]);
});

it("needs no code for a hub whose payload it gets, and adds none that its user doesn't want", async () => {
  const { home, read, ask, act, show } = openPhone();
  makeReady(home);
  const cancelled = ask("addAndSetupAccessories");
  await vi.waitFor(() => expect(show()).toHaveProperty("setUp"));
  act({ cancel: true });
  await cancelled;
  expect(await ask("getHubAccessory")).toEqual({ accessory: undefined });
  // Without a homeId the set-up falls back to the phone's first home, my-home.
  const setUp = ask("addAndSetupAccessories", { setupPayload: read(HUB, SETUP_PAYLOAD) });
  await vi.waitFor(() => expect(show()).toMatchObject({ setUp: { homeId: "my-home", needsCode: false } }));
  act({ add: {} });
  await setUp;
  act({ removeHub: HUB });
  expect([show().hubs, read(HUB, HOMEKIT_PAIRED)]).toEqual([[], false]);
});
