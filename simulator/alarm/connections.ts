/*
 * Listens to the changes in the graph and carries them to and from the alarm of the same home.
 * What a sensor or camera notices is added to the alarm's events, and a button at the keypad
 * becomes a new mode. When the alarm itself changes state or mode, its devices answer and people
 * are told. These steps write to the graph in turn, so the handler also meets its own changes and
 * has to stop there.
 */
import type { ActivityEvent } from "@/nodes/alarm/alarm-event";
import { securityDevice } from "@/nodes/hub/synthetic-nodes";
import type { Node } from "@/nodes/types";
import { attributesOf, NAME, POWER, PRESENCE } from "../attributes";
import { Cameras } from "../camera/cameras";
import { NOTICED } from "../camera/events";
import type { SimulatedHome } from "../simulated-home";
import { ALERTS, EVENTS, listOf, MODE, STATE } from "./alarm";
import { answerAlarm, displayOf, KEYPAD } from "./answer";
import { tellPeople } from "./people";

const SERIAL = "physical_device_v1.hardwareIdentifier";
const SUPPLY = "siren_v1.powerSupplyType";

/** What a sensor has noticed, by its new value. */
const noticed: Record<string, { true: string; false: string } | undefined> = {
  "contact_sensor_v1.isOpen": { true: "CONTACT_OPEN", false: "CONTACT_CLOSED" },
  "motion_v1.inMotion": { true: "MOTION_STARTED", false: "MOTION_ENDED" },
};

/** What somebody at the keypad wants. */
const wishes: Record<string, string | undefined> = {
  FULL_ARMED: "AWAY",
  PARTIAL_ARMED: "ASLEEP",
  DISARM: "HOME",
  SOS: "SOS",
};

/** Lets the alarm of each home hear its sensors, have its devices answer, and listen to its keypad. */
export const connectAlarm = (home: SimulatedHome): (() => void) => {
  const { graph } = home;
  const cameras = new Cameras(home);
  const isCamera = (device: Node) => cameras.all().includes(device);
  const answer = answerAlarm(home, cameras);

  /** While nothing has happened, only what starts something counts, and only from a sensor that the mode listens to. */
  function hear(alarm: Node, sensor: Node, eventType: string): void {
    const held = attributesOf(alarm);
    const events = (held[EVENTS] ?? []) as ActivityEvent[];
    const isAlert = ALERTS.includes(eventType) && listOf(held, "triggeringDevices").includes(sensor.id);
    // After the first event any sensor is written down, and closings too: a door that opens and
    // closes leaves two events. During ARMING_GRACE nothing is.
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
    // Hands over the whole list, old events included, because the new value replaces the old one.
    // The alarm's own rules then decide whether it is enough.
    home.change(alarm, { [EVENTS]: [...events, event] });
  }

  /** A mode that has no sensor in reach can't guard the home. */
  function checkModes(alarm: Node): void {
    const held = attributesOf(alarm);
    const isInReach = (id: string) => {
      const device = graph.get(id);
      return device !== undefined && attributesOf(device)[PRESENCE] === "PRESENT";
    };
    // Only these two modes depend on sensors. One trigger that is present is enough, and a mode
    // without triggers is invalid.
    const validity = ["away", "asleep"].map((mode) => {
      const triggers = held[`${mode}_mode_configuration_v1.triggeringDevices`] as string[] | undefined;
      return [`${mode}_mode_configuration_v1.isValid`, (triggers ?? []).some(isInReach)];
    });
    home.change(alarm, Object.fromEntries(validity));
  }

  /** The light of a siren needs the mains. */
  function dimSiren(device: Node): void {
    const siren = graph.get(device.parentNodeId ?? "") ?? device;
    if (attributesOf(siren)[SUPPLY] !== "BATTERY") return;
    for (const lamp of graph.all(siren.homeId).filter(({ parentNodeId }) => parentNodeId === siren.id)) {
      if (attributesOf(lamp)[POWER] === "ON") home.change(lamp, { [POWER]: "OFF" });
    }
  }

  return graph.subscribe((event) => {
    if (event.type !== "changed") return;
    const { node, attributes } = event;
    const alarm = graph.all(node.homeId).find(securityDevice.isProfile);
    if (!alarm) return;
    // Holds just the attributes of this change, so the tests below ask what has changed and not
    // what the node holds.
    const changed = attributesOf({ ...node, featureAttributes: attributes });
    if (node === alarm) {
      if (changed[STATE] || changed[MODE]) {
        answer(alarm, changed[MODE] !== undefined);
        tellPeople(home, alarm, changed);
      }
      // The isValid that checkModes writes doesn't match this ending, so the check doesn't set
      // itself off again.
      if (Object.keys(changed).some((name) => name.endsWith(".triggeringDevices"))) checkModes(alarm);
      return;
    }
    // Any device may be a trigger of a mode, so each change of presence has the modes checked.
    if (changed[PRESENCE]) checkModes(alarm);
    if (changed[SUPPLY] || changed[POWER]) dimSiren(node);
    for (const [name, value] of Object.entries(changed)) {
      const eventType = noticed[name]?.[value ? "true" : "false"];
      if (eventType) hear(alarm, node, eventType);
    }
    if (changed[NOTICED] && isCamera(node)) hear(alarm, node, "MOTION_DETECTED");
    const mode = wishes[String(changed[KEYPAD])];
    // The alarm's own writes to the keypad come through here as well. They equal what it should
    // display and are ignored; without this test, showing DISARM for UNARMED would switch the mode
    // to HOME.
    if (mode && changed[KEYPAD] !== displayOf(attributesOf(alarm))) home.change(alarm, { [MODE]: mode });
  });
};
