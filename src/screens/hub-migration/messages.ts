/*
 * Holds the ids and English defaults of the hub replacement's texts, in one group for each page.
 * The pages in stages.tsx hand most groups over whole, so the property names matter as much as the
 * ids: title, contentOne and button are required there, subtitle and contentTwo are optional. The
 * group for the running transfer is the exception, as its page formats the texts one by one. The
 * ids are also the keys of the Italian table, so an id that changes here has to change there too.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The warning isn't among the texts that the common page layout takes. GetStarted passes it to a
 * WarningBox of its own, so a warning added to another group would show nowhere by itself.
 */
export const getStartedMessages = defineMessages({
  title: { id: "install-tavik1-to-tavik2.get-started.title", defaultMessage: "Hub replacement" },
  contentOne: {
    id: "install-tavik1-to-tavik2.get-started.content-one",
    defaultMessage: "You're upgrading to our advanced wired hub.",
  },
  warning: {
    id: "install-tavik1-to-tavik2.get-started.warning-text",
    defaultMessage:
      "During your hub upgrade make sure you leave both hubs powered on and connected to the internet.",
  },
  button: { id: "install-tavik1-to-tavik2.get-started.button-start", defaultMessage: "Start" },
});

/**
 * contentTwo becomes the second paragraph of the body. The full stop in “Done.” is part of the
 * button's accessible name, and the test looks the button up by that exact name.
 */
export const powerMessages = defineMessages({
  subtitle: { id: "install-tavik1-to-tavik2.power.subtitle", defaultMessage: "Step 1. Power" },
  title: { id: "install-tavik1-to-tavik2.power.title", defaultMessage: "Connect new Hub" },
  contentOne: {
    id: "install-tavik1-to-tavik2.power.content-one",
    defaultMessage:
      "Connect your new hub to the power supply, then connect it to your router with the cable provided.",
  },
  contentTwo: {
    id: "install-tavik1-to-tavik2.power.content-two",
    defaultMessage:
      "Place the hub in an open space, and not in a cupboard or on top of your broadband router.",
  },
  button: { id: "install-tavik1-to-tavik2.power.button-done", defaultMessage: "Done." },
});

/**
 * The 6 in the text is written out by hand, while the button goes by MAX_HUB_CODE_LENGTH. If the
 * length of a code changes, this text and its translation have to follow, or users are told a
 * length that leaves the button disabled.
 */
export const enterHubIdMessages = defineMessages({
  subtitle: { id: "install-tavik1-to-tavik2.enter-hub-id.subtitle", defaultMessage: "Step 2. Hub ID" },
  title: { id: "install-tavik1-to-tavik2.enter-hub-id.title", defaultMessage: "Enter your Hub ID" },
  contentOne: {
    id: "install-tavik1-to-tavik2.enter-hub-id.content-one",
    defaultMessage: "Your Hub ID is the 6 characters found on the bottom of the hub.",
  },
  button: { id: "install-tavik1-to-tavik2.enter-hub-id.button-enter", defaultMessage: "Enter" },
});

/**
 * There is no button here, because the page offers nothing to press: it gives way when the stage
 * in the store changes. The test recognises the page by the opening words of contentOne.
 */
export const transferringMessages = defineMessages({
  title: { id: "install-tavik1-to-tavik2.transferring.title", defaultMessage: "Hub replacement" },
  contentOne: {
    id: "install-tavik1-to-tavik2.transferring.content-one",
    defaultMessage: "This will take around 20 minutes. We'll let you know when we're done.",
  },
  warning: {
    id: "install-tavik1-to-tavik2.transferring.warning-text",
    defaultMessage:
      "You can leave the app while we get everything ready, but please leave both hubs powered on and connected to the internet.",
  },
});

/**
 * The button's id ends in button-contact, though it reads “Finish” and sends FINISH. The id is
 * only a key for looking up the text, so renaming it here alone would cut it off from its
 * translation.
 */
export const completeMessages = defineMessages({
  title: {
    id: "install-tavik1-to-tavik2.transferring-hub-complete.title",
    defaultMessage: "Hub replacement complete",
  },
  contentOne: {
    id: "install-tavik1-to-tavik2.transferring-hub-complete.content-one",
    defaultMessage:
      "Your new hub has been set up. It may take up to 5 minutes for your Corvel devices to come back online.",
  },
  contentTwo: {
    id: "install-tavik1-to-tavik2.transferring-hub-complete.content-two",
    defaultMessage: "You can now disconnect your old hub from the internet and power supply.",
  },
  button: {
    id: "install-tavik1-to-tavik2.transferring-hub-complete.button-contact",
    defaultMessage: "Finish",
  },
});

/**
 * contentTwo can't be shown as it stands: {supportHours} needs a value under exactly that name.
 * With “8am to 9pm” it reads “We're open 8am to 9pm.” When no hours are configured, the page
 * leaves the whole sentence out.
 */
export const failedMessages = defineMessages({
  title: {
    id: "install-tavik1-to-tavik2.transferring-hub-failed.title",
    defaultMessage: "Hub replacement failed",
  },
  contentOne: {
    id: "install-tavik1-to-tavik2.transferring-hub-failed.content-one",
    defaultMessage: "Please contact our customer support.",
  },
  contentTwo: {
    id: "install-tavik1-to-tavik2.transferring-hub-failed.content-two",
    defaultMessage: "We're open {supportHours}.",
  },
  button: {
    id: "install-tavik1-to-tavik2.transferring-hub-failed.button-contact",
    defaultMessage: "Contact us",
  },
});
