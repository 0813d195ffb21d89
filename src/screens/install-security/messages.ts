import { defineMessages } from "@/texts/messages";

/** What the devices are called. */
export const kindMessages = defineMessages({
  siren: { id: "install-security.kind.siren", defaultMessage: "Siren" },
  keypad: { id: "install-security.kind.keypad", defaultMessage: "Keypad" },
  motionSensor: { id: "install-security.kind.motion-sensor", defaultMessage: "Motion sensor" },
  petFriendlySensor: {
    id: "install-security.kind.pet-friendly-sensor",
    defaultMessage: "Pet-friendly motion sensor",
  },
  contactSensor: { id: "install-security.kind.contact-sensor", defaultMessage: "Window or door sensor" },
  signalBooster: { id: "install-security.kind.signal-booster", defaultMessage: "Signal booster" },
  plug: { id: "install-security.kind.plug", defaultMessage: "Plug" },
  bulb: { id: "install-security.kind.bulb", defaultMessage: "Light" },
});

/** Asks for a place that isn't in the list. */
export const otherPlaceMessages = defineMessages({
  title: { id: "install-security.other-place.title", defaultMessage: "Location" },
  next: { id: "install-security.other-place.next", defaultMessage: "Next" },
});

/** Told once a device is ready. */
export const doneMessages = defineMessages({
  siren: { id: "install-security.done.siren", defaultMessage: "Your Siren is ready" },
  keypad: { id: "install-security.done.keypad", defaultMessage: "Your Keypad is ready" },
  motionSensor: { id: "install-security.done.motion-sensor", defaultMessage: "Your motion sensor is ready" },
  petFriendlySensor: {
    id: "install-security.done.pet-friendly-sensor",
    defaultMessage: "Your pet-friendly motion sensor is ready",
  },
  contactSensor: {
    id: "install-security.done.contact-sensor",
    defaultMessage: "Your window or door sensor is ready",
  },
  signalBooster: {
    id: "install-security.done.signal-booster",
    defaultMessage: "Your signal booster is ready",
  },
  plug: { id: "install-security.done.plug", defaultMessage: "Your plug is ready" },
  bulb: { id: "install-security.done.bulb", defaultMessage: "Your light is ready" },
});

export const messages = defineMessages({
  pairing: { id: "install-security.pairing.title", defaultMessage: "Pairing {device} to Hub" },
  pairingContent: {
    id: "install-security.pairing.content",
    defaultMessage: "This might take a few moments...",
  },
  successTitle: { id: "install-security.paired.title", defaultMessage: "{device} successfully paired" },
  successButton1: { id: "install-security.paired.next", defaultMessage: "Next" },
  foundTitle: { id: "install-security.found.title", defaultMessage: "Which device do you want to set up?" },
  foundContent: {
    id: "install-security.found.content",
    defaultMessage: "These devices have paired with your Hub.",
  },
  saving: { id: "install-security.saving.title", defaultMessage: "Setting up your device" },
  otherDone: { id: "install-security.done.other", defaultMessage: "Your device is part of Keepward" },
  installAnotherDevice: {
    id: "install-security.done.install-another",
    defaultMessage: "Install another device",
  },
  setupAnotherDevice: { id: "install-security.done.set-up-another", defaultMessage: "Set up another device" },
  exitKeepwardSetup: { id: "install-security.done.exit", defaultMessage: "Exit Keepward setup" },
  timeoutTitle: {
    id: "install-security.timeout.title",
    defaultMessage: "We couldn't find your device",
  },
  timeoutSiren: {
    id: "install-security.timeout.siren",
    defaultMessage:
      "Connect the battery of your Siren again, and bring it closer to your Hub. If it has paired after all, you find it under “Devices you already have”.",
  },
  timeoutKeypad: {
    id: "install-security.timeout.keypad",
    defaultMessage:
      "Take the batteries out of your Keypad and put them back in, and bring it closer to your Hub. If it has paired after all, you find it under “Devices you already have”.",
  },
  timeoutSensor: {
    id: "install-security.timeout.sensor",
    defaultMessage:
      "Take the battery out of your sensor and put it back in, and bring it closer to your Hub. If it has paired after all, you find it under “Devices you already have”.",
  },
  timeoutBooster: {
    id: "install-security.timeout.booster",
    defaultMessage:
      "Unplug your signal booster and plug it in closer to your Hub. If it has paired after all, you find it in the device settings.",
  },
  timeoutBulb: {
    id: "install-security.timeout.bulb",
    defaultMessage:
      "Switch your light off and on again, and make sure that it isn't too far from your Hub. If it has paired after all, you find it under “Devices you already have”.",
  },
  timeoutPlug: {
    id: "install-security.timeout.plug",
    defaultMessage:
      "Unplug your plug and plug it in closer to your Hub. If it has paired after all, you find it under “Devices you already have”.",
  },
  tryAgain: { id: "install-security.timeout.try-again", defaultMessage: "Try again" },
  help: { id: "install-security.error.help", defaultMessage: "Help" },
  callSupport: { id: "install-security.timeout.call-support", defaultMessage: "Call support" },
});
