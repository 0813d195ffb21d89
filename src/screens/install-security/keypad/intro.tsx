import { Device, Door, Drawing, Wall } from "@/parts/install/drawings";
import { hero, matchPages } from "../pages";
import { introMessages as messages } from "./messages";

export const keypadPicture = (
  <Drawing>
    <Device name="keypad" />
  </Drawing>
);

const pages = {
  GET_STARTED: hero({
    picture: keypadPicture,
    title: messages.keypad,
    content: [messages.introContent1, messages.introContent2],
    buttons: [
      { text: messages.getStarted, event: "NEXT" },
      { text: messages.learnMore, link: "help:keepwardHomeUrl", isSecondary: true },
      { text: messages.watchTheVideo, video: "installingYourCorvelKeypad", isSecondary: true },
    ],
  }),
  PLACEMENT_INSTRUCTIONS: hero({
    picture: (
      <Drawing>
        <Wall />
        <Door x={42} y={60} scale={1.15} />
        <Device name="keypad" x={92} y={50} scale={0.25} />
      </Drawing>
    ),
    title: messages.whereToPlace,
    content: [messages.placementContent],
    buttons: [{ text: messages.next, event: "NEXT" }],
  }),
  POWER_ON: hero({
    picture: keypadPicture,
    title: messages.powerTitle,
    content: [messages.powerContent],
    buttons: [
      { text: messages.powerButton1, event: "NEXT" },
      { text: messages.powerButton2, isCall: true, isSecondary: true },
    ],
  }),
};

export const keypadMatchComponents = matchPages(pages, "GET_STARTED");
