import type { ReactElement } from "react";
import { Canvas } from "@/icons/canvas";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { theme } from "@/theme/theme";

const { slate, evening, graphite, stone, lightGrey, white, orange, sapphire } = theme.colors;

// Pictures of radiator valves, put together from a few parts on a grid of 120 by 120 units.

/** The head that is screwed on to a radiator. It stands upright, with its thread at the bottom. */
export const Valve = ({ children }: { children?: ReactElement }) => (
  <g>
    <rect x={50} y={86} width={20} height={12} rx={2} fill={graphite} />
    <rect x={40} y={22} width={40} height={66} rx={14} fill={white} stroke={evening} strokeWidth={2} />
    {children}
  </g>
);

export const Display = () => (
  <g>
    <rect x={46} y={32} width={28} height={18} rx={4} fill={slate} />
    <circle cx={60} cy={62} r={3} fill={orange} />
  </g>
);

export const Battery = ({ x, isPlusUp }: { x: number; isPlusUp: boolean }) => (
  <g transform={`translate(${x} 34)${isPlusUp ? "" : " rotate(180 6 21)"}`}>
    <rect x={3} y={0} width={6} height={4} rx={1} fill={graphite} />
    <rect x={0} y={3} width={12} height={39} rx={2} fill={sapphire} />
    <path d="M6 8v6M3 11h6M3 35h6" stroke={white} strokeWidth={2} strokeLinecap="round" />
  </g>
);

export const Radiator = () => (
  <g fill={lightGrey} stroke={stone} strokeWidth={2}>
    {[6, 20, 34].map((x) => (
      <rect key={x} x={x} y={12} width={11} height={92} rx={5} />
    ))}
  </g>
);

/** How the batteries lie in an open valve. */
export const batteries = (
  <Valve>
    <g>
      <rect x={44} y={28} width={32} height={54} rx={6} fill={lightGrey} stroke={stone} />
      <Battery x={46.5} isPlusUp />
      <Battery x={61.5} isPlusUp={false} />
    </g>
  </Valve>
);

/** A valve on the pipe of a radiator, from where its thread begins. */
const mounted = (place: string) => (
  <g>
    <Radiator />
    <path d="M46 86h28" stroke={graphite} strokeWidth={7} />
    <g transform={`${place} scale(.7) translate(-60 -98)`}>
      <Valve>
        <Display />
      </Valve>
    </g>
  </g>
);

const drawings = {
  batteries,
  vertical: mounted("translate(70 84)"),
  horizontal: mounted("translate(60 86) rotate(90)"),
};

interface ValveDrawingProps {
  name: keyof typeof drawings;
  /** What a screen reader says in place of the picture. */
  label?: MessageDescriptor;
  size: number;
}

export const ValveDrawing = ({ name, label, size }: ValveDrawingProps) => (
  <Canvas size={size} viewBox="0 0 120 120" label={label && formatMessage(label)}>
    {drawings[name]}
  </Canvas>
);
