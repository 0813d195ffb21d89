/*
 * Holds the English texts and message ids for the Bluetooth part of a camera's set-up, from
 * plugging the camera in to the help for when pairing goes wrong. A group is either one flat set
 * of messages or a pair of `indoor` and `outdoor` sets, from which a page picks by its `isOutdoor`
 * flag. The two sets of a pair have separate ids even where their words are the same, so one can
 * be reworded without the other. Words between two "**" are meant to be shown in bold, so the
 * marks have to stay paired in a changed text.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The page reads `subtitle`, `title`, `content1` and `content2` from whichever half it picked, so
 * both halves need these four. `buttonFindCamera` exists outdoors alone; the indoor page takes its
 * button from the shared step messages, and its `content1` quotes that button as 'Next', so the
 * label and this sentence have to agree. The subtitle counts the step: Bluetooth is "1." indoors
 * and "2." outdoors.
 */
export const pluginMessages = {
  indoor: defineMessages({
    subtitle: {
      id: "install-camera.bluetooth-plugin-your-corvel-screen.subtitle",
      defaultMessage: "1. Bluetooth",
    },
    title: {
      id: "install-camera.bluetooth-plugin-your-corvel-screen.title",
      defaultMessage: "Plug in your Corvel Vistel",
    },
    content1: {
      id: "install-camera.bluetooth-plugin-your-corvel-screen.content1",
      defaultMessage: "Once your camera has powered up and the light ring is flashing blue, select 'Next'.",
    },
    content2: {
      id: "install-camera.bluetooth-plugin-your-corvel-screen.content2",
      defaultMessage: "If your camera light ring is not flashing blue **tap here**.",
    },
  }),
  outdoor: defineMessages({
    subtitle: { id: "install-camera.connect-vistel-outdoor.subtitle", defaultMessage: "2. Bluetooth" },
    title: {
      id: "install-camera.connect-vistel-outdoor.title",
      defaultMessage: "Connect Vistel Outdoor",
    },
    content1: {
      id: "install-camera.connect-vistel-outdoor.content1",
      defaultMessage:
        "Once the light ring is flashing blue you're ready to find your camera. Keep your phone close to the camera during setup.",
    },
    content2: {
      id: "install-camera.connect-vistel-outdoor.content2",
      defaultMessage: "If your camera light ring is not flashing blue **tap here**.",
    },
    buttonFindCamera: {
      id: "install-camera.connect-vistel-outdoor.button-find-camera",
      defaultMessage: "Find camera",
    },
  }),
};

/**
 * A flat group without an outdoor half: its page shows these words whatever the camera, and the
 * subtitle carries the indoor number, "1. Bluetooth". The last id ends in `button-findCamera`,
 * while the outdoor plug-in button ends in `button-find-camera`; an id is a key, so the spelling
 * has to stay as it is for its translations to be found.
 */
export const connectMessages = defineMessages({
  subtitle: {
    id: "install-camera.bluetooth-plugin-connect-to-corvel-vistel.subtitle",
    defaultMessage: "1. Bluetooth",
  },
  title: {
    id: "install-camera.bluetooth-plugin-connect-to-corvel-vistel.title",
    defaultMessage: "Connect to Corvel Vistel",
  },
  content1: {
    id: "install-camera.bluetooth-plugin-connect-to-corvel-vistel.content1",
    defaultMessage: "Your camera is now ready to connect to your phone using Bluetooth pairing.",
  },
  content2: {
    id: "install-camera.bluetooth-plugin-connect-to-corvel-vistel.content2",
    defaultMessage: "Keep your phone near your camera during setup.",
  },
  buttonFindCamera: {
    id: "install-camera.bluetooth-plugin-connect-to-corvel-vistel.button-findCamera",
    defaultMessage: "Find camera",
  },
});

/**
 * Both halves need the same three keys, because the page chooses a half first and then reads
 * `subtitle`, `title` and `buttonRefresh` without asking again which camera it is. Just the number
 * in the subtitle differs: "1. Bluetooth" indoors, "2. Bluetooth" outdoors.
 */
export const selectMessages = {
  indoor: defineMessages({
    subtitle: { id: "install-camera.bluetooth-select-device.subtitle", defaultMessage: "1. Bluetooth" },
    title: { id: "install-camera.bluetooth-select-device.title", defaultMessage: "Select Device" },
    buttonRefresh: {
      id: "install-camera.bluetooth-select-device.button-refresh",
      defaultMessage: "Refresh",
    },
  }),
  outdoor: defineMessages({
    subtitle: {
      id: "install-camera.bluetooth-select-device-outdoor.subtitle",
      defaultMessage: "2. Bluetooth",
    },
    title: { id: "install-camera.bluetooth-select-device-outdoor.title", defaultMessage: "Select Device" },
    buttonRefresh: {
      id: "install-camera.bluetooth-select-device-outdoor.button-refresh",
      defaultMessage: "Refresh",
    },
  }),
};

/**
 * Two titles for two separate waits, first for the phone's link to the camera and then for Corvel.
 * They share a group but not an id prefix, so each id still names its own page.
 */
export const connectingMessages = defineMessages({
  toBluetooth: {
    id: "install-camera.connecting-to-bluetooth.title",
    defaultMessage: "Connecting to Bluetooth",
  },
  toCorvel: { id: "install-camera.connecting-to-corvel.title", defaultMessage: "Connecting to Corvel" },
});

/**
 * The halves have the same keys but give different advice. Indoors the text asks for the devices
 * to be close together and for another refresh; outdoors it asks for Bluetooth to be on and the
 * phone to stay near. A change to one body therefore doesn't carry over to the other.
 */
export const cantFindMessages = {
  indoor: defineMessages({
    subtitle: {
      id: "install-camera.bluetooth-cant-find-corvel-vistel.subtitle",
      defaultMessage: "1. Bluetooth",
    },
    title: {
      id: "install-camera.bluetooth-cant-find-corvel-vistel.title",
      defaultMessage: "Can't find Corvel Vistel",
    },
    content1: {
      id: "install-camera.bluetooth-cant-find-corvel-vistel.content1",
      defaultMessage:
        "Make sure your phone or tablet and Corvel Vistel are in close proximity to each other and please try refresh.",
    },
    buttonRefresh: {
      id: "install-camera.bluetooth-cant-find-corvel-vistel.button-refresh",
      defaultMessage: "Refresh",
    },
  }),
  outdoor: defineMessages({
    subtitle: {
      id: "install-camera.bluetooth-cant-find-corvel-vistel-outdoor.subtitle",
      defaultMessage: "2. Bluetooth",
    },
    title: {
      id: "install-camera.bluetooth-cant-find-corvel-vistel-outdoor.title",
      defaultMessage: "Can't find Vistel Outdoor",
    },
    content1: {
      id: "install-camera.bluetooth-cant-find-corvel-vistel-outdoor.content1",
      defaultMessage:
        "Make sure you have Bluetooth turned on and keep your phone near to the camera during setup.",
    },
    buttonRefresh: {
      id: "install-camera.bluetooth-cant-find-corvel-vistel-outdoor.button-refresh",
      defaultMessage: "Refresh",
    },
  }),
};

/**
 * One text serves both kinds of camera, which works because it speaks of the power button without
 * saying on which side it is. It gives a time, 10 seconds, where the restart help says to hold the
 * button until the ring flashes blue; if the camera's behaviour changes, both need a look.
 */
export const disconnectedMessages = defineMessages({
  title: { id: "install-camera.bluetooth-disconnected.title", defaultMessage: "Bluetooth is disconnected" },
  content1: {
    id: "install-camera.bluetooth-disconnected.content1",
    defaultMessage:
      "Is your phone near your camera and is the blue light on your camera flashing? If not, press and hold the power button for 10 seconds.",
  },
});

/**
 * Says that no connection came about, and gives no cause or remedy, unlike the texts for a lost
 * connection or for Bluetooth that is switched off.
 */
export const pairingFailedMessages = defineMessages({
  title: { id: "install-camera.bluetooth-pairing-failed.title", defaultMessage: "Bluetooth pairing failed" },
  content1: {
    id: "install-camera.bluetooth-pairing-failed.content1",
    defaultMessage: "We're unable to establish a Bluetooth connection.",
  },
});

/**
 * Fits just the journey that changes the Wi-Fi of a camera the user already has, since it speaks
 * of "the one whose Wi-Fi you're changing". In a first set-up there is no such camera to compare
 * with, and the words would make no sense.
 */
export const otherCameraMessages = defineMessages({
  title: { id: "install-camera.other-camera.title", defaultMessage: "That's another camera" },
  content1: {
    id: "install-camera.other-camera.content1",
    defaultMessage:
      "It isn't the one whose Wi-Fi you're changing. Make sure that the blue light on yours is flashing, and choose that one.",
  },
});

/**
 * Three paragraphs that build on each other: why Bluetooth is needed, where to switch it on, and
 * that it has to stay available for the set-up. The text sends the user to the phone's own
 * settings, so it doesn't promise a switch within the app.
 */
export const turnOnMessages = defineMessages({
  title: { id: "install-camera.turn-bluetooth-on.title", defaultMessage: "Turn Bluetooth on" },
  content1: {
    id: "install-camera.turn-bluetooth-on.content1",
    defaultMessage: "We use Bluetooth to connect your camera to your phone while we set it up.",
  },
  content2: {
    id: "install-camera.turn-bluetooth-on.content2",
    defaultMessage: "You can switch on Bluetooth in your phone's or tablet's settings.",
  },
  content3: {
    id: "install-camera.turn-bluetooth-on.content3",
    defaultMessage: "You will need to have Bluetooth on for the setup of your camera.",
  },
});

/**
 * The title names what the user notices, a failed Bluetooth scan, and the body names the remedy,
 * Location Services. The two belong together because a phone can refuse to scan for Bluetooth
 * devices while its location is switched off; without the body the title would point at the wrong
 * setting.
 */
export const locationMessages = defineMessages({
  title: {
    id: "install-camera.location-service-disabled.title",
    defaultMessage: "Bluetooth scanning failed",
  },
  content1: {
    id: "install-camera.location-service-disabled.content1",
    defaultMessage: "Please turn on Location Services and try again.",
  },
});

/**
 * The halves differ in one place, `content1`: the power button is on the underside of an indoor
 * camera and on the back of an outdoor one. `content2` is for a user whose ring still doesn't
 * flash blue after that, so it has to come last.
 */
export const restartMessages = {
  indoor: defineMessages({
    title: { id: "install-camera.restart-pairing-mode-help.title", defaultMessage: "Restart pairing mode" },
    subtitle: {
      id: "install-camera.restart-pairing-mode-help.subtitle",
      defaultMessage: "Light not flashing blue?",
    },
    content1: {
      id: "install-camera.restart-pairing-mode-help.content1",
      defaultMessage:
        "Press and hold the power button on the underside of the camera until the light ring flashes blue.",
    },
    content2: {
      id: "install-camera.restart-pairing-mode-help.content2",
      defaultMessage: "If this didn't work **tap here**.",
    },
  }),
  outdoor: defineMessages({
    title: {
      id: "install-camera.restart-pairing-mode-help-outdoor.title",
      defaultMessage: "Restart pairing mode",
    },
    subtitle: {
      id: "install-camera.restart-pairing-mode-help-outdoor.subtitle",
      defaultMessage: "Light not flashing blue?",
    },
    content1: {
      id: "install-camera.restart-pairing-mode-help-outdoor.content1",
      defaultMessage:
        "Press and hold the power button on the back of the camera until the light ring flashes blue.",
    },
    content2: {
      id: "install-camera.restart-pairing-mode-help-outdoor.content2",
      defaultMessage: "If this didn't work **tap here**.",
    },
  }),
};

/**
 * The instructions are numbered in their keys and have to be read in that order: power first, then
 * the reset, then the restart that follows by itself. The ring tells the user how far they are: a
 * double yellow flash ends the reset, and blue follows the restart, which is the state the plug-in
 * page asks for. The halves differ in the camera's name and in where the pin hole is, on the
 * underside indoors and on the back outdoors.
 */
export const resetMessages = {
  indoor: defineMessages({
    title: { id: "install-camera.reset-corvel-vistel-help.title", defaultMessage: "Reset Corvel Vistel" },
    subtitle: {
      id: "install-camera.reset-corvel-vistel-help.subtitle",
      defaultMessage: "Still not working?",
    },
    instruction1Title: {
      id: "install-camera.reset-corvel-vistel-help.instruction-1-title",
      defaultMessage: "Check power supply",
    },
    instruction1Subtitle: {
      id: "install-camera.reset-corvel-vistel-help.instruction-1-subtitle",
      defaultMessage: "Make sure your camera is switched on.",
    },
    instruction2Title: {
      id: "install-camera.reset-corvel-vistel-help.instruction-2-title",
      defaultMessage: "Reset Corvel Vistel",
    },
    instruction2Subtitle: {
      id: "install-camera.reset-corvel-vistel-help.instruction-2-subtitle",
      defaultMessage:
        "Use a paperclip to press and hold the reset button in the pin hole on the underside of the camera until the light ring double flashes yellow.",
    },
    instruction3Title: {
      id: "install-camera.reset-corvel-vistel-help.instruction-3-title",
      defaultMessage: "Camera restart",
    },
    instruction3Subtitle: {
      id: "install-camera.reset-corvel-vistel-help.instruction-3-subtitle",
      defaultMessage: "The camera will now restart itself and then the light ring will flash blue.",
    },
    buttonContact: {
      id: "install-camera.reset-corvel-vistel-help.button-contact",
      defaultMessage: "Contact Us",
    },
  }),
  outdoor: defineMessages({
    title: {
      id: "install-camera.reset-corvel-vistel-help-outdoor.title",
      defaultMessage: "Reset Vistel Outdoor",
    },
    subtitle: {
      id: "install-camera.reset-corvel-vistel-help-outdoor.subtitle",
      defaultMessage: "Still not working?",
    },
    instruction1Title: {
      id: "install-camera.reset-corvel-vistel-help-outdoor.instruction-1-title",
      defaultMessage: "Check power supply",
    },
    instruction1Subtitle: {
      id: "install-camera.reset-corvel-vistel-help-outdoor.instruction-1-subtitle",
      defaultMessage: "Make sure your camera is switched on.",
    },
    instruction2Title: {
      id: "install-camera.reset-corvel-vistel-help-outdoor.instruction-2-title",
      defaultMessage: "Reset Vistel Outdoor",
    },
    instruction2Subtitle: {
      id: "install-camera.reset-corvel-vistel-help-outdoor.instruction-2-subtitle",
      defaultMessage:
        "Use a paperclip to press and hold the reset button in the pin hole on the back of the camera until the light ring double flashes yellow.",
    },
    instruction3Title: {
      id: "install-camera.reset-corvel-vistel-help-outdoor.instruction-3-title",
      defaultMessage: "Camera restart",
    },
    instruction3Subtitle: {
      id: "install-camera.reset-corvel-vistel-help-outdoor.instruction-3-subtitle",
      defaultMessage: "The camera will now restart itself and then the light ring will flash blue.",
    },
    buttonContact: {
      id: "install-camera.reset-corvel-vistel-help-outdoor.button-contact",
      defaultMessage: "Contact Us",
    },
  }),
};
