import type { ActivityEvent } from "@/nodes/alarm/alarm-event";
import { securityDevice } from "@/nodes/hub/synthetic-nodes";
import type { Node } from "@/nodes/types";
import { type Attributes, attributesOf } from "../attributes";
import type { SimulatedHome } from "../simulated-home";
import { EVENTS, listOf, MODE, STATE } from "./alarm";

const NAME = "device_management_v1.deviceName";
const SERIAL = "physical_device_v1.hardwareIdentifier";
const SIREN = "siren_v1.alarmActive";
const KEYPAD = "keypad_v1.state";

/** What a sensor has noticed, by its new value. */
const noticed: Record<string, { true: string; false: string } | undefined> = {
  "contact_sensor_v1.isOpen": { true: "CONTACT_OPEN", false: "CONTACT_CLOSED" },
  "motion_v1.inMotion": { true: "MOTION_STARTED", false: "MOTION_ENDED" },
};
const STARTS = ["CONTACT_OPEN", "MOTION_STARTED"];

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
    const isAlert = STARTS.includes(eventType) && listOf(held, "triggeringDevices").includes(sensor.id);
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

  function show(alarm: Node): void {
    const held = attributesOf(alarm);
    const isOn = held[STATE] === "ALARMING";
    const sirens = listOf(held, "alarmingDevices");
    for (const device of graph.all(alarm.homeId)) {
      const { [SIREN]: isSounding, [KEYPAD]: display } = attributesOf(device);
      const isWanted = isOn && sirens.includes(device.id);
      if (isSounding !== undefined && isSounding !== isWanted) change(device, { [SIREN]: isWanted });
      const next = displayOf(held);
      if (display !== undefined && display !== next) change(device, { [KEYPAD]: next });
    }
  }

  return graph.subscribe((event) => {
    if (event.type !== "changed") return;
    const { node, attributes } = event;
    const alarm = graph.all(node.homeId).find(securityDevice.isProfile);
    if (!alarm) return;
    const changed = attributesOf({ ...node, featureAttributes: attributes });
    if (node === alarm) {
      if (changed[STATE] || changed[MODE]) show(alarm);
      return;
    }
    for (const [name, value] of Object.entries(changed)) {
      const eventType = noticed[name]?.[value ? "true" : "false"];
      if (eventType) hear(alarm, node, eventType);
    }
    const mode = wishes[String(changed[KEYPAD])];
    if (mode && changed[KEYPAD] !== displayOf(attributesOf(alarm))) change(alarm, { [MODE]: mode });
  });
};
