import { Canvas } from "@/icons/canvas";
import { theme } from "@/theme/theme";

const { slate, stone, white, chalk, orange, graphite, sapphire } = theme.colors;

/** A thermostat beside the plate on the wall from which it was lifted. */
export const BackplatePicture = () => (
  <Canvas width={240} height={160} viewBox="0 0 240 160">
    <circle cx={120} cy={80} r={76} fill={chalk} />
    <rect x={44} y={44} width={72} height={72} rx={10} fill={white} stroke={stone} strokeWidth={2} />
    <rect x={66} y={60} width={28} height={8} rx={4} fill={graphite} />
    <circle cx={62} cy={98} r={4} fill={stone} />
    <circle cx={98} cy={98} r={4} fill={stone} />
    <path d="M124 80h16M134 73l7 7-7 7" fill="none" stroke={sapphire} strokeWidth={3} strokeLinecap="round" />
    <rect x={148} y={38} width={76} height={76} rx={14} fill={white} stroke={slate} strokeWidth={3} />
    <circle cx={186} cy={76} r={24} fill="none" stroke={orange} strokeWidth={4} />
    <path d="M180 84V70l6-6 6 6v14z" fill={slate} />
  </Canvas>
);
