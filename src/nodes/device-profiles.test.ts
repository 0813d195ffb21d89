/*
 * Checks which products and devices the two registries make of small homes, by running hand-made
 * nodes through the whole decoding and comparing the items that come out. One helper builds the
 * nodes and reports their values at the same time T, so expected times are T or an offset from it.
 * The decoders get the full list of nodes on each call, since an item can depend on its parent,
 * its children or a node that links to it.
 */
import { expect, it } from "vitest";
import { nodeClassType } from "./features";
import { createHomeDecoder } from "./home-decoder";
import { deviceRegistry, productRegistry } from "./registries";
import { reported } from "./test-home";
import type { Node } from "./types";

const T = 10_000_000;
const PRESENCE = "physical_device_v1.presence";
const MODEL = "physical_device_v1.model";
const ONLINE = { [PRESENCE]: "PRESENT" };

/**
 * The given values are spread after the name, so a case can replace the name that otherwise equals
 * the id.
 */
const node = (id: string, kind: string, values: Record<string, unknown>, parentNodeId?: string): Node => ({
  id,
  nodeType: nodeClassType(kind),
  parentNodeId,
  featureAttributes: reported({ "device_management_v1.deviceName": id, ...values }, T),
});
const products = createHomeDecoder(productRegistry);
const devices = createHomeDecoder(deviceRegistry);

const IN_MOTION = "motion_v1.inMotion";
const IN_MOTION_HYSTERESIS = "motion_hysteresis_v1.inMotionHysteresis";

// Hysteresis outweighs the sensor's own word: with inMotion false and inMotionHysteresis true, the
// motion still runs from T. Without it, inMotion false puts the end 300_000 before the report, at
// 9_700_000. An absent sensor keeps that end and adds offline; with no motion value there are no
// times.
it.each([
  [
    { ...ONLINE, [IN_MOTION]: true },
    { status: true, start: T },
  ],
  [
    { ...ONLINE, [IN_MOTION]: false },
    { status: false, end: T - 300_000 },
  ],
  [
    { ...ONLINE, [IN_MOTION]: false, [IN_MOTION_HYSTERESIS]: true },
    { status: true, start: T },
  ],
  [
    { [PRESENCE]: "ABSENT", [IN_MOTION]: false },
    { status: false, end: T - 300_000, offline: T },
  ],
  [ONLINE, { status: false }],
])("tells the last motion by %o", (values, motion) => {
  expect(products([node("motion", "motion.sensor", values)])[0]?.props.motion).toEqual(motion);
});

it("knows an open contact by its own word only", () => {
  const statuses = [{ "contact_sensor_v1.isOpen": true }, { "contact_sensor_v1.isOpen": false }, {}].map(
    (values) => products([node("contact", "contact.sensor", values)])[0]?.props,
  );
  // A contact that has reported nothing counts as closed, but has no time of change.
  expect(statuses.map((props) => [props?.status, props?.statusChanged])).toEqual([
    ["OPEN", T],
    ["CLOSED", T],
    ["CLOSED", undefined],
  ]);
});

it("counts to the alarm what its node names", () => {
  const members = ["front-door", "garden"];
  const home = [
    node("front-door", "contact.sensor", {}),
    node("back-door", "contact.sensor", {}),
    node("garden", "camera", {}),
    node("hallway", "camera", {}),
  ];
  const alarm = node("alarm", "synthetic.security.device", {
    "links_v1.links": members.map((boundNode) => ({ boundNode })),
  });
  const membersIn = (nodes: Node[]) =>
    devices(nodes)
      .filter(({ props }) => props.isSecurityLite)
      .map(({ id }) => id);
  expect(membersIn([...home, alarm])).toEqual(members);
  // Five nodes give four items, because the alarm's node makes no device of its own. Among the
  // members, the camera gets a zone and the contact doesn't.
  expect(devices([...home, alarm]).map(({ state }) => state.securityZone)).toEqual([
    undefined,
    undefined,
    "Cameras",
    undefined,
  ]);
  expect(membersIn([...home, { ...alarm, featureAttributes: [] }])).toEqual([]);
  expect(membersIn(home)).toEqual([]);
});

const SERVICE_ERROR = "__internal_corvel_camera_v1.error";

it.each([
  [{ response: { code: 503, message: "Unavailable" } }, "503 - Unavailable"],
  [{ status: "FETCH_ERROR", error: "Network" }, "FETCH_ERROR - Network"],
])("shows a camera whose settings can't be read as failing: %o", (failure, error) => {
  // The failure shows in error beside online true: a camera that is present stays online though
  // its settings can't be read.
  const [camera] = products([node("garden", "camera", { ...ONLINE, [SERVICE_ERROR]: failure })]);
  expect(camera).toMatchObject({ error, props: { online: true }, state: { name: "garden" } });
});

const BOILER_FEATURES = ["connected_boiler_configuration_v1", "connected_boiler_status_v1"];
const SUPPORTED = "device_management_v1.supportedFeatures";

it.each([
  ["connected.boiler", { [MODEL]: "RB01" }, ["NOTIFICATIONS", "HEAT_SAGE_FULL"], false],
  ["connected.boiler", { [MODEL]: "PYE006" }, ["NOTIFICATIONS", "CHANGE_WIFI", "HEAT_SAGE_WIFI"], false],
  ["connected.boiler", { [MODEL]: "X" }, [], false],
  // The lite edition is what its parent is.
  ["thermostat", { [MODEL]: "X", [SUPPORTED]: BOILER_FEATURES }, ["NOTIFICATIONS", "HEAT_SAGE_LITE"], true],
])("knows the edition of a %s with %o", (kind, values, capabilities, online) => {
  // The first three rows give the monitor no presence, so it is offline although this parent is
  // present. The last row takes both the presence and the model RB03 from the parent.
  const parent = node("device", "device", { ...ONLINE, [MODEL]: "RB03" });
  const home = [parent, node("monitor", kind, values, "device")];
  const [monitor] = products(home);
  expect(monitor).toMatchObject({
    type: "heatsage",
    props: { capabilities: ["INFORMATION", "RENAME", ...capabilities], online },
  });
  expect(devices(home)[0]?.props.model).toBe(online ? "RB03" : values[MODEL]);
});

it("knows an audio hub by the hub that it is part of", () => {
  const hub = node("Orbit", "hub", { ...ONLINE, [MODEL]: "QUENTA" });
  const audio = node("audio", "audio.quenta", {}, "Orbit");
  const sensor = (id: string, values: object) =>
    node(
      id,
      "sensor",
      { "audio_quenta_software_sensor_config_v1.softwareSensorName": "BARK", ...values },
      "audio",
    );
  // Both nodes are called BARK. The expected state is false although the old one has mode ON, so
  // the later node, which has no mode, decides.
  const sensors = [
    sensor("old", { "on_off_device_v1.mode": "ON" }),
    sensor("new", { "audio_quenta_software_sensor_activity_v1.isActive": true }),
  ];
  expect(products([hub, audio, ...sensors])).toMatchObject([
    {
      type: "quenta",
      props: { online: true, model: "QUENTA", sensors: { BARK: { active: true } } },
      state: { name: "Orbit", sensors: { BARK: false } },
    },
  ]);
  // Without its hub in the list, the audio node makes no product.
  expect(products([audio])).toEqual([]);
});

it("takes an energy display offline once the household has moved out", () => {
  const onlineWith = (circumstance: string) => {
    const display = node("display", "cad", {
      ...ONLINE,
      "change_of_circumstances_v1.circumstance": circumstance,
    });
    return [products([display])[0]?.props.online, devices([display])[0]?.props.online];
  };
  // The display reports PRESENT in both calls, so false can come only from the circumstance.
  expect(onlineWith("CHANGE_OF_TENANCY")).toEqual([false, false]);
  expect(onlineWith("NONE")).toEqual([true, true]);
});
