import { Device, Drawing, Signal, Wall } from "@/parts/install/drawings";
import { plainIntro } from "../plain-intro";
import { getStartedMessages, placementMessages, powerOnMessages } from "./messages";

export const signalBoosterMatchComponents = plainIntro({
  picture: (
    <Drawing>
      <Device name="signal-booster" />
    </Drawing>
  ),
  getStarted: getStartedMessages,
  shop: "help:webshopAccessoriesUrl",
  placement: placementMessages,
  placementPicture: (
    <Drawing>
      <Wall />
      <Device name="hub" x={20} scale={0.5} />
      <Signal x={41} />
      <Device name="signal-booster" scale={0.5} />
      <Signal x={79} />
      <Device name="motion-sensor" x={100} scale={0.5} />
    </Drawing>
  ),
  powerOn: { ...powerOnMessages, isOn: powerOnMessages.amberLightFlashing },
});
