import { defineMessages } from "@/texts/messages";

/** What the page of an audio hub says. What it hears stands under the names that the platform has for the sensors. */
export const messages = defineMessages({
  title: { id: "quenta.title", defaultMessage: "Audio hub" },
  monitoringOff: { id: "quenta.activity.monitoring-off", defaultMessage: "Monitoring off" },
  noActivity: { id: "quenta.activity.none", defaultMessage: "No activity" },
  SMOKE_CO: { id: "quenta.activity.smoke-co", defaultMessage: "A smoke or CO alarm is sounding" },
  GLASS_BREAK: { id: "quenta.activity.glass-break", defaultMessage: "Glass is breaking" },
  DOG_BARK: { id: "quenta.activity.dog-bark", defaultMessage: "A dog is barking" },

  incorrectSoundTitle: { id: "quenta.clip.incorrect-sound", defaultMessage: "Report a wrong sound" },
  incorrectSoundConfirmation: {
    id: "quenta.clip.incorrect-sound-confirmation",
    defaultMessage:
      "Was this another sound than the one shown? Your report helps your hub to tell sounds apart.",
  },
  delete: { id: "quenta.clip.delete", defaultMessage: "Delete" },
  deleteTitle: { id: "quenta.clip.delete-title", defaultMessage: "Delete this sound?" },
  deleteConfirmation: {
    id: "quenta.clip.delete-confirmation",
    defaultMessage: "The recording and its entry will be gone for good.",
  },
  yes: { id: "quenta.clip.yes", defaultMessage: "Yes" },
  no: { id: "quenta.clip.no", defaultMessage: "No" },

  updatingTitle: { id: "quenta.updating.title", defaultMessage: "Your hub is updating" },
  updatingContent: {
    id: "quenta.updating.content",
    defaultMessage: "This can take up to 20 minutes. You can leave this page and use your phone meanwhile.",
  },
  updatingWarning: {
    id: "quenta.updating.warning",
    defaultMessage: "Please don't unplug your hub until the update has finished.",
  },
  updatingFailedTitle: { id: "quenta.updating-failed.title", defaultMessage: "The update takes too long" },
  updatingFailedContent: {
    id: "quenta.updating-failed.content",
    defaultMessage: "Your hub should have finished by now. Please contact us, so that we can help.",
  },
  updatingFailedContact: { id: "quenta.updating-failed.contact", defaultMessage: "Contact us" },
});

/** What the page tells people once, as they get to know their hub. */
export const promptMessages = defineMessages({
  startTitle: { id: "quenta.prompt.start.title", defaultMessage: "Let your hub listen" },
  startText: {
    id: "quenta.prompt.start.text",
    defaultMessage: "It can tell you when a smoke or CO alarm sounds, glass breaks or a dog barks.",
  },
  startButton: { id: "quenta.prompt.start.button", defaultMessage: "Start listening" },
  testTitle: { id: "quenta.prompt.test.title", defaultMessage: "Test your smoke alarm" },
  testText: {
    id: "quenta.prompt.test.text",
    defaultMessage:
      "Press the test button of your smoke or CO alarm. Once your hub has heard it, it shows here.",
  },
  testHelp: { id: "quenta.prompt.test.help", defaultMessage: "I need help" },
  testNone: { id: "quenta.prompt.test.none", defaultMessage: "I have none" },
  rowsTitle: { id: "quenta.prompt.rows.title", defaultMessage: "Your hub has heard something" },
  rowsText: {
    id: "quenta.prompt.rows.text",
    defaultMessage:
      "Tap a sound to play it. The button beside it lets you report a wrong sound, or delete it.",
  },
  rowsButton: { id: "quenta.prompt.rows.button", defaultMessage: "Got it" },
  shareTitle: { id: "quenta.prompt.share.title", defaultMessage: "Share your sounds?" },
  shareButton: { id: "quenta.prompt.share.button", defaultMessage: "Share" },
  shareLater: { id: "quenta.prompt.share.later", defaultMessage: "Not now" },
});

export const privacyMessages = defineMessages({
  title: { id: "quenta.settings.group.privacy-settings.title", defaultMessage: "Privacy Settings" },
  description: {
    id: "quenta.settings.group.privacy-settings.description",
    defaultMessage:
      "To improve this device’s sound detection, we would like to share all your sound clips with our audio software provider.",
  },
  sendDiagnosticData: {
    id: "quenta.settings.group.privacy-settings.item.send-diagnostic-data",
    defaultMessage: "Send diagnostic data",
  },
});
