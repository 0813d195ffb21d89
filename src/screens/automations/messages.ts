import { messages as listMessages } from "@/parts/automations/messages";
import { defineMessages } from "@/texts/messages";

/** The texts of the pages on which automations are found, made and changed. */
export const actionsMessages = {
  voiceoverDiscoverActionsButton: listMessages.voiceoverDiscoverActionsButton,
  ...defineMessages({
    myActions: { id: "actions.my-actions", defaultMessage: "Actions" },
    voiceoverMyActionsTitle: {
      id: "actions.voiceover-my-actions-title",
      defaultMessage: "What your home does by itself",
    },
    voiceoverMyActionsBackButton: {
      id: "actions.voiceover-my-actions-back-button",
      defaultMessage: "Back from your actions",
    },

    // Discover.
    discoverActions: { id: "actions.discover", defaultMessage: "Discover actions" },
    voiceoverDiscoverActionsTitle: {
      id: "actions.voiceover-discover-title",
      defaultMessage: "Discover what your home could do by itself",
    },
    buildYourOwn: { id: "actions.build-your-own", defaultMessage: "Build your own" },
    welcomeHome: { id: "actions.welcome-home", defaultMessage: "Welcome home" },
    comfort: { id: "actions.comfort", defaultMessage: "Comfort" },
    saving: { id: "actions.saving", defaultMessage: "Saving" },
    security: { id: "actions.security", defaultMessage: "Security" },

    // Templates.
    chooseAnAction: { id: "actions.choose-an-action", defaultMessage: "Choose an action" },
    filterTitle: { id: "actions.filter-title", defaultMessage: "Ideas for actions" },
    voiceoverFilterTitle: { id: "actions.voiceover-filter-title", defaultMessage: "Ideas for actions" },
    deviceActionTitle: {
      id: "actions.device-action-title",
      defaultMessage: "{device, select, undefined {Ideas for actions} other {{device}}}",
    },
    voiceoverDeviceActionTitle: {
      id: "actions.voiceover-device-action-title",
      defaultMessage: "{device, select, undefined {Ideas for actions} other {Ideas for actions: {device}}}",
    },
    noTemplates: { id: "actions.no-templates", defaultMessage: "There are no ideas for this yet." },
    templatesFailed: {
      id: "actions.templates-failed",
      defaultMessage: "We couldn't find out what your home could do.",
    },

    // Preview.
    whenTitle: { id: "actions.when", defaultMessage: "When" },
    whileTitle: { id: "actions.while", defaultMessage: "While" },
    thenTitle: { id: "actions.then", defaultMessage: "Then" },
    personalise: { id: "actions.personalise", defaultMessage: "Personalise" },
    learnMore: { id: "actions.learn-more", defaultMessage: "Find out more" },
    offersAddMoreDevices: { id: "actions.offers-add-more-devices", defaultMessage: "Add more devices" },
    offersUnlockAction: { id: "actions.offers-unlock-action", defaultMessage: "Unlock this action" },
    actionsBuyNow: { id: "actions.buy-now", defaultMessage: "Go to the shop" },
  }),
};

/** What a home lacks for a template, and what that would bring. */
export const redirectMessages = defineMessages({
  valves: {
    id: "actions.needs.valves",
    defaultMessage: "This action needs a radiator valve, which heats each room as you like it.",
  },
  contactSensor: {
    id: "actions.needs.contact-sensor",
    defaultMessage: "This action needs a sensor that notices when a door or a window opens.",
  },
  motionSensor: {
    id: "actions.needs.motion-sensor",
    defaultMessage: "This action needs a sensor that notices when somebody moves.",
  },
  camera: {
    id: "actions.needs.camera",
    defaultMessage: "This action needs a camera, which shows you what happens at home.",
  },
  plug: {
    id: "actions.needs.plug",
    defaultMessage: "This action needs a plug that switches whatever is plugged into it.",
  },
  light: {
    id: "actions.needs.light",
    defaultMessage: "This action needs a light that the app can switch and dim.",
  },
  hub: {
    id: "actions.needs.hub",
    defaultMessage: "This action needs a newer hub than yours.",
  },
  other: {
    id: "actions.needs.other",
    defaultMessage: "This action needs a device that your home doesn't have yet.",
  },
});
