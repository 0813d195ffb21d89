import type { ActivityEvent } from "@/nodes/alarm/alarm-event";
import { securityDevice } from "@/nodes/hub/synthetic-nodes";
import { linksReaders } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import { type Attributes, attributesOf } from "../attributes";
import { Cameras } from "../camera/cameras";
import { NOTICED } from "../camera/events";
import type { SimulatedHome } from "../simulated-home";
import { ALERTS, EVENTS, FLASHING, listOf, MODE, STATE, settingOf } from "./alarm";
import { tellPeople } from "./people";

const NAME = "device_management_v1.deviceName";
const TYPE = "device_management_v1.productType";
const SERIAL = "physical_device_v1.hardwareIdentifier";
const SIREN = "siren_v1.alarmActive";
const SUPPLY = "siren_v1.powerSupplyType";
/** The siren's own note of when it last chirped. */
const CHIRP = "siren_v1.chirpedAt";
const POWER = "on_off_device_v1.mode";
const PRESENCE = "physical_device_v1.presence";
const GRACES = ["ARMING_GRACE", "ALARMING_GRACE"];
const KEYPAD = "keypad_v1.state";

/** What a sensor has noticed, by its new value. */
const noticed: Record<string, { true: string; false: string } | undefined> = {
  "contact_sensor_v1.isOpen": { true: "CONTACT_OPEN", false: "CONTACT_CLOSED" },
  "motion_v1.inMotion": { true: "MOTION_STARTED", false: "MOTION_ENDED" },
};

/** What a keypad shows. */
function displayOf({ [STATE]: state, [MODE]: mode }: Attributes): string {
  if (state === "ARMING_GRACE") return "EXIT_DELAY";
  if (state === "ALARMING_GRACE") return "ENTRY_DELAY";
  if (state === "ALARMING") return mode === "SOS" ? "SOS" : "IN_ALARM";
  if (mode === "AWAY") return "FULL_ARMED";
  return mode === "ASLEEP" ? "PARTIAL_ARMED" : "DISARM";
}
/** What somebody at the keypad wants. */
const wishes: Record<string, string | undefined> = {
  FULL_ARMED: "AWAY",
  PARTIAL_ARMED: "ASLEEP",
  DISARM: "HOME",
  SOS: "SOS",
};

/** Lets the alarm of each home hear its sensors, sound its sirens and listen to its keypad. */
export const connectAlarm = (home: SimulatedHome): (() => void) => {
  const { graph } = home;

  function change({ id }: Node, given: Attributes): void {
    const node = graph.get(id);
    if (node) home.change(node, given);
  }

  /** While nothing has happened, only what starts something counts, and only from a sensor that the mode listens to. */
  function hear(alarm: Node, sensor: Node, eventType: string): void {
    const held = attributesOf(alarm);
    const events = (held[EVENTS] ?? []) as ActivityEvent[];
    const isAlert = ALERTS.includes(eventType) && listOf(held, "triggeringDevices").includes(sensor.id);
    if (held[STATE] === "ARMING_GRACE" || (events.length === 0 && !isAlert)) return;
    const { [NAME]: deviceName, [SERIAL]: deviceNodeAddress } = attributesOf(sensor);
    const event = {
      deviceNodeID: sensor.id,
      deviceName,
      deviceNodeAddress,
      deviceNodeType: sensor.nodeType,
      eventType,
      timestamp: new Date(home.now()).toISOString(),
    };
    change(alarm, { [EVENTS]: [...events, event] });
  }

  const cameras = new Cameras(home);
  const isCamera = (device: Node) => cameras.all().includes(device);
  const isLight = (device: Node) => attributesOf(device)[TYPE] === "LIGHT";

  /** Chosen lights and plugs go on with the alarm, and are as before afterwards. */
  function light(alarm: Node): void {
    const held = attributesOf(alarm);
    const isAlarming = held[STATE] === "ALARMING";
    const isFlashing = held[STATE] === "ALARMING_GRACE" && held[FLASHING] === true;
    const key = `lit by ${alarm.id}`;
    const before = (home.choices.get(key) ?? {}) as Record<string, unknown>;
    const wanted = graph.all(alarm.homeId).filter((device) => {
      const isChosen = listOf(held, "alarmingDevices").includes(device.id) && POWER in attributesOf(device);
      return isChosen && (isAlarming || (isFlashing && isLight(device)));
    });
    const next = Object.fromEntries(
      wanted.map((device) => [device.id, before[device.id] ?? attributesOf(device)[POWER]]),
    );
    home.choices.set(key, next);
    for (const device of wanted) change(device, { [POWER]: "ON" });
    for (const [id, mode] of Object.entries(before)) {
      const device = graph.get(id);
      if (device && !(id in next)) change(device, { [POWER]: mode });
    }
  }

  /** Cameras of the alarm watch in the modes that want them to. Chosen ones sound with it. */
  function guide(alarm: Node, isNewMode: boolean): void {
    const held = attributesOf(alarm);
    const members = new Set(linksReaders.links(alarm.featureAttributes)?.map(({ boundNode }) => boundNode));
    for (const camera of cameras.all().filter(({ id }) => members.has(id))) {
      const record = cameras.recordOf(camera);
      const isWatching = listOf(held, "monitoringCameras").includes(camera.id);
      if (isNewMode) cameras.setMode(record, isWatching ? "ARMED" : "PRIVACY");
      const isChosen = listOf(held, "alarmingDevices").includes(camera.id) && record.settings.soundAlert;
      if (held[STATE] === "ALARMING" && isChosen) cameras.play(record, "HOUSE_ALARM");
    }
  }

  /** A mode that has no sensor in reach can't guard the home. */
  function checkModes(alarm: Node): void {
    const held = attributesOf(alarm);
    const isInReach = (id: string) => {
      const device = graph.get(id);
      return device !== undefined && attributesOf(device)[PRESENCE] === "PRESENT";
    };
    const validity = ["away", "asleep"].map((mode) => {
      const triggers = held[`${mode}_mode_configuration_v1.triggeringDevices`] as string[] | undefined;
      return [`${mode}_mode_configuration_v1.isValid`, (triggers ?? []).some(isInReach)];
    });
    change(alarm, Object.fromEntries(validity));
  }

  function show(alarm: Node): void {
    const held = attributesOf(alarm);
    const isOn = held[STATE] === "ALARMING";
    const isChirping =
      GRACES.includes(String(held[STATE])) && settingOf(held, "alarmingGraceChirp") === "ON_GRACE_START";
    const sirens = listOf(held, "alarmingDevices");
    for (const device of graph.all(alarm.homeId)) {
      const { [SIREN]: isSounding, [KEYPAD]: display } = attributesOf(device);
      const isWanted = isOn && sirens.includes(device.id);
      if (isSounding !== undefined && isSounding !== isWanted) change(device, { [SIREN]: isWanted });
      if (isSounding !== undefined && isChirping) {
        change(device, { [CHIRP]: new Date(home.now()).toISOString() });
      }
      const next = displayOf(held);
      if (display !== undefined && display !== next) change(device, { [KEYPAD]: next });
    }
  }

  /** The light of a siren needs the mains. */
  function dimSiren(device: Node): void {
    const siren = graph.get(device.parentNodeId ?? "") ?? device;
    if (attributesOf(siren)[SUPPLY] !== "BATTERY") return;
    for (const lamp of graph.all(siren.homeId).filter(({ parentNodeId }) => parentNodeId === siren.id)) {
      if (attributesOf(lamp)[POWER] === "ON") change(lamp, { [POWER]: "OFF" });
    }
  }

  return graph.subscribe((event) => {
    if (event.type !== "changed") return;
    const { node, attributes } = event;
    const alarm = graph.all(node.homeId).find(securityDevice.isProfile);
    if (!alarm) return;
    const changed = attributesOf({ ...node, featureAttributes: attributes });
    if (node === alarm) {
      if (changed[STATE] || changed[MODE]) {
        show(alarm);
        light(alarm);
        guide(alarm, changed[MODE] !== undefined);
        tellPeople(home, alarm, changed);
      }
      if (Object.keys(changed).some((name) => name.endsWith(".triggeringDevices"))) checkModes(alarm);
      return;
    }
    if (changed[PRESENCE]) checkModes(alarm);
    if (changed[SUPPLY] || changed[POWER]) dimSiren(node);
    for (const [name, value] of Object.entries(changed)) {
      const eventType = noticed[name]?.[value ? "true" : "false"];
      if (eventType) hear(alarm, node, eventType);
    }
    if (changed[NOTICED] && isCamera(node)) hear(alarm, node, "MOTION_DETECTED");
    const mode = wishes[String(changed[KEYPAD])];
    if (mode && changed[KEYPAD] !== displayOf(attributesOf(alarm))) change(alarm, { [MODE]: mode });
  });
};
