/*
 * Fills the shared plain introduction with the signal booster's pictures, texts and shop link; the
 * pages and their buttons come from `plainIntro`.
 */
import { Device, Drawing, Signal, Wall } from "@/parts/install/drawings";
import { plainIntro } from "../plain-intro";
import { getStartedMessages, placementMessages, powerOnMessages } from "./messages";

/**
 * The placement picture puts the booster at x 62, near the middle between hub (19) and sensor
 * (102), as the text advises, with a signal in each gap. `isOn` is added to the power texts to
 * label the confirming button.
 */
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
      <Device name="hub" x={19} scale={0.36} />
      <Signal x={41} />
      <Device name="signal-booster" x={62} scale={0.48} />
      <Signal x={83} />
      <Device name="motion-sensor" x={102} scale={0.46} />
    </Drawing>
  ),
  powerOn: { ...powerOnMessages, isOn: powerOnMessages.amberLightFlashing },
});
