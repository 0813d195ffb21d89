import { Canvas } from "@/icons/canvas";
import { deviceArtwork } from "./device-artwork";

/** The drawing of a picture name. Models that look alike share the one with which their names begin. */
export function findArtwork(name: string) {
  for (let known = name; known; known = known.slice(0, -1)) {
    const artwork = deviceArtwork[known];
    if (artwork) return artwork;
  }
  return deviceArtwork.default;
}

interface DevicePictureProps {
  /** Of the picture, as "thermostat-qpx6". */
  name: string;
  /** What a screen reader says in place of the picture. */
  label?: string;
  /** The length of a side. */
  size?: number;
}

export const DevicePicture = ({ name, label, size = 120 }: DevicePictureProps) => (
  <Canvas size={size} viewBox="0 0 120 120" label={label}>
    {findArtwork(name)}
  </Canvas>
);
