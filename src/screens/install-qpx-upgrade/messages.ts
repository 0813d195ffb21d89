/*
 * Defines the texts of the thermostat replacement, from the overview through search and choice to
 * the failure title. The pages use the property names, while the ids connect each text to its
 * translations, so a property can be renamed within the code alone but an id must change together
 * with the language files.
 */
import { defineMessages } from "@/texts/messages";

/**
 * Two texts contain {zone}: unfinishedText and replaceText. They can't be shown as they stand; the
 * page spreads the message and adds values, as in { ...messages.replaceText, values: { zone:
 * "Hall" } }, which gives "The old thermostat of Hall will be removed from your home." A new
 * placeholder needs a value at each place where the message is used, and the same name in each
 * translation.
 */
export const messages = defineMessages({
  upgradeTitle: { id: "install-qpx-upgrade.overview.title", defaultMessage: "Replace a thermostat" },
  upgradeText1: {
    id: "install-qpx-upgrade.overview.text-1",
    defaultMessage: "A new thermostat takes the place of an old one. Your receiver stays where it is.",
  },
  upgradeText2: {
    id: "install-qpx-upgrade.overview.text-2",
    defaultMessage: "The zone keeps its name, its schedule and its place on your dashboard.",
  },
  upgradeLabel1: { id: "install-qpx-upgrade.overview.label-1", defaultMessage: "Unpack the new thermostat" },
  upgradeInstruction1: {
    id: "install-qpx-upgrade.overview.instruction-1",
    defaultMessage: "Put its batteries in and hold it near your hub.",
  },
  upgradeLabel2: {
    id: "install-qpx-upgrade.overview.label-2",
    defaultMessage: "Leave the old one on the wall",
  },
  upgradeInstruction2: {
    id: "install-qpx-upgrade.overview.instruction-2",
    defaultMessage: "You can take it down once the new one works.",
  },
  upgradeButton: { id: "install-qpx-upgrade.overview.button", defaultMessage: "Start search" },
  unfinishedText: {
    id: "install-qpx-upgrade.overview.unfinished",
    defaultMessage: "The thermostat of {zone} was being replaced when you left. Go on to finish that.",
  },
  resumeButton: { id: "install-qpx-upgrade.overview.resume", defaultMessage: "Go on" },
  searchingText: {
    id: "install-qpx-upgrade.searching",
    defaultMessage: "Looking for your new thermostat. This can take some minutes.",
  },
  replaceTitle: {
    id: "install-qpx-upgrade.replace.title",
    defaultMessage: "We've found your new thermostat",
  },
  replaceChoice: {
    id: "install-qpx-upgrade.replace.choice",
    defaultMessage: "Choose the thermostat that it takes the place of.",
  },
  replaceText: {
    id: "install-qpx-upgrade.replace.text",
    defaultMessage: "The old thermostat of {zone} will be removed from your home.",
  },
  replaceButton: { id: "install-qpx-upgrade.replace.button", defaultMessage: "Replace" },
  upgradingText: {
    id: "install-qpx-upgrade.upgrading",
    defaultMessage: "Replacing your thermostat. Please keep the app open, it takes up to five minutes.",
  },
  upgradeErrorTitle: {
    id: "install-qpx-upgrade.failure.title",
    defaultMessage: "Your thermostat couldn't be replaced",
  },
});
