import { Canvas } from "@/icons/canvas";

/** A dashed ring around a device. */
export const DeviceStatus = ({ colour, size }: { colour: string; size: number }) => (
  <Canvas size={size} viewBox="0 0 56 56">
    <circle
      cx={28}
      cy={28}
      r={27}
      fill="none"
      stroke={colour}
      strokeWidth={1.455}
      strokeDasharray="4 6"
      strokeLinecap="round"
    />
  </Canvas>
);
