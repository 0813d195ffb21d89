/*
 * Holds the English texts that explain how to use Corvel with Alexa, Google Assistant, Siri
 * shortcuts and IFTTT, one set for each. The sets follow a common pattern of title, description
 * and steps, but they differ in their keys and number of steps, so code that shows them can't
 * treat them as one shape. Translations are keyed by the id, so a changed id loses its
 * translation, while a changed default text leaves the other languages as they were.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The numbers give the order of the steps, and each builds on the one before: find the skill, sign
 * in, let Alexa discover the devices, then control them. A step put in between means renumbering
 * the later keys and ids, together with their translations.
 */
export const alexa = defineMessages({
  title: { id: "works-with.alexa.title", defaultMessage: "Amazon Alexa" },
  description: {
    id: "works-with.alexa.description",
    defaultMessage:
      "Corvel works with Alexa, Amazon’s smart assistant. Connect your Corvel devices to your Echo and you’re all set to control things with your voice. Just ask Alexa.",
  },
  listTitle: { id: "works-with.alexa.list-title", defaultMessage: "To get started" },
  listContent1: {
    id: "works-with.alexa.list-content1",
    defaultMessage: "From your Alexa app, tap 'More', then ‘Skills and Games’ and search for Corvel.",
  },
  listContent2: {
    id: "works-with.alexa.list-content2",
    defaultMessage: "Enter your Corvel username and password and follow the onscreen instructions.",
  },
  listContent3: {
    id: "works-with.alexa.list-content3",
    defaultMessage:
      "Once you have enabled the Corvel skill, you need to get Alexa to discover devices for your smart home skill if it hasn't already. You can do this by saying 'Alexa discover devices'.",
  },
  listContent4: {
    id: "works-with.alexa.list-content4",
    defaultMessage: "Now the fun part. Ask Alexa to control Corvel.",
  },
});

/**
 * The ids say google-assistance while the export says googleAssistant, so an id can't be worked
 * out from the name. This set has five steps, one more than Alexa's.
 */
export const googleAssistant = defineMessages({
  title: { id: "works-with.google-assistance.title", defaultMessage: "Google Assistant" },
  description: {
    id: "works-with.google-assistance.description",
    defaultMessage:
      "Corvel works with Google Assistant and Google Home speakers. Just connect your Corvel devices to the Google Home app and you’re good to go.",
  },
  listTitle: { id: "works-with.google-assistance.list-title", defaultMessage: "To get started" },
  listContent1: {
    id: "works-with.google-assistance.list-content1",
    defaultMessage: "Open up the Google Home app",
  },
  listContent2: {
    id: "works-with.google-assistance.list-content2",
    defaultMessage: "Open 'Settings' then ‘Works with Google’",
  },
  listContent3: { id: "works-with.google-assistance.list-content3", defaultMessage: "Search for 'Corvel'" },
  listContent4: {
    id: "works-with.google-assistance.list-content4",
    defaultMessage: "Enter your Corvel account information",
  },
  listContent5: {
    id: "works-with.google-assistance.list-content5",
    defaultMessage:
      "Your Google Assistant will get to work. First it will sync with your Corvel devices then you can organise them into rooms – or just control them with Google Assistant.",
  },
});

/**
 * Has two descriptions, because the second leads into the two kinds of shortcut, each with its own
 * title and text. The kinds differ in reach: camera phrases work on iPhone and iPad, quick actions
 * also on Apple Watch and HomePod. The last step quotes the label 'Add to Siri', so it has to
 * change along with that button.
 */
export const siri = defineMessages({
  title: { id: "works-with.siri.title", defaultMessage: "Siri shortcuts" },
  description1: {
    id: "works-with.siri.description1",
    defaultMessage:
      "Siri Shortcuts let you control things in Corvel simply by asking Siri on your iPhone, iPad, Apple Watch, or HomePod.",
  },
  description2: {
    id: "works-with.siri.description2",
    defaultMessage: "There are two types of shortcuts that Corvel supports",
  },
  shortCutTitle1: {
    id: "works-with.siri.short-cut-title1",
    defaultMessage: "Corvel Sightra Siri Shortcuts",
  },
  shortCutDescription1: {
    id: "works-with.siri.short-cut-description1",
    defaultMessage:
      "Check your Sightra live feed quicker than ever, simply by asking Siri, using a phrase of your choice. Works on iPhone and iPad.",
  },
  shortCutTitle2: { id: "works-with.siri.short-cut-title2", defaultMessage: "Quick Action Siri Shortcuts" },
  shortCutDescription2: {
    id: "works-with.siri.short-cut-description2",
    defaultMessage:
      "Use your Quick Actions hands-free simply by asking Siri, using a name or phrase of your choice. Works on iPhone, iPad, Apple Watch, and HomePod.",
  },
  listTitle: { id: "works-with.siri.list-title", defaultMessage: "To get started" },
  listContent1: {
    id: "works-with.siri.list-content1",
    defaultMessage:
      "Go to the settings for the Quick Action or Corvel Sightra camera you’d like to use with Siri.",
  },
  listContent2: {
    id: "works-with.siri.list-content2",
    defaultMessage:
      "Tap 'Add to Siri' (or for Sightra, tap 'Siri Shortcuts' then 'Add to Siri') and choose a custom phrase.",
  },
});

/**
 * With a single step, the key is listContent without a number. This is also the one set with a
 * text for a button, and that id ends in learn-more, without the key's Btn.
 */
export const ifttt = defineMessages({
  title: { id: "works-with.ifttt.title", defaultMessage: "IFTTT" },
  description: {
    id: "works-with.ifttt.description",
    defaultMessage:
      "IFTTT stands for If This, Then That. It’s a platform that gets different apps and devices talking to each other, making life even simpler.",
  },
  listTitle: { id: "works-with.ifttt.list-title", defaultMessage: "To get started" },
  listContent: {
    id: "works-with.ifttt.list-content",
    defaultMessage: "Set up an IFTTT account on their website, and then search for Corvel.",
  },
  learnMoreBtn: { id: "works-with.ifttt.learn-more", defaultMessage: "Learn more" },
});
