/*
 * Declares the texts of the device set-up in three groups: starting and naming, troubleshooting,
 * and placing a signal booster. Each entry pairs an id with its English default, and the Italian
 * table uses the same ids as keys. Pages refer to the entries by property name, so a property can
 * be renamed with the compiler's help, but an id can't.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The rename page shows contentRenameLight for a light that can identify itself and contentRename
 * for everything else. It passes a value called device to either one, so both need the {device}
 * placeholder.
 */
export const messages = defineMessages({
  titleGetStarted: {
    id: "install-devices.get-started.title",
    defaultMessage: "Add lights, plugs and sensors",
  },
  contentGetStartedOne: {
    id: "install-devices.get-started.content-one",
    defaultMessage: "Put your new devices near your hub. You can add several at once.",
  },
  contentGetStartedTwo: {
    id: "install-devices.get-started.content-two",
    defaultMessage:
      "Screw in and switch on lights, plug in plugs, and pull the tab out of the battery of sensors.",
  },
  buttonStart: { id: "install-devices.get-started.start", defaultMessage: "Start search" },
  titleRename: { id: "install-devices.rename.title", defaultMessage: "Name your new device" },
  contentRename: {
    id: "install-devices.rename.content",
    defaultMessage: "{device}: choose a name that tells where it is, such as the room.",
  },
  contentRenameLight: {
    id: "install-devices.rename.content-light",
    defaultMessage:
      "{device}: choose a name that tells where it is. Let it flash if you don't know which one it is.",
  },
  name: { id: "install-devices.rename.name", defaultMessage: "Name" },
  buttonFlashLight: { id: "install-devices.rename.flash-light", defaultMessage: "Flash light" },
  buttonSave: { id: "install-devices.rename.save", defaultMessage: "Save" },
});

/**
 * The page numbers the items by their place in its own list, so a number in these texts would show
 * twice.
 */
export const troubleshootingMessages = defineMessages({
  title: { id: "install-devices.troubleshooting.title", defaultMessage: "Troubleshooting" },
  instruction: {
    id: "install-devices.troubleshooting.instruction",
    defaultMessage: "Sorry we couldn't find your product, please try the following:",
  },
  item1: {
    id: "install-devices.troubleshooting.item1",
    defaultMessage: "Make sure your product is plugged in and switched on",
  },
  item2: {
    id: "install-devices.troubleshooting.item2",
    defaultMessage: "Check it has batteries (if needed)",
  },
  item3: {
    id: "install-devices.troubleshooting.item3",
    defaultMessage: "Turn your hub off and back on again",
  },
  item4: {
    id: "install-devices.troubleshooting.item4",
    defaultMessage: "Move your new product closer to your hub",
  },
  tryAgain: { id: "install-devices.troubleshooting.try-again", defaultMessage: "Try again" },
  exit: { id: "install-devices.troubleshooting.exit", defaultMessage: "Exit install" },
});

/**
 * These ids start with "device-placement", unlike the others here, so a search for
 * "install-devices." misses them.
 */
export const placementMessages = defineMessages({
  heading: { id: "device-placement.heading", defaultMessage: "Signal Booster Installed" },
  body: {
    id: "device-placement.body",
    defaultMessage:
      "For best results position the signal booster between the device with poor connectivity and your Corvel Hub.",
  },
  ok: { id: "device-placement.ok-button", defaultMessage: "Ok" },
});
