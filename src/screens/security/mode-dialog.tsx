import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { Button } from "@/components/button/button";
import { useLast } from "@/components/modal/use-last";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import { formatMessage } from "@/texts/format-message";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";
import { useForecast } from "./mode-forecast";
import { findModeObject } from "./modes";
import { modeSettingsButton } from "./sheets/mode-settings-button";

const messages = defineMessages({
  away: { id: "security-dashboard.mode-dialog.away", defaultMessage: "Leaving home?" },
  sleep: { id: "security-dashboard.mode-dialog.sleep", defaultMessage: "Going to bed?" },
  home: { id: "security-dashboard.mode-dialog.home", defaultMessage: "Watch over your home again?" },
  armed: {
    id: "security-dashboard.mode-dialog.armed",
    defaultMessage:
      "{seconds, plural, =0 {The alarm is on at once.} one {The alarm is on after # second.} other {The alarm is on after # seconds.}}",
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
export function ModeDialog({ pendingMode, ...props }: ModeDialogProps) {
  const mode = useLast(pendingMode);
  return mode && <Question {...props} mode={mode} isOpen={pendingMode !== undefined} />;
}

interface QuestionProps extends Omit<ModeDialogProps, "pendingMode"> {
  mode: SecurityMode;
  isOpen: boolean;
}

function Question({ mode, isOpen, gracePeriod, onConfirm, onClose }: QuestionProps) {
  const forecast = useForecast(mode);
  const isQuiet = mode === SECURITY_MODES.home;
  const { icon, message } = findModeObject(mode);
  const armed = formatMessage(messages.armed, { seconds: gracePeriod });
  const lines = forecast.isReady ? [armed, ...forecast.lines] : forecast.lines;
  const confirm = {
    title: formatMessage(messages.confirm, { mode: formatMessage(message) }),
    action: () => onConfirm(mode),
  };
  const settings = modeSettingsButton(mode, onClose);
  const [first, second] = forecast.isReady ? [confirm, settings] : [settings, confirm];
  return (
    <ActionSheet
      isModalVisible={isOpen}
      icon={icon}
      title={titles[mode]}
      content={isQuiet ? [messages.quiet] : lines}
      buttons={
        forecast.isReliable || isQuiet ? [confirm] : [first, { ...second, Component: Button.Secondary }]
      }
      onClose={onClose}
    />
  );
}
