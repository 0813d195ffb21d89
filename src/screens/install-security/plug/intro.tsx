/*
 * Describes the screens that walk a user through setting up a plug. Each key of `pages` is the
 * name of a journey state, and the exported matcher turns a state and a `send` function into the
 * page to render. Buttons carry an event for the journey or a link, so the order of the pages is
 * decided by the journey and not by the order here.
 */
import { Device, Drawing, Lamp, Light, Wall, Window, Wire } from "@/parts/install/drawings";
import { CallSheet } from "../call-sheet";
import { hero, matchPages, type PageProps } from "../pages";
import { SupportPage } from "../support-page";
import { introMessages as messages } from "./messages";

/**
 * One element serves both GET_STARTED and POWER_ON, so a change here shows on both pages.
 */
const picture = (
  <Drawing>
    <Device name="plug" />
  </Drawing>
);
const flashingLight = {
  image: (
    <Drawing size={140}>
      <Device name="plug" />
      <Light y={36} />
    </Drawing>
  ),
};
/**
 * Both help topics show the amber light, so they share one picture.
 */
const pictures = { TURN_ON: flashingLight, FLASHING_LIGHT: flashingLight };

const pages = {
  GET_STARTED: hero({
    picture,
    title: messages.getStartedTitle,
    content: [messages.getStartedContent],
    buttons: [
      { text: messages.getStarted, event: "NEXT" },
      { text: messages.learnMore, link: "help:webshopPlugsUrl", isSecondary: true },
    ],
  }),
  PLACEMENT_INSTRUCTIONS: hero({
    picture: (
      <Drawing>
        <Wall />
        <Window x={36} y={44} />
        <Wire path="M84 98H68a8 8 0 0 1-8-8" />
        <Device name="plug" x={60} y={82} scale={0.2} />
        <Lamp x={88} y={68} />
      </Drawing>
    ),
    title: messages.placementTitle,
    content: [messages.placementContent],
    buttons: [{ text: messages.next, event: "NEXT" }],
  }),
  POWER_ON: hero({
    picture,
    title: messages.powerTitle,
    content: [messages.powerContent],
    buttons: [
      { text: messages.amberLightFlashing, event: "NEXT" },
      { text: messages.noLight, event: "SUPPORT", isSecondary: true },
    ],
  }),
  // Help needs its own component because it takes pictures by topic and a call sheet, which the
  // `hero` pages here don't use.
  SUPPORT: (page: PageProps) => <SupportPage {...page} pictures={pictures} Call={CallSheet} />,
};

export const plugMatchComponents = matchPages(pages, "GET_STARTED");
