/*
 * Draws the sensor alone, with its pull tab and with its light, all from one shared element.
 */
import { Device, Drawing, Light } from "@/parts/install/drawings";
import { PullTab } from "../sensor-drawings";

const sensor = <Device name="motion-sensor-pfmvx" />;

export const pictures = {
  sensor: <Drawing>{sensor}</Drawing>,
  strip: (
    <Drawing>
      <PullTab x={92} y={34} scale={0.8} />
      {sensor}
    </Drawing>
  ),
  light: (
    <Drawing>
      {sensor}
      <Light y={72} />
    </Drawing>
  ),
};
