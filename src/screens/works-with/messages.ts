/*
 * Defines the texts of the menu, each as an id for the translations and an English default. The
 * rows pair a title with a description for each service, and the menu page itself takes its
 * heading, its introduction and the note that stands in for the description of a linked service.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The code reads the property names, while translations are looked up by id, and the two don't
 * have to resemble each other: homeKitTitle has the id "works-with.home-hit-title" and
 * homeKitDescription has "works-with.homeHit-description". A property can be renamed with the
 * compiler's help. An id is a mere string that the Italian table repeats, so both have to change
 * together.
 */
export const messages = defineMessages({
  title: { id: "works-with.title", defaultMessage: "Works With" },
  description: {
    id: "works-with.description",
    defaultMessage:
      "We want to make your smart home experience as seamless as possible. So we’ve opened up our platform to bring your technology together.",
  },
  alexaTitle: { id: "works-with.alexa-title", defaultMessage: "Amazon Alexa" },
  alexaDescription: {
    id: "works-with.alexa-description",
    defaultMessage:
      "Connect Amazon Echo to your Corvel Hub and start controlling your home with your voice. ",
  },
  homeKitTitle: { id: "works-with.home-hit-title", defaultMessage: "Apple HomeKit" },
  homeKitDescription: {
    id: "works-with.homeHit-description",
    defaultMessage: "Control your lights, plugs, and heating simply by asking Siri or with the Home app.",
  },
  googleAssistantTitle: { id: "works-with.google-assistant-title", defaultMessage: "Google Assistant" },
  googleAssistantDescription: {
    id: "works-with.google-assistant-description",
    defaultMessage:
      "With Google Assistant, turn your Corvel Lights on, off, up or down. All with your voice.",
  },
  siriTitle: { id: "works-with.siri-title", defaultMessage: "Siri" },
  siriDescription: {
    id: "works-with.siri-description",
    defaultMessage:
      "Control your Corvel devices and check what’s happening on your Corvel Sightra by saying a custom phrase with Siri Shortcuts.",
  },
  phillipsHueTitle: { id: "works-with.phillips-hue-title", defaultMessage: "Philips Hue" },
  phillipsHueDescription: {
    id: "works-with.phillips-hue-description",
    defaultMessage:
      "It’s easy to get Philips Hue and Corvel Lights working as one in the Corvel app. You can even bring them to life with Corvel Actions.",
  },
  iftttTitle: { id: "works-with.ifttt-title", defaultMessage: "IFTTT" },
  iftttDescription: {
    id: "works-with.ifttt-description",
    defaultMessage:
      "IFTTT gets Corvel talking to all your other favourite apps and devices. Making life that little bit simpler.",
  },
  alreadyLinked: { id: "works-with.already-linked", defaultMessage: "Already linked" },
  mixergyTitle: { id: "works-with.mixergy-title", defaultMessage: "Mixergy" },
  mixergyDescription: {
    id: "works-with.mixergy-description",
    defaultMessage: "Monitor and control your Mixergy hot water tank directly through the Corvel app.",
  },
});
