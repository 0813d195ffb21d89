import { defineMessages } from "@/texts/messages";

/** What the alarm does in one mode. */
export const modeSettingsMessages = defineMessages({
  whenTitle: { id: "mode-settings.when", defaultMessage: "When" },
  triggers: {
    id: "mode-settings.when.triggers",
    defaultMessage: "**{devices}** {count, plural, one {notices} other {notice}} something",
  },
  noTriggers: { id: "mode-settings.when.no-triggers", defaultMessage: "Nothing triggers the alarm yet" },
  recording: {
    id: "mode-settings.when.recording",
    defaultMessage: "**{cameras}** {count, plural, one {records} other {record}}",
  },
  andMore: { id: "mode-settings.and-more", defaultMessage: "{names} and {others} more" },
  thenTitle: { id: "mode-settings.then", defaultMessage: "Then" },
  actions: {
    id: "mode-settings.then.actions",
    defaultMessage: "**{devices}** {count, plural, one {responds} other {respond}}",
  },
  noActions: { id: "mode-settings.then.no-actions", defaultMessage: "No device responds yet" },
  told: {
    id: "mode-settings.then.told",
    defaultMessage: "**{people}** {count, plural, one {is} other {are}} notified",
  },
  everybodyTold: {
    id: "mode-settings.then.everybody",
    defaultMessage: "**Everybody** in your home is notified",
  },
  twoSteps: { id: "mode-settings.two-steps.on", defaultMessage: "On: two devices have to notice something" },
  oneStep: { id: "mode-settings.two-steps.off", defaultMessage: "Off: one device is enough" },

  triggersTitle: { id: "mode-settings.triggers.title", defaultMessage: "When something is noticed" },
  triggersIntro: {
    id: "mode-settings.triggers.intro",
    defaultMessage: "Choose what triggers the alarm in this mode. Each choice is saved at once.",
  },
  triggersEmpty: {
    id: "mode-settings.triggers.empty",
    defaultMessage: "No device of your alarm can trigger it yet. Add a sensor or a camera to Keepward first.",
  },

  responseTitle: { id: "mode-settings.response.title", defaultMessage: "What happens then" },
  responseIntro: {
    id: "mode-settings.response.intro",
    defaultMessage: "Choose what sounds or lights up when the alarm goes off.",
  },
  responseEmpty: {
    id: "mode-settings.response.empty",
    defaultMessage:
      "No device of your alarm can respond yet. Add a siren, a light or a plug to Keepward first.",
  },
  people: { id: "mode-settings.response.people", defaultMessage: "Who is notified" },
  peopleIntro: {
    id: "mode-settings.response.people.intro",
    defaultMessage: "If you choose nobody, everybody with the app is notified.",
  },
  peopleNotRead: {
    id: "mode-settings.response.people.not-read",
    defaultMessage: "We couldn't find out who is notified.",
  },
  save: { id: "mode-settings.response.save", defaultMessage: "Save" },
  cameraSirenTooltip: {
    id: "mode-settings.camera-siren.tooltip",
    defaultMessage: "Your cameras can now sound like a siren when the alarm goes off.",
  },

  monitoringOn: { id: "mode-settings.monitoring.on", defaultMessage: "Recording" },
  monitoringOff: { id: "mode-settings.monitoring.off", defaultMessage: "Not recording" },
  monitoringAndTrigger: {
    id: "mode-settings.monitoring.and-trigger",
    defaultMessage: "Recording and triggering the alarm",
  },
  systemIsDisarmed: {
    id: "mode-settings.monitoring.system-is-disarmed",
    defaultMessage: "In this mode the alarm stays silent. Nothing has to be set.",
  },
  chooseMonitor: {
    id: "mode-settings.monitoring.choose",
    defaultMessage:
      "The alarm stays silent while somebody is in. Choose which cameras **record** all the same.",
  },
  cameras: {
    id: "mode-settings.monitoring.cameras",
    defaultMessage: "{cameraCount, plural, one {# camera} other {# cameras}}",
  },
});

export const monitoringMessages = defineMessages({
  record: { id: "security-monitoring.record", defaultMessage: "Record" },
  recordBody: {
    id: "security-monitoring.record.body",
    defaultMessage: "The camera watches and keeps what it sees in this mode.",
  },
  trigger: { id: "security-monitoring.trigger", defaultMessage: "Trigger the alarm" },
  triggerBody: {
    id: "security-monitoring.trigger.body",
    defaultMessage: "The alarm goes off when the camera notices something.",
  },
  stopTitle: { id: "security-monitoring.stop.title", defaultMessage: "Stop recording?" },
  stop: {
    id: "security-monitoring.stop.content",
    defaultMessage: "{name} won't see anything while your home is in the mode {mode}.",
  },
  stopTrigger: {
    id: "security-monitoring.stop.trigger",
    defaultMessage: "It won't trigger the alarm any more, either.",
  },
  stopConfirm: { id: "security-monitoring.stop.confirm", defaultMessage: "Stop recording" },
});

export const enableSirenMessages = defineMessages({
  title: {
    id: "keepward.respond-with.enable-chimes-dialog.title",
    defaultMessage: "Enable camera as a siren",
  },
  description: {
    id: "keepward.respond-with.enable-chimes-dialog.description",
    defaultMessage:
      "Enabling this feature will also enable status chimes and sounds for the selected camera.",
  },
  button: { id: "keepward.respond-with.enable-chimes-dialog.button", defaultMessage: "Enable" },
});
