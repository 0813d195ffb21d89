/*
 * Holds the English texts for the alarm's settings, split into four groups: the main settings
 * page, the keypad's SOS, the grace period and the flashing lights. An entry pairs an id with a
 * default text, and code refers to it by its key. Some texts carry ICU placeholders, so whoever
 * formats them has to pass values under exactly the names in braces. Renaming a placeholder
 * therefore means changing the callers too.
 */
import { defineMessages } from "@/texts/messages";

/**
 * None of these texts has a placeholder. The 5 minutes in the two-step description are plain
 * words, so a change to that time has to be made here by hand. The navigation hint has an id that
 * starts with "application.a11y" instead of "security-settings", so a search by the page's prefix
 * misses it.
 */
export const messages = defineMessages({
  title: { id: "security-settings.title", defaultMessage: "Keepward settings" },
  sleepContent: { id: "security-settings.mode.sleep", defaultMessage: "For the night, while you are in bed" },
  homeContent: {
    id: "security-settings.mode.home",
    defaultMessage: "While somebody is in. The alarm stays silent",
  },
  awayContent: { id: "security-settings.mode.away", defaultMessage: "While everybody is out" },
  modeSettings: { id: "security-settings.mode-settings", defaultMessage: "Mode settings" },
  notifications: { id: "security-settings.notifications", defaultMessage: "Notification settings" },
  notificationsIntro: {
    id: "security-settings.notifications.intro",
    defaultMessage: "How should we tell you when the alarm goes off?",
  },
  gracePeriod: { id: "security-settings.grace-period", defaultMessage: "Grace period" },
  keypadSos: { id: "security-settings.keypad-sos", defaultMessage: "Keypad SOS" },
  keypadPin: { id: "security-settings.keypad-pin", defaultMessage: "My keypad PIN" },
  doubleTapToNavigateHint: {
    id: "application.a11y.double-tap-to-navigate.hint",
    defaultMessage: "Double tap to navigate",
  },
  twoStepTriggerTitle: { id: "security-settings.two-step-trigger.title", defaultMessage: "Two-step trigger" },
  twoStepTriggerDescription: {
    id: "security-settings.two-step-trigger.description",
    defaultMessage:
      "Avoid false alarms: the alarm only goes off when a second device notices something within 5 minutes.",
  },
});

/**
 * The two plural texts choose their wording by a count passed as device or person: 1 gives "Person
 * notified:", while 2, and in English also 0, gives "People notified:". They end in a colon and
 * show no number. "and" and "everybody" are lower-case fragments, not sentences. Two entries read
 * "Then" under different ids, so changing one leaves the other as it was.
 */
export const sosMessages = defineMessages({
  keypadSOSSettings: { id: "security-settings.sos.title", defaultMessage: "Keypad SOS" },
  keypadSOSSettingsWhenTitle: { id: "security-settings.sos.when", defaultMessage: "When" },
  keypadSOSSettingsWhenSubtitle: {
    id: "security-settings.sos.when.subtitle",
    defaultMessage: "Somebody presses SOS on the keypad",
  },
  keypadSOSSettingsThenTitle: { id: "security-settings.sos.then", defaultMessage: "Then" },
  keypadSOSSettingsThenDevicesSubtitle: {
    id: "security-settings.sos.then.devices",
    defaultMessage: "{device, plural, one {Device that responds:} other {Devices that respond:}}",
  },
  keypadSOSSettingsThenSubtitle: {
    id: "security-settings.sos.then.people",
    defaultMessage: "{person, plural, one {Person notified:} other {People notified:}}",
  },
  keypadSOSSettingsEverybodyNotified: {
    id: "security-settings.sos.then.everybody",
    defaultMessage: "everybody",
  },
  and: { id: "security-settings.sos.and", defaultMessage: "and" },
  a11yKeypadSOSSettingsThenTitle: { id: "security-settings.sos.then.a11y", defaultMessage: "Then" },
  a11yKeypadSOSSettingsThenHint: {
    id: "security-settings.sos.then.a11y-hint",
    defaultMessage: "Double tap to choose what happens",
  },
});

/**
 * In the plural texts # stands for the number itself: seconds 1 gives "1 second" and 30 gives "30
 * seconds". The mixed form does no arithmetic, so the caller has to split the time first: 90
 * seconds must come in as minutes 1 and seconds 30 to read "1 min 30 s". Its units are
 * abbreviations that stay the same for one and for many.
 */
export const graceMessages = defineMessages({
  title: { id: "security-settings.grace.title", defaultMessage: "Grace period" },
  arming: { id: "security-settings.grace.arming", defaultMessage: "Time to leave" },
  armingBody: {
    id: "security-settings.grace.arming.body",
    defaultMessage: "How long the alarm waits after you have set it.",
  },
  alarming: { id: "security-settings.grace.alarming", defaultMessage: "Time to disarm" },
  alarmingBody: {
    id: "security-settings.grace.alarming.body",
    defaultMessage: "How long you have to stop the alarm before it goes off.",
  },
  seconds: {
    id: "security-settings.grace.seconds",
    defaultMessage: "{seconds, plural, one {# second} other {# seconds}}",
  },
  minutes: {
    id: "security-settings.grace.minutes",
    defaultMessage: "{minutes, plural, one {# minute} other {# minutes}}",
  },
  minutesAndSeconds: {
    id: "security-settings.grace.minutes-and-seconds",
    defaultMessage: "{minutes} min {seconds} s",
  },
  meanwhile: { id: "security-settings.grace.meanwhile", defaultMessage: "In the meantime" },
  chirpAway: { id: "security-settings.grace.chirp.away", defaultMessage: "Chirp in Away mode" },
  chirpSleep: { id: "security-settings.grace.chirp.sleep", defaultMessage: "Chirp in Sleep mode" },
  chirpBody: {
    id: "security-settings.grace.chirp.body",
    defaultMessage: "Your sirens chirp while the time is running.",
  },
  flashing: { id: "security-settings.grace.flashing", defaultMessage: "Flashing lights" },
  flashingBody: {
    id: "security-settings.grace.flashing.body",
    defaultMessage: "Lights flash before the alarm goes off.",
  },
});

/**
 * The sheet's texts speak to a home whose alarm has no lights, and the tooltip's announce what
 * lights can do. The keys number the sheet's buttons, so swapping the two texts would put each
 * label on the other's action. No entry takes a value.
 */
export const lightsMessages = defineMessages({
  lightsActionSheetTitle: {
    id: "security-settings.lights.sheet.title",
    defaultMessage: "No lights in your alarm",
  },
  lightsActionSheetBody: {
    id: "security-settings.lights.sheet.body",
    defaultMessage: "Add a light to Keepward, and it can warn you before the alarm goes off.",
  },
  lightsActionSheetButton1: {
    id: "security-settings.lights.sheet.add",
    defaultMessage: "Add a light that I have",
  },
  lightsActionSheetButton2: { id: "security-settings.lights.sheet.shop", defaultMessage: "Buy lights" },
  lightsTooltipBody: {
    id: "security-settings.lights.tooltip",
    defaultMessage:
      "New: your lights can flash before the alarm goes off, so that you don't forget to disarm it.",
  },
  lightsTooltipCta: { id: "security-settings.lights.tooltip.done", defaultMessage: "Got it" },
});
