import { Device, Drawing, Signal, Wall } from "../drawings";
import { hero, matchPages } from "../pages";
import { getStartedMessages, placementMessages, powerOnMessages } from "./messages";

const picture = (
  <Drawing>
    <Device name="signal-booster" />
  </Drawing>
);

const pages = {
  GET_STARTED: hero({
    picture,
    title: getStartedMessages.title,
    content: [getStartedMessages.content],
    buttons: [
      { text: getStartedMessages.getStarted, event: "NEXT" },
      { text: getStartedMessages.learnMore, link: "help:webshopAccessoriesUrl", isSecondary: true },
    ],
  }),
  PLACEMENT_INSTRUCTIONS: hero({
    picture: (
      <Drawing>
        <Wall />
        <Device name="hub" x={22} scale={0.3} />
        <Signal x={41} />
        <Device name="signal-booster" scale={0.3} />
        <Signal x={79} />
        <Device name="motion-sensor" x={98} scale={0.3} />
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
    buttons: [{ text: powerOnMessages.amberLightFlashing, event: "NEXT" }],
  }),
};

export const signalBoosterMatchComponents = matchPages(pages, "GET_STARTED");
