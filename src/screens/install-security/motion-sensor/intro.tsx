import { Device, Drawing, Light } from "@/parts/install/drawings";
import { plainIntro } from "../plain-intro";
import { Corner, PullTab } from "../sensor-drawings";
import { getStartedMessages, placementMessages, powerOnMessages } from "./messages";

export const motionSensorPicture = (
  <Drawing>
    <Device name="motion-sensor" />
  </Drawing>
);

export const motionSensorMatchComponents = plainIntro({
  picture: motionSensorPicture,
  getStarted: getStartedMessages,
  shop: "help:webshopSensorsUrl",
  placement: placementMessages,
  placementPicture: (
    <Drawing>
      <Corner />
      <Device name="motion-sensor" y={50} scale={0.3} />
    </Drawing>
  ),
  powerOn: { ...powerOnMessages, isOn: powerOnMessages.amberLightFlashing },
  powerOnPicture: (
    <Drawing>
      <PullTab x={80} y={30} />
      <Device name="motion-sensor" x={46} />
      <Light x={46} y={42} />
    </Drawing>
  ),
});
