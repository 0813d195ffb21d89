/*
 * Describes the pages that introduce the contact sensor, from the welcome to the power check, as a
 * table keyed by page name. Most entries are plain data for hero, whose buttons either carry an
 * event or link to a help address. matchPages turns the table into the exported matcher.
 */
import { CallSheet } from "../call-sheet";
import { hero, matchPages, type PageProps } from "../pages";
import { SupportPage } from "../support-page";
import { introMessages as messages } from "./messages";
import { pictures } from "./pictures";

export const Support = (page: PageProps) => <SupportPage {...page} Call={CallSheet} />;

const pages = {
  GET_STARTED: hero({
    picture: pictures.sensor,
    title: messages.title,
    content: [messages.introContent1, messages.introContent2],
    buttons: [
      { text: messages.getStarted, event: "NEXT" },
      { text: messages.learnMore, link: "help:webshopSensorsUrl", isSecondary: true },
    ],
  }),
  PLACEMENT_INSTRUCTIONS: hero({
    picture: pictures.tips,
    title: messages.locationTitle,
    content: [messages.locationContent],
    buttons: [{ text: messages.next, event: "NEXT" }],
  }),
  POWER_ON: hero({
    picture: pictures.power,
    title: messages.powerTitle,
    content: [messages.powerContent],
    buttons: [
      { text: messages.powerButton1, event: "NEXT" },
      { text: messages.powerButton2, event: "SUPPORT", isSecondary: true },
    ],
  }),
  // The one entry not built by hero; the event of the "No light" button on POWER_ON bears the same
  // name.
  SUPPORT: (page: PageProps) => <Support {...page} />,
};

export const contactSensorMatchComponents = matchPages(pages, "GET_STARTED");
