import uniqBy from "lodash/uniqBy";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import { getIsSecurityModeValid } from "@/state/security/selectors";
import { getIsTwoStepTriggerActive, type SecurityDevice } from "@/state/security/settings-selectors";
import { getResponders, getTriggers } from "@/state/security/task-selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";

const messages = defineMessages({
  trigger: {
    id: "security-dashboard.forecast.trigger",
    defaultMessage: "From then on it goes off when {devices} notices something.",
  },
  triggers: {
    id: "security-dashboard.forecast.triggers",
    defaultMessage: "From then on it goes off when one of these notices something: {devices}.",
  },
  twoTriggers: {
    id: "security-dashboard.forecast.two-triggers",
    defaultMessage:
      "From then on it goes off when two of these notice something within 5 minutes: {devices}.",
  },
  tooFewTriggers: {
    id: "security-dashboard.forecast.too-few-triggers",
    defaultMessage:
      "It waits until two devices notice something, and only {devices} can. So it won't go off by itself.",
  },
  noTriggers: {
    id: "security-dashboard.forecast.no-triggers",
    defaultMessage: "No device triggers the alarm in this mode yet.",
  },
  offlineTriggers: {
    id: "security-dashboard.forecast.offline-triggers",
    defaultMessage: "All that triggers the alarm in this mode is offline: {devices}.",
  },
  unknown: {
    id: "security-dashboard.invalid-mode.body",
    defaultMessage:
      "Keepward can't do all that this mode asks for. Check that your devices are online and belong to Keepward.",
  },
  responders: {
    id: "security-dashboard.forecast.responders",
    defaultMessage: "Then {devices} {count, plural, one {responds} other {respond}}.",
  },
  noSound: {
    id: "security-dashboard.forecast.no-sound",
    defaultMessage: "Nothing in your home makes a sound then.",
  },
  open: {
    id: "security-dashboard.forecast.open",
    defaultMessage:
      "Open at the moment: {devices}. The alarm notices nothing there until {count, plural, one {it has} other {they have}} been closed.",
  },
  offline: { id: "security-dashboard.forecast.offline", defaultMessage: "Offline at the moment: {devices}." },
});

const say = (text: MessageDescriptor, devices: readonly SecurityDevice[] = []) =>
  formatMessage(text, { devices: devices.map(({ name }) => name).join(", "), count: devices.length });

const isThere = ({ isOffline }: SecurityDevice) => !isOffline;

function sayWhen(triggers: readonly SecurityDevice[], isTwoStep: boolean) {
  if (isTwoStep) return say(triggers.length > 1 ? messages.twoTriggers : messages.tooFewTriggers, triggers);
  return say(triggers.length > 1 ? messages.triggers : messages.trigger, triggers);
}

interface Forecast {
  /** Whether the alarm can work in the mode. */
  isReady: boolean;
  /** What it will do, or why it can't work. */
  lines: string[];
  /** Whether it goes off and is heard, with nothing left to set. */
  isReliable: boolean;
}

/** What the alarm will do in a mode, in words. */
export function useForecast(mode: SecurityMode): Forecast {
  const triggers = useStored(getTriggers, { mode });
  const responders = useStored(getResponders, { mode });
  const isTwoStep = useStored(getIsTwoStepTriggerActive, { mode });
  const isValid = useStored(getIsSecurityModeValid, { mode });
  const stop = (reason: string): Forecast => ({ isReady: false, lines: [reason], isReliable: false });
  if (mode === SECURITY_MODES.away || mode === SECURITY_MODES.sleep) {
    if (triggers.length === 0) return stop(say(messages.noTriggers));
    if (!triggers.some(isThere)) return stop(say(messages.offlineTriggers, triggers));
  }
  if (!isValid) return stop(say(messages.unknown));

  const watching = triggers.filter(isThere);
  const open = watching.filter(({ isOpen }) => isOpen);
  const answering = responders.filter(isThere);
  const away = uniqBy([...triggers, ...responders], "id").filter((device) => !isThere(device));
  const isHeard = answering.some(({ canSound }) => canSound);
  return {
    isReady: true,
    lines: [
      sayWhen(watching, isTwoStep),
      ...(answering.length > 0 ? [say(messages.responders, answering)] : []),
      ...(isHeard ? [] : [say(messages.noSound)]),
      ...(open.length > 0 ? [say(messages.open, open)] : []),
      ...(away.length > 0 ? [say(messages.offline, away)] : []),
    ],
    isReliable: isHeard && watching.length > Number(isTwoStep),
  };
}
