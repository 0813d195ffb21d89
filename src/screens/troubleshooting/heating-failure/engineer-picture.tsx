/*
 * Draws a fixed picture in a 240 by 160 box whose viewBox has the same size, so one drawing unit
 * is one unit of width. Later shapes cover earlier ones: the chalk disc must come first and the
 * spanner last, or parts would vanish behind the disc or the casing.
 */
import { Canvas } from "@/icons/canvas";
import { theme } from "@/theme/theme";

/**
 * The colours come from the theme, so a change to the palette changes the picture too.
 */
const { slate, stone, white, chalk, orange, graphite, sapphire } = theme.colors;

/** A boiler, and the tools for it. */
export const EngineerPicture = () => (
  <Canvas width={240} height={160} viewBox="0 0 240 160">
    <circle cx={120} cy={80} r={76} fill={chalk} />
    <rect x={72} y={22} width={80} height={104} rx={12} fill={white} stroke={stone} strokeWidth={2} />
    <path d="M92 126v18M112 126v18M132 126v18" stroke={graphite} strokeWidth={6} />
    <path
      d="M112 44q4 12 12 19 9 8 9 17a21 21 0 0 1-42 0q0-6 4-11a5 5 0 0 0 12 0c0-6-3-9-3-14q0-6 8-11z"
      fill={orange}
    />
    <circle cx={92} cy={114} r={4} fill={sapphire} />
    <circle cx={112} cy={114} r={4} fill={stone} />
    <path
      d="M196 34a20 20 0 0 0-27 24l-33 33a9 9 0 0 0 13 13l33-33a20 20 0 0 0 24-27l-13 13-10-3-3-10z"
      fill={white}
      stroke={slate}
      strokeWidth={3}
      strokeLinejoin="round"
    />
  </Canvas>
);
