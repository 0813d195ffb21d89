import type { ReactElement } from "react";
import { Canvas } from "@/icons/canvas";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { theme } from "@/theme/theme";

const { graphite, stone, lightGrey, white, orange, merigold, emerald, slate } = theme.colors;

/** Where a valve is screwed on to a radiator. The pin in its middle lets in less water the further it's pressed. */
const Pin = ({ children }: { children?: ReactElement }) => (
  <g strokeWidth={2}>
    <path d="M8 88h104v20H8z" fill={lightGrey} stroke={stone} />
    <path d="M38 60h44v34H38z" fill={white} stroke={graphite} />
    <path d="M38 68h44M38 76h44M38 84h44" stroke={stone} />
    <path d="M46 48h28v12H46z" fill={lightGrey} stroke={graphite} />
    <rect x={56} y={28} width={8} height={22} rx={3} fill={orange} stroke={graphite} />
    {children}
  </g>
);

const drawings = {
  pin: <Pin />,
  coin: (
    <Pin>
      <g>
        <ellipse cx={60} cy={24} rx={26} ry={5} fill={merigold} stroke={graphite} />
        <path d="M60 2v12M55 9l5 6 5-6" fill="none" stroke={slate} strokeLinecap="round" />
      </g>
    </Pin>
  ),
  oxidation: (
    <Pin>
      <path
        d="M42 58q4-9 9-4t7-3 8 2 7 0 6 6q-3 6-8 3t-8 2-9-1-8 1z"
        fill={emerald}
        stroke={emerald}
        opacity={0.7}
      />
    </Pin>
  ),
  /** A valve from below. */
  diaphragm: (
    <g strokeWidth={2}>
      <circle cx={60} cy={60} r={48} fill={white} stroke={graphite} />
      <circle cx={60} cy={60} r={36} fill={lightGrey} stroke={stone} />
      <circle cx={60} cy={60} r={20} fill={orange} stroke={graphite} />
      <circle cx={60} cy={60} r={11} fill="none" stroke={graphite} />
    </g>
  ),
};

interface PinDrawingProps {
  name?: keyof typeof drawings;
  /** What a screen reader says in place of the picture. */
  label: MessageDescriptor;
  size: number;
}

/** What a valve presses on, and what may be in its way. */
export const PinDrawing = ({ name = "pin", label, size }: PinDrawingProps) => (
  <Canvas size={size} viewBox="0 0 120 120" label={formatMessage(label)}>
    {drawings[name]}
  </Canvas>
);
