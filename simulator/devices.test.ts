/*
 * The tests change attributes of a simulated home's nodes, move its clock, and read back what the
 * devices then hold. The first ones check what follows in time and how devices follow the hub,
 * siren or bridge they depend on. The last one checks the decoders instead: a decoder that is kept
 * from call to call must give the same items as decoding the whole home from scratch, after each
 * single change of a reported attribute.
 */
import isEqual from "lodash/isEqual";
import { expect, it } from "vitest";
import { decode, findProfile } from "@/nodes/decoder";
import { encodeDelete, onOffEncoders } from "@/nodes/encoders";
import { createHomeDecoder } from "@/nodes/home-decoder";
import { withAttributes } from "@/nodes/nodes-adapter";
import { deviceRegistry, productRegistry } from "@/nodes/registries";
import type { Node } from "@/nodes/types";
import { type Attributes, attributesOf } from "./attributes";
import { SimulatedHome } from "./simulated-home";

const NOON = Date.parse("2024-07-01T12:00:00+01:00");
const MINUTE = 60_000;

// A row holds the device, what it is given at noon, what it must hold at once, how many minutes
// pass, and what it must hold then. In the last row 490 minutes after noon is 20:10, when daylight
// has become SUNSET. Only the attributes named in a row are compared.
it.each<[id: string, given: Attributes, now: Attributes, minutes: number, later: Attributes]>([
  [
    "hallway-motion-sensor",
    { "motion_v1.inMotion": true },
    { "motion_hysteresis_v1.inMotionHysteresis": true },
    5,
    { "motion_v1.inMotion": false, "motion_hysteresis_v1.inMotionHysteresis": false },
  ],
  [
    "leak-sensor",
    { "liquid_leak_detector_v1.isLeaking": "HIGH", "liquid_leak_detector_v1.userFixedAt": NOON },
    { "liquid_leak_detector_v1.isLeaking": "LEAK_FIXED" },
    61,
    { "liquid_leak_detector_v1.isLeaking": "HIGH" },
  ],
  [
    "siren",
    { "siren_v1.alarmActive": true, "siren_v1.warningDuration": 120 },
    { "siren_v1.alarmActive": true },
    2,
    { "siren_v1.alarmActive": false },
  ],
  [
    "elm-road-hub",
    { "physical_device_v1.powerSupply": "REBOOT" },
    { "physical_device_v1.presence": "ABSENT", "physical_device_v1.powerSupply": "AC" },
    1,
    { "physical_device_v1.presence": "PRESENT", "corvel_hub_v1.uptime": 60 },
  ],
  [
    "elm-road-hub-daylight",
    {},
    { "synthetic_device_daylight_state_v1.daylightState": "LIGHT" },
    490,
    { "synthetic_device_daylight_state_v1.daylightState": "SUNSET" },
  ],
])("%s lives on after %o", (id, given, now, minutes, later) => {
  const home = new SimulatedHome();
  const moveTo = (time: number) => {
    // With speed 0 the clock stays where it is put, so the minutes of a row are exact.
    home.clock.set({ now: time, speed: 0 });
    home.live();
  };
  const node = home.graph.get(id);
  if (!node) throw new Error("The home has no such device");
  // The clock has to stand at noon before the change, because the minutes are counted from there.
  moveTo(NOON);
  home.change(node, given);
  expect(attributesOf(node)).toMatchObject(now);
  moveTo(NOON + minutes * MINUTE);
  expect(attributesOf(node)).toMatchObject(later);
});

it("takes the devices of a hub along when it goes, and brings them back", () => {
  const home = new SimulatedHome();
  // The cast to a tuple holds because a missing node throws before the list is complete.
  const [hub, lamp, spare] = ["elm-road-hub", "living-room-light", "spare-valve"].map((id) => {
    const node = home.graph.get(id);
    if (!node) throw new Error(`The home has no ${id}`);
    return node;
  }) as [Node, Node, Node];
  const switchOff = () => home.request(lamp.id, [onOffEncoders.mode("OFF")], { userId: "user-owner" }).status;
  const remove = () => home.request(spare.id, [encodeDelete()], { userId: "user-owner" }).status;
  const presences = () => [lamp, spare].map((node) => attributesOf(node)["physical_device_v1.presence"]);
  home.change(hub, { "physical_device_v1.presence": "ABSENT" });
  // The elements are evaluated from left to right, so both requests are answered before the
  // presences are read. After the hub returns, the valve is therefore read once its removal was
  // accepted, and is ABSENT beside a lamp that is PRESENT.
  expect([switchOff(), remove(), ...presences()]).toEqual(["OFFLINE", "OFFLINE", "ABSENT", "ABSENT"]);
  home.live();
  home.change(hub, { "physical_device_v1.presence": "PRESENT" });
  // It forgets what it doesn't reach itself.
  expect([switchOff(), remove(), ...presences()]).toEqual(["VALID", "VALID", "PRESENT", "ABSENT"]);
});

it.each([
  ["siren", "siren-light"],
  ["hue-bridge", "hue-bridge-desk-light"],
])("takes the lights of a %s along, too", (id, lightId) => {
  const home = new SimulatedHome();
  const read = () => attributesOf(home.graph.get(lightId) as Node)["physical_device_v1.presence"];
  // ABSENT comes first, so that PRESENT has to be a real return and not just the state at the
  // start.
  for (const presence of ["ABSENT", "PRESENT"]) {
    home.change(home.graph.get(id) as Node, { "physical_device_v1.presence": presence });
    expect(read()).toBe(presence);
  }
});

/** What a node is never changes. */
const isReported = ({ attribute }: { attribute: string }) =>
  !["productType", "parentNodeId", "supportedFeatures", "lifeCycleState"].includes(attribute);

it("keeps every item of a home current, whatever a device reports", () => {
  const home = new SimulatedHome().graph.all("elm-road");
  const stale: string[] = [];
  for (const registry of [productRegistry, deviceRegistry]) {
    // The yardstick: it keeps nothing between calls. A node without a profile adds no items.
    const decodeAnew = (nodes: Node[]) =>
      nodes.flatMap((node) => {
        const profile = findProfile(registry, node, nodes);
        return (profile && decode(profile, node, nodes)) ?? [];
      });
    const decodeHome = createHomeDecoder(registry);
    for (const [place, node] of home.entries()) {
      for (const attribute of node.featureAttributes.filter(isReported)) {
        // Brings the decoder back to the unchanged home, so that the next call differs from this
        // one in a single attribute.
        decodeHome(home);
        // The copy exchanges one node and keeps the others as the same objects; home itself stays
        // as it is for the next round.
        const next = home.with(place, withAttributes(node, [{ ...attribute, value: undefined }]));
        // A matcher would double the time that this takes.
        if (!isEqual(decodeHome(next), decodeAnew(next))) stale.push(`${node.id} ${attribute.attribute}`);
      }
    }
  }
  // Collecting the pairs first makes a failure name every stale attribute, not just the first.
  expect(stale).toEqual([]);
});
