import { defineMessages } from "@/texts/messages";

export const pinMessages = defineMessages({
  notMatching: {
    id: "user.pins.not-matching",
    defaultMessage: "Your new PIN codes don't match. Please check and try again.",
  },
  pinChanged: { id: "user.pin-changed", defaultMessage: "Your PIN was successfully changed" },
  pinNotChanged: {
    id: "user.pin-not-changed",
    defaultMessage: "Your PIN hasn't been changed. Please try again.",
  },
  wishDropped: {
    id: "user.pins.wish-dropped",
    defaultMessage: "What you asked for outside of the app hasn't been done. Please try again.",
  },
  pinTooManyAttempts: {
    id: "user.pin-error",
    defaultMessage: "Too many wrong attempts, please log in again",
  },
});

/** What is done with the right PIN besides. It names nothing of the home, as anybody may read it. */
export const wishMessages = defineMessages({
  alarmToHome: {
    id: "user.pins.alarm-to-home",
    defaultMessage: "Unlocking also sets the alarm to Home.",
  },
  stopAlarm: { id: "user.pins.stop-alarm", defaultMessage: "Unlocking also stops the alarm." },
  quickAction: { id: "user.pins.quick-action", defaultMessage: "Unlocking also runs a Quick Action." },
});
