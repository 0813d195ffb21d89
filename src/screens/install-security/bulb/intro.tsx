import { Device, Drawing, House } from "../drawings";
import { hero, matchPages } from "../pages";
import { getStartedMessages, placementMessages, powerOnMessages } from "./messages";

const picture = (
  <Drawing>
    <Device name="bulb" />
  </Drawing>
);

const pages = {
  GET_STARTED: hero({
    picture,
    title: getStartedMessages.title,
    content: [getStartedMessages.content],
    buttons: [
      { text: getStartedMessages.getStarted, event: "NEXT" },
      { text: getStartedMessages.learnMore, link: "help:webshopLightsUrl", isSecondary: true },
    ],
  }),
  PLACEMENT_INSTRUCTIONS: hero({
    picture: (
      <Drawing>
        <House isLit />
      </Drawing>
    ),
    title: placementMessages.title,
    content: [placementMessages.content],
    buttons: [{ text: placementMessages.next, event: "NEXT" }],
  }),
  POWER_ON: hero({
    picture,
    title: powerOnMessages.title,
    content: [powerOnMessages.content],
    buttons: [{ text: powerOnMessages.button, event: "NEXT" }],
  }),
};

export const lightMatchComponents = matchPages(pages, "GET_STARTED");
