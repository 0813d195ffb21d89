/*
 * Hands the bulb's pictures, texts and shop link to the shared intro, which makes the pages from
 * them.
 */
import { Device, Drawing, House } from "@/parts/install/drawings";
import { plainIntro } from "../plain-intro";
import { getStartedMessages, placementMessages, powerOnMessages } from "./messages";

/**
 * The spread keeps the title and content, and `isOn` repeats the button's text under a second key.
 */
export const lightMatchComponents = plainIntro({
  picture: (
    <Drawing>
      <Device name="bulb" />
    </Drawing>
  ),
  getStarted: getStartedMessages,
  shop: "help:webshopLightsUrl",
  placement: placementMessages,
  placementPicture: (
    <Drawing>
      <House isLit />
    </Drawing>
  ),
  powerOn: { ...powerOnMessages, isOn: powerOnMessages.button },
});
