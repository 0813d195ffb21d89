import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { useLast } from "@/components/modal/use-last";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import { formatMessage } from "@/texts/format-message";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { findModeObject } from "./modes";

const messages = defineMessages({
  away: { id: "security-dashboard.mode-dialog.away", defaultMessage: "Leaving home?" },
  sleep: { id: "security-dashboard.mode-dialog.sleep", defaultMessage: "Going to bed?" },
  home: { id: "security-dashboard.mode-dialog.home", defaultMessage: "Watch over your home again?" },
  armed: {
    id: "security-dashboard.mode-dialog.armed",
    defaultMessage:
      "{seconds, plural, =0 {The alarm is on at once.} one {The alarm is on after # second.} other {The alarm is on after # seconds.}}",
  },
  armedDevices: {
    id: "security-dashboard.mode-dialog.armed-devices",
    defaultMessage: "From then on it sounds when one of your devices notices something.",
  },
  quiet: {
    id: "security-dashboard.mode-dialog.quiet",
    defaultMessage: "The alarm stays silent as long as somebody is in.",
  },
  confirm: { id: "security-dashboard.mode-dialog.confirm", defaultMessage: "Set to {mode}" },
});

const titles: Partial<Record<SecurityMode, MessageDescriptor>> = {
  [SECURITY_MODES.away]: messages.away,
  [SECURITY_MODES.sleep]: messages.sleep,
  [SECURITY_MODES.home]: messages.home,
};

interface ModeDialogProps {
  /** The mode that waits for the user's word. */
  pendingMode?: SecurityMode;
  /** How many seconds the household has to leave. */
  gracePeriod: number;
  onConfirm: (mode: SecurityMode) => void;
  onClose: () => void;
}

/** Says what the alarm will do before it does it. */
export function ModeDialog({ pendingMode, gracePeriod, onConfirm, onClose }: ModeDialogProps) {
  const mode = useLast(pendingMode);
  if (!mode) return null;
  const { icon, message } = findModeObject(mode);
  const confirm = formatMessage(messages.confirm, { mode: formatMessage(message) });
  return (
    <ActionSheet
      isModalVisible={pendingMode !== undefined}
      icon={icon}
      title={titles[mode]}
      content={
        mode === SECURITY_MODES.home
          ? [messages.quiet]
          : [formatMessage(messages.armed, { seconds: gracePeriod }), messages.armedDevices]
      }
      buttons={[{ title: confirm, action: () => onConfirm(mode) }]}
      onClose={onClose}
    />
  );
}
