import { Device, Drawing, Light } from "@/parts/install/drawings";
import { hero, matchPages, type PageProps } from "../pages";
import { Corner, PullTab } from "../sensor-drawings";
import { SupportPage } from "../support-page";
import { getStartedMessages, placementMessages, powerOnMessages } from "./messages";

export const motionSensorPicture = (
  <Drawing>
    <Device name="motion-sensor" />
  </Drawing>
);

const pages = {
  GET_STARTED: hero({
    picture: motionSensorPicture,
    title: getStartedMessages.title,
    content: [getStartedMessages.content],
    buttons: [
      { text: getStartedMessages.getStarted, event: "NEXT" },
      { text: getStartedMessages.learnMore, link: "help:webshopSensorsUrl", isSecondary: true },
    ],
  }),
  PLACEMENT_INSTRUCTIONS: hero({
    picture: (
      <Drawing>
        <Corner />
        <Device name="motion-sensor" y={50} scale={0.3} />
      </Drawing>
    ),
    title: placementMessages.title,
    content: [placementMessages.content],
    buttons: [{ text: placementMessages.next, event: "NEXT" }],
  }),
  POWER_ON: hero({
    picture: (
      <Drawing>
        <PullTab x={80} y={30} />
        <Device name="motion-sensor" x={46} />
        <Light x={46} y={42} />
      </Drawing>
    ),
    title: powerOnMessages.title,
    content: [powerOnMessages.content],
    buttons: [
      { text: powerOnMessages.amberLightFlashing, event: "NEXT" },
      { text: powerOnMessages.noLight, event: "SUPPORT", isSecondary: true },
    ],
  }),
  SUPPORT: (page: PageProps) => <SupportPage {...page} />,
};

export const motionSensorMatchComponents = matchPages(pages, "GET_STARTED");
