import { defineMessages } from "@/texts/messages";

export const childLockMessages = defineMessages({
  description: {
    id: "trv-child-lock.description",
    defaultMessage:
      "Lock your Radiator Valve to stop anyone adjusting the temperature directly using the dial. You can still control your Radiator Valve in the app.",
  },
  toggle: { id: "trv-child-lock.toggle-text", defaultMessage: "Child lock" },
});

export const orientationMessages = defineMessages({
  description: {
    id: "trv-orientation.description",
    defaultMessage:
      "Your Radiator Valve needs to know how it's mounted to measure the temperature accurately. Choose the picture that looks like your radiator.",
  },
  vertical: { id: "trv-orientation.vertical", defaultMessage: "Vertical" },
  horizontal: { id: "trv-orientation.horizontal", defaultMessage: "Horizontal" },
  buttonHint: {
    id: "trv-orientation.button-hint",
    defaultMessage: "Double tap if your Radiator Valve is mounted like this: {orientation}",
  },
});

export const groupMessages = defineMessages({
  valveGroup: { id: "trv-group.name", defaultMessage: "Radiator Valve group" },
});
