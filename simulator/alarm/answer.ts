/*
 * Turns the state of the alarm into changes on the other devices of its home. The returned
 * function is called after a change of state or mode; it reads the alarm's attributes and updates
 * sirens and keypads, then lights and plugs, then cameras. What lights and plugs did before is
 * kept in the choices of the home between calls, so that it can be put back when the alarm no
 * longer wants them.
 */
import { linksReaders } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import { type Attributes, attributesOf, POWER, TYPE } from "../attributes";
import type { Cameras } from "../camera/cameras";
import type { SimulatedHome } from "../simulated-home";
import { FLASHING, listOf, MODE, STATE, settingOf } from "./alarm";

const SIREN = "siren_v1.alarmActive";
/** The siren's own note of when it last chirped. */
const CHIRP = "siren_v1.chirpedAt";
const FLASH = "identify_device_v1.identifyModeActive";
const FLASH_SECONDS = "identify_device_v1.identifyModeActiveDurationInSeconds";
/** In seconds. */
const LONGEST_ALARM = 3600;
const GRACES = ["ARMING_GRACE", "ALARMING_GRACE"];
export const KEYPAD = "keypad_v1.state";

/** What a keypad shows. */
export function displayOf({ [STATE]: state, [MODE]: mode }: Attributes): string {
  // The state goes before the mode, because delays and alarms look the same in each mode except
  // SOS. Only when none is going on does the mode decide, and both HOME and UNARMED end as DISARM.
  if (state === "ARMING_GRACE") return "EXIT_DELAY";
  if (state === "ALARMING_GRACE") return "ENTRY_DELAY";
  if (state === "ALARMING") return mode === "SOS" ? "SOS" : "IN_ALARM";
  if (mode === "AWAY") return "FULL_ARMED";
  return mode === "ASLEEP" ? "PARTIAL_ARMED" : "DISARM";
}

/** Has the devices of a home do what its alarm wants of them, now that its state or its mode has changed. */
export function answerAlarm(home: SimulatedHome, cameras: Cameras) {
  const { graph } = home;
  const isLight = (device: Node) => attributesOf(device)[TYPE] === "LIGHT";
  const turn = (device: Node, mode: unknown, isFlashing: boolean) =>
    home.change(device, {
      [POWER]: mode,
      ...(FLASH in attributesOf(device) && { [FLASH]: isFlashing, [FLASH_SECONDS]: LONGEST_ALARM }),
    });

  /** Chosen lights flash and plugs go on with the alarm. Afterwards they are as before. */
  function light(alarm: Node): void {
    const held = attributesOf(alarm);
    const isAlarming = held[STATE] === "ALARMING";
    const isFlashing = held[STATE] === "ALARMING_GRACE" && held[FLASHING] === true;
    const key = `lit by ${alarm.id}`;
    const before = (home.choices.get(key) ?? {}) as Record<string, unknown>;
    // During the entry delay only lights are wanted, and only if flashing is enabled. A chosen
    // plug waits for ALARMING.
    const wanted = graph.all(alarm.homeId).filter((device) => {
      const isChosen = listOf(held, "alarmingDevices").includes(device.id) && POWER in attributesOf(device);
      return isChosen && (isAlarming || (isFlashing && isLight(device)));
    });
    // An earlier note wins over the present value. A light that was OFF and already flashes in the
    // entry delay is ON when the alarm goes off, and reading it again would lose the OFF.
    const next = Object.fromEntries(
      wanted.map((device) => [device.id, before[device.id] ?? attributesOf(device)[POWER]]),
    );
    home.choices.set(key, next);
    for (const device of wanted) turn(device, "ON", true);
    // Puts back whatever was lit before and is no longer wanted. Devices that have left the graph
    // are skipped.
    for (const [id, mode] of Object.entries(before)) {
      const device = graph.get(id);
      if (device && !(id in next)) turn(device, mode, false);
    }
  }

  /** Cameras of the alarm watch in the modes that want them to. Chosen ones sound with it. */
  function guide(alarm: Node, isNewMode: boolean): void {
    const held = attributesOf(alarm);
    const members = new Set(linksReaders.links(alarm.featureAttributes)?.map(({ boundNode }) => boundNode));
    for (const camera of cameras.all().filter(({ id }) => members.has(id))) {
      const record = cameras.recordOf(camera);
      const isWatching = listOf(held, "monitoringCameras").includes(camera.id);
      // Only a new mode sets the cameras. A mere change of state, such as from ARMING_GRACE to
      // ARMED, leaves their mode alone.
      if (isNewMode) cameras.setMode(record, isWatching ? "ARMED" : "PRIVACY");
      const isChosen = listOf(held, "alarmingDevices").includes(camera.id) && record.settings.soundAlert;
      if (held[STATE] === "ALARMING" && isChosen) cameras.play(record, "HOUSE_ALARM");
    }
  }

  /** Sirens sound, or chirp, and keypads show how the alarm is. */
  function show(alarm: Node): void {
    const held = attributesOf(alarm);
    const isOn = held[STATE] === "ALARMING";
    const isChirping =
      GRACES.includes(String(held[STATE])) && settingOf(held, "alarmingGraceChirp") === "ON_GRACE_START";
    const sirens = listOf(held, "alarmingDevices");
    for (const device of graph.all(alarm.homeId)) {
      // A device counts as a siren or a keypad by having the attribute at all, so undefined means
      // that it is neither.
      const { [SIREN]: isSounding, [KEYPAD]: display } = attributesOf(device);
      const isWanted = isOn && sirens.includes(device.id);
      // Writes only a difference, since switching on a siren that already sounds would make it
      // start its duration afresh.
      if (isSounding !== undefined && isSounding !== isWanted) home.change(device, { [SIREN]: isWanted });
      // Each siren of the home chirps, even one that is not among the alarming devices.
      if (isSounding !== undefined && isChirping) {
        home.change(device, { [CHIRP]: new Date(home.now()).toISOString() });
      }
      const next = displayOf(held);
      if (display !== undefined && display !== next) home.change(device, { [KEYPAD]: next });
    }
  }

  return (alarm: Node, isNewMode: boolean): void => {
    show(alarm);
    light(alarm);
    guide(alarm, isNewMode);
  };
}
