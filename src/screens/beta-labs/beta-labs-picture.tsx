import { Canvas } from "@/icons/canvas";
import { theme } from "@/theme/theme";

const { sapphire, midnight, white, amber, emerald, frost } = theme.colors;

const WIDTH = 327;
const HEIGHT = 148;

/** A flask out of which a home bubbles up. */
export const BetaLabsPicture = ({ width }: { width: number }) => (
  <Canvas width={width} height={(width * HEIGHT) / WIDTH} viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
    <rect width={WIDTH} height={HEIGHT} rx={16} fill={midnight} />
    <circle cx={60} cy={64} r={44} fill={sapphire} opacity={0.25} />
    <circle cx={272} cy={86} r={50} fill={frost} opacity={0.3} />
    <path
      d="M150 50v30l-27 41a8 8 0 0 0 7 13h68a8 8 0 0 0 7-13l-27-41V50"
      fill={white}
      fillOpacity={0.15}
      stroke={white}
      strokeWidth={3}
      strokeLinejoin="round"
    />
    <path d="M138 104h52l11 18a6 6 0 0 1-5 9h-64a6 6 0 0 1-5-9z" fill={emerald} />
    <path d="M145 50h38" stroke={white} strokeWidth={4} strokeLinecap="round" />
    <path
      d="M149 32l15-13 15 13v11h-30z"
      fill={amber}
      stroke={amber}
      strokeWidth={2}
      strokeLinejoin="round"
    />
    <circle cx={156} cy={93} r={4} fill={emerald} />
    <circle cx={169} cy={82} r={3} fill={emerald} />
    <circle cx={162} cy={66} r={2.5} fill={emerald} />
    <path
      d="M232 40l3 8 8 3-8 3-3 8-3-8-8-3 8-3zM92 84l2.5 6.5 6.5 2.5-6.5 2.5-2.5 6.5-2.5-6.5-6.5-2.5 6.5-2.5z"
      fill={amber}
    />
  </Canvas>
);
