import { defineMessages } from "@/texts/messages";

/** The texts of lists of automations. */
export const messages = defineMessages({
  noActionsTitle: { id: "my-actions.no-actions-title", defaultMessage: "Set up your first action" },
  noActionsDescriptionBottom: {
    id: "my-actions.no-actions-description-bottom",
    defaultMessage: "Tap + to get started.",
  },
  voiceoverDiscoverActionsButton: {
    id: "my-actions.voiceover-discover-actions-button",
    defaultMessage: "Add an action",
  },
  removeAction: { id: "my-actions.remove", defaultMessage: "Remove {name}" },
  removeActionTitle: { id: "my-actions.remove-title", defaultMessage: "Remove “{name}”?" },
  removeActionText: {
    id: "my-actions.remove-text",
    defaultMessage: "Your home won't do this by itself any more.",
  },
  removeQuickActionText: {
    id: "my-actions.remove-quick-action-text",
    defaultMessage: "It goes from your dashboard, too.",
  },
  noHub: {
    id: "my-actions.no-hub",
    defaultMessage: "Actions need a hub, which your home doesn't have yet.",
  },
  hubTooOld: {
    id: "my-actions.hub-too-old",
    defaultMessage:
      "Your hub doesn't let you change this action. You can switch it on and off, or remove it.",
  },
  appTooOld: {
    id: "my-actions.app-too-old",
    defaultMessage: "Update the app to change this action. You can switch it on and off, or remove it.",
  },
});

/** What the page of a product says while no automation concerns it. */
export const productMessages = defineMessages({
  noHeatingActions: {
    id: "my-actions.no-heating-actions",
    defaultMessage: "Let your heating go down while a window is open, or give it a boost with one tap.",
  },
  noHotWaterActions: {
    id: "my-actions.no-hot-water-actions",
    defaultMessage: "Heat your water with one tap, or have it heated when somebody comes home.",
  },
  noTRVActions: {
    id: "my-actions.no-trv-actions",
    defaultMessage: "Let this radiator go down while a window is open, or warm the room with one tap.",
  },
  noPlugActions: {
    id: "my-actions.no-plug-actions",
    defaultMessage: "Let this plug switch on or off by itself, when the sun sets or a door opens.",
  },
  noLightActions: {
    id: "my-actions.no-light-actions",
    defaultMessage: "Let this light come on by itself, when it gets dark or somebody walks in.",
  },
  noMotionSensorActions: {
    id: "my-actions.no-motion-sensor-actions",
    defaultMessage: "Let the lights come on when somebody moves here, or hear of it on your phone.",
  },
  noContactSensorActions: {
    id: "my-actions.no-contact-sensor-actions",
    defaultMessage: "Let the lights come on when this opens, or hear of it on your phone.",
  },
  noViewActions: {
    id: "my-actions.no-view-actions",
    defaultMessage:
      "Let the lights come on when this camera sees something move, or have it watch only at night.",
  },
});
