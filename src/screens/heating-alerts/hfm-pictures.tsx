import { Canvas } from "@/icons/canvas";
import { theme } from "@/theme/theme";

const { slate, stone, white, chalk, orange, sapphire, emerald } = theme.colors;

/** A house that keeps its warmth. */
export const WarmHousePicture = () => (
  <Canvas width={240} height={140} viewBox="0 0 240 140">
    <circle cx={120} cy={70} r={66} fill={chalk} />
    <path d="M70 68l50-40 50 40v48H70z" fill={white} stroke={slate} strokeWidth={3} strokeLinejoin="round" />
    <path
      d="M122 58q4 10 11 17 8 7 8 15a20 20 0 0 1-41 0q0-6 4-10a5 5 0 0 0 11 0c0-6-2-9-2-13q0-6 9-9z"
      fill={orange}
    />
    <circle cx={176} cy={104} r={16} fill={emerald} />
    <path d="M168 104l6 6 11-12" fill="none" stroke={white} strokeWidth={3} strokeLinecap="round" />
  </Canvas>
);

/** The heating above, and below it the temperature that follows after a while. Phones differ in their corners. */
export const WarmingUpDrawing = ({ isRounded, label }: { isRounded: boolean; label: string }) => (
  <Canvas width={280} height={150} viewBox="0 0 280 150" label={label}>
    <path d="M20 130h244M20 130V18" fill="none" stroke={stone} strokeWidth={2} />
    <rect x={70} y={22} width={190} height={18} rx={isRounded ? 9 : 0} fill={orange} />
    <path d="M70 48v82M122 48v82" stroke={stone} strokeWidth={1.5} strokeDasharray="4 4" />
    <path
      d={isRounded ? "M20 112H122C160 112 190 66 260 58" : "M20 112H122L260 58"}
      fill="none"
      stroke={sapphire}
      strokeWidth={4}
      strokeLinecap={isRounded ? "round" : "butt"}
    />
  </Canvas>
);
