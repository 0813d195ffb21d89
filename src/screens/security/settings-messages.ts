import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  title: { id: "security-settings.title", defaultMessage: "Keepward settings" },
  modes: { id: "security-settings.modes", defaultMessage: "What each mode does" },
  sleepContent: {
    id: "security-settings.mode.sleep",
    defaultMessage: "For the night. The alarm sounds when one of these devices notices something.",
  },
  homeContent: {
    id: "security-settings.mode.home",
    defaultMessage: "While somebody is in. The alarm stays silent.",
  },
  awayContent: {
    id: "security-settings.mode.away",
    defaultMessage: "While everybody is out. The alarm sounds when one of these devices notices something.",
  },
  watching: { id: "security-settings.mode.watching", defaultMessage: "On watch: {devices}" },
  nobodyWatching: { id: "security-settings.mode.nobody-watching", defaultMessage: "On watch: no device" },
  modeSettings: { id: "security-settings.mode-settings", defaultMessage: "Mode settings" },
  notifications: { id: "security-settings.notifications", defaultMessage: "Notification settings" },
  gracePeriod: { id: "security-settings.grace-period", defaultMessage: "Grace period" },
  keypadSos: { id: "security-settings.keypad-sos", defaultMessage: "Keypad SOS" },
  keypadPin: { id: "security-settings.keypad-pin", defaultMessage: "My keypad PIN" },
  doubleTapToNavigateHint: {
    id: "application.a11y.double-tap-to-navigate.hint",
    defaultMessage: "Double tap to navigate",
  },
});
