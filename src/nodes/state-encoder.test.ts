/*
 * Checks what the encoders write for a wanted state, mostly by a round trip. A state is encoded
 * into updates, these are applied to a small home as attributes, and the home is decoded again
 * with the real registries and compared with the state. Further tables hold states that must write
 * nothing, and orders whose updates are compared directly. The ids in the home equal the types,
 * and the helpers rely on this.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { toAttributes } from "../../simulator/attributes";
import { encode } from "./encode";
import { corvelCamera, nodeClassType } from "./features";
import { createHomeDecoder } from "./home-decoder";
import { withAttributes } from "./nodes-adapter";
import { deviceRegistry, productRegistry } from "./registries";
import { reported } from "./test-home";
import type { Node, NodeUpdate } from "./types";
import { weekOf } from "./weekly";

/**
 * The clock stands still at this time, so the moment written for an answer to a leak can be
 * compared exactly.
 */
const NOW = Date.parse("2024-07-01T12:00:00Z");
beforeEach(() => void vi.useFakeTimers({ now: NOW }));

/**
 * The given values are spread after the name, so a case could replace the name too.
 */
const node = (id: string, kind: string, values = {}, parentNodeId?: string): Node => ({
  id,
  nodeType: nodeClassType(kind),
  parentNodeId,
  featureAttributes: reported({ "device_management_v1.deviceName": id, ...values }),
});

/**
 * The name in capitals, such as BARK, is the key under which the state of the quenta lists the
 * sensor. The parent ties it to that node.
 */
const soundSensor = (name: string) =>
  node(
    name,
    "sensor",
    { "audio_quenta_software_sensor_config_v1.softwareSensorName": name.toUpperCase() },
    "quenta",
  );

/** One device of each type, with the type as its id. */
const home = [
  node("hub", "hub"),
  node("quenta", "audio.quenta", {}, "hub"),
  soundSensor("bark"),
  soundSensor("glass"),
  node("corvelcamera", "camera", { "physical_device_v1.hardwareIdentifier": "serial" }),
  node("contactsensor", "contact.sensor"),
  node("motionsensor", "motion.sensor"),
  node("leakdetector", "water.leak.detector"),
  node("siren", "siren"),
];

type Type = Parameters<typeof encode>[1];
/**
 * The type is passed twice, the second time as the id of the node to change.
 */
const encodeState = (type: Type, state: object) => encode(type, type, state, home);

/** The home once it has taken the changes. The camera service tells what it was told. */
const take = (updates: NodeUpdate[]) =>
  updates.reduce((nodes, { type, payload }) => {
    // Any other update, such as the creation of a node, can't be applied here. Throwing makes the
    // test fail at once and also narrows the type of the payload.
    if (type !== "NODE_UPDATE" && type !== "CAMERA_UPDATE") throw new Error(type);
    // The camera service gets an object of names and values. It is turned into the list form of a
    // node update, under the camera's feature, so that both kinds take the same way from here.
    const updates =
      type === "NODE_UPDATE"
        ? payload.updates
        : Object.entries(payload.updates).map(([attribute, value]) => ({
            ...corvelCamera,
            attribute,
            value,
          }));
    // Camera updates carry the hardware identifier, which has to be led back to the id of the
    // node. An id that matches no node would change nothing, and the comparison would fail later.
    const id = payload.id === "serial" ? "corvelcamera" : payload.id;
    return nodes.map((other) =>
      other.id === id ? withAttributes(other, reported(toAttributes(updates))) : other,
    );
  }, home);

/**
 * Products are decoded first, so where both lists give an item of the type, the state of the
 * product is the one compared.
 */
const readBack = (type: Type, nodes: Node[]) =>
  [productRegistry, deviceRegistry]
    .flatMap((registry) => createHomeDecoder(registry)(nodes))
    .find((item) => item.type === type)?.state;

// The frozen states make an encoder that alters its input throw. Values of false appear on
// purpose, since they must be written and not taken for missing.
it.each<[Type, object]>([
  ["contactsensor", { name: "Back door", securityZone: "Kitchen", securityPlacement: "Door" }],
  ["motionsensor", { name: "Landing", securityZone: "Landing", sensorLedEnabled: false }],
  ["leakdetector", { name: "Pipe", minDuration: 30, lowLeakSuppressionDuration: 12 }],
  [
    "siren",
    { name: "Loud", securityZone: "Attic", alarmActive: true, warningDuration: 30, sirenLevel: "LOW" },
  ],
  ["siren", { strobeEnabled: false, strobeDutyCycle: 5, strobeLevel: "HIGH", alarmActive: false }],
  ["quenta", { name: "Orbit", mute: true, sensors: { BARK: true, GLASS: false } }],
  ["quenta", Object.freeze({ mute: false, sensors: Object.freeze({ BARK: false, GLASS: true }) })],
  ["hub", { name: "Cupboard", discovery: true, homeKitEnabled: true, homeKitPaired: false }],
  ["hub", { discovery: false }],
  ["corvelcamera", { name: "Garden" }],
  [
    "corvelcamera",
    {
      name: "Garden",
      mode: "PRIVACY",
      scheduleEnabled: false,
      nightVision: "AUTO",
      schedule: weekOf((day) => [
        { start: 5 * day, value: { mode: "ARMED" } },
        { start: 1439, value: { mode: "PRIVACY" } },
      ]),
      notificationSchedule: weekOf(() => [{ start: 390, value: { state: "ENABLE" } }]),
    },
  ],
])("writes a %s so that it reads back: %o", (type, state) => {
  // Only the keys that were written are compared; the decoded state may hold more.
  expect(readBack(type, take(encodeState(type, state)))).toMatchObject(state);
});

// Null, empty text, a fraction, and an answer or a sensor that nobody knows must all be dropped,
// not written as they are.
it.each<[Type, object]>([
  ["contactsensor", { name: null }],
  ["motionsensor", { securityZone: "" }],
  ["leakdetector", { minDuration: 2.5, override: "NONE" }],
  ["siren", { identifyMode: false, name: "" }],
  ["quenta", { sensors: { UNKNOWN: true } }],
  ["corvelcamera", { schedule: null }],
])("writes nothing to a %s for %o", (type, state) => {
  expect(encodeState(type, state)).toEqual([]);
});

// Orders are compared as updates, because readBack returns state alone. The time of an answer to a
// leak, for one, is decoded among the props.
it.each<[Type, object, written: object]>([
  [
    "hub",
    { reboot: false },
    { featureName: "physical_device_v1", attribute: "powerSupply", value: "REBOOT" },
  ],
  ["siren", { identifyMode: true }, { attribute: "identifyModeActive", value: true }],
  ["leakdetector", { override: "LOW_LEAK_FIXED" }, { attribute: "userFixedLowAt", value: NOW }],
])("orders a %s to act on %o", (type, state, written) => {
  // Lengths of arrays must match here, so exactly one update with one change is allowed.
  expect(encodeState(type, state)).toMatchObject([{ payload: { id: type, updates: [written] } }]);
});

it("sends a camera's settings to the camera service and its name to its node", () => {
  // One state is split in two: the mode goes out under the hardware identifier, the name under the
  // id of the node. The schedule of null must not add a third update.
  expect(encodeState("corvelcamera", { name: "Garden", mode: "ARMED", schedule: null })).toMatchObject([
    { type: "CAMERA_UPDATE", payload: { id: "serial", updates: { mode: "ARMED" } } },
    { type: "NODE_UPDATE", payload: { id: "corvelcamera" } },
  ]);
});
