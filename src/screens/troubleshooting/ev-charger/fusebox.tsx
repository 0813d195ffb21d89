import { Canvas } from "@/icons/canvas";
import { theme } from "@/theme/theme";

const { white, stone, slate, chalk, graphite, emerald, cranberry, orange } = theme.colors;

const FUSES = [0, 1, 2, 3, 4, 5];
/** The fuse that is off. */
const CHARGER = 4;
const FILL = { width: "100%", height: "100%" };

/** A fuse box in which one fuse is off. It is as large as its place. */
export const IMG_FUSEBOX = () => (
  <Canvas viewBox="0 0 240 140" style={FILL}>
    <rect width={240} height={140} rx={12} fill={chalk} />
    <rect x={20} y={16} width={200} height={108} rx={10} fill={white} stroke={stone} strokeWidth={3} />
    {FUSES.map((place) => {
      const isOff = place === CHARGER;
      return (
        <g key={place} transform={`translate(${36 + place * 29} 36)`}>
          <rect width={22} height={68} rx={3} fill={chalk} stroke={graphite} strokeWidth={2} />
          <rect x={6} y={isOff ? 38 : 16} width={10} height={14} rx={2} fill={slate} />
          <circle cx={11} cy={isOff ? 30 : 58} r={3} fill={isOff ? cranberry : emerald} />
        </g>
      );
    })}
    <rect x={148} y={32} width={30} height={76} rx={6} fill="none" stroke={orange} strokeWidth={3} />
  </Canvas>
);
