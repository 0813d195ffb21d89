/*
 * Works out which hint a security device gets, if any, together with a handler that opens the
 * screen where the matter can be settled. readTask gathers the facts from the store, and useTask
 * turns them into texts. A keypad in the security system is told who answers its SOS, and this
 * case comes before the check for idle devices. Other devices get a hint only while they are idle.
 */
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { SECURITY_MODES } from "@/nodes/alarm/security-state";
import { typeNames } from "@/nodes/profile";
import { getDeviceType } from "@/state/devices/field-selectors";
import type { RootState } from "@/state/root-reducer";
import { getIsDeviceInSecurity } from "@/state/security/selectors";
import { getIsIdle, getResponders } from "@/state/security/task-selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";

const messages = defineMessages({
  silent: {
    id: "security-task.silent",
    defaultMessage: "It stays silent until you choose in which modes it sounds.",
  },
  idle: {
    id: "security-task.idle",
    defaultMessage: "It does nothing for your alarm until you choose in which modes it helps.",
  },
  chooseModes: { id: "security-task.choose-modes", defaultMessage: "Choose its modes" },
  sos: {
    id: "security-task.sos",
    defaultMessage:
      "When somebody presses SOS on it, {devices} {count, plural, one {responds} other {respond}}.",
  },
  silentSos: {
    id: "security-task.sos.silent",
    defaultMessage: "When somebody presses SOS on it, no device responds.",
  },
  chooseAnswer: { id: "security-task.choose-answer", defaultMessage: "Choose what SOS does" },
});

/**
 * The text is already formatted, since it may carry values, while choose.text is still a
 * descriptor that has to be formatted where it is shown.
 */
interface Task {
  text: string;
  /** Leads to where that can be changed. */
  choose: { text: MessageDescriptor; onPress: () => void };
}

const openModes = () => void corvelNavigate.pushOrPopToRoute(screenIds.securityModeSettings);
const openSos = () => void corvelNavigate.pushOrPopToRoute(screenIds.securityKeypadSosSettings);

/**
 * useTask relies on three meanings of answering: undefined for whatever isn't a keypad in the
 * security system, an empty list when no responder is online, and otherwise the names of the
 * online ones. A keypad outside the security system is therefore judged by isIdle like other
 * devices.
 */
function readTask(state: RootState, id: string) {
  const type = getDeviceType(state, { id });
  const isKeypad = type === typeNames.KEYPAD && getIsDeviceInSecurity(state, { id });
  return {
    isIdle: getIsIdle(state, { id }),
    isSiren: type === typeNames.SIREN,
    /** What answers a call for help from it. */
    answering: isKeypad
      ? getResponders(state, { mode: SECURITY_MODES.sos }).flatMap(({ name, isOffline }) =>
          isOffline ? [] : [name],
        )
      : undefined,
  };
}

/** What a device of the alarm has still to be given to do, and what a keypad calls. */
export function useTask(id: string): Task | undefined {
  const { isIdle, isSiren, answering } = useStored(readTask, id);
  // An empty list is truthy, so a keypad that nobody answers comes in here too and gets silentSos.
  // With the names Siren and Lamp, devices is "Siren, Lamp" and count is 2, which selects
  // "respond".
  if (answering) {
    const values = { devices: answering.join(", "), count: answering.length };
    return {
      text: formatMessage(answering.length > 0 ? messages.sos : messages.silentSos, values),
      choose: { text: messages.chooseAnswer, onPress: openSos },
    };
  }
  if (!isIdle) return undefined;
  return {
    text: formatMessage(isSiren ? messages.silent : messages.idle),
    choose: { text: messages.chooseModes, onPress: openModes },
  };
}
