import { Canvas } from "@/icons/canvas";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { theme } from "@/theme/theme";

const { graphite, stone, lightGrey, white, orange } = theme.colors;

/** The pin of a radiator's valve, on which the head presses. */
export const PinDrawing = ({ label, size }: { label: MessageDescriptor; size: number }) => (
  <Canvas size={size} viewBox="0 0 120 120" label={formatMessage(label)}>
    <g strokeWidth={2}>
      <path d="M8 88h104v20H8z" fill={lightGrey} stroke={stone} />
      <path d="M38 60h44v34H38z" fill={white} stroke={graphite} />
      <path d="M38 68h44M38 76h44M38 84h44" stroke={stone} />
      <path d="M46 48h28v12H46z" fill={lightGrey} stroke={graphite} />
      <rect x={56} y={24} width={8} height={26} rx={3} fill={orange} stroke={graphite} />
    </g>
  </Canvas>
);
