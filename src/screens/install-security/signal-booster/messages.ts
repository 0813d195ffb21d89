/*
 * Holds the English texts for setting up a signal booster. The first three groups are handed whole
 * to the plain introduction, so their property names are what it reads, while the last one serves
 * the completion page. Ids are the keys of the Italian table and must stay the same in both.
 */
import { defineMessages } from "@/texts/messages";

export const getStartedMessages = defineMessages({
  title: {
    id: "install-signal-booster.get-started.title",
    defaultMessage: "A strong signal in every room",
  },
  content: {
    id: "install-signal-booster.get-started.content",
    defaultMessage:
      "Corvel Signal Booster makes sure all your Corvel products can connect to your Hub wherever they are.\n\nIf you have multiple Signal Boosters, you should set them up one at a time.",
  },
  getStarted: { id: "install-signal-booster.get-started.button", defaultMessage: "Get started" },
  learnMore: { id: "install-signal-booster.learn-more.button", defaultMessage: "Learn more" },
});

/**
 * The advice to stay half way is drawn in the placement picture too, so the two should change
 * together.
 */
export const placementMessages = defineMessages({
  title: { id: "install-signal-booster.placement-instructions.title", defaultMessage: "Where to place" },
  content: {
    id: "install-signal-booster.placement-instructions.content",
    defaultMessage:
      "Place the plug half way between your Corvel Hub and your Corvel product(s) that are experiencing connectivity issues.",
  },
  next: { id: "install-signal-booster.placement-instructions.next", defaultMessage: "Next" },
});

/**
 * `amberLightFlashing` is passed on as `isOn`, so renaming it means changing the introduction as
 * well.
 */
export const powerOnMessages = defineMessages({
  title: {
    id: "install-signal-booster.power-on.title",
    defaultMessage: "Connect plug to mains and power on the device",
  },
  content: {
    id: "install-signal-booster.power-on.content",
    defaultMessage:
      "Once plugged in the LED light on the front of your plug will begin to flash amber. Please ensure the wall switch is turned on.",
  },
  amberLightFlashing: {
    id: "install-signal-booster.power-on.button",
    defaultMessage: "Amber light flashing",
  },
});

/**
 * These ids begin with "complete-signal-booster", unlike the groups above. The room names aren't
 * here: they come from the plug's messages.
 */
export const locationMessages = defineMessages({
  title: {
    id: "complete-signal-booster.select-location.title",
    defaultMessage: "Which location have you chosen for your Signal Booster?",
  },
  content: {
    id: "complete-signal-booster.select-location.content",
    defaultMessage: "This will become the name of your device.",
  },
  other: { id: "complete-signal-booster.select-location.other", defaultMessage: "Other" },
});
