/*
 * Draws a decorative SVG, hidden from screen readers, whose viewBox equals its size, so one unit
 * is one pixel.
 */
import { theme } from "@/theme/theme";

const { white, stone, graphite, cranberry, lightGrey } = theme.colors;
/**
 * Top left corners of the day squares. Columns and rows are 14 apart and a square is 8 wide, which
 * leaves gaps of 6.
 */
const blocks = [
  [10, 32],
  [24, 32],
  [38, 32],
  [10, 46],
  [24, 46],
  [38, 46],
];

/** A page of a tear-off calendar. */
export const CalendarPicture = () => (
  <svg
    width={56}
    height={70}
    viewBox="0 0 56 70"
    aria-hidden
    style={{ filter: "drop-shadow(0 2px 3px #0003)" }}
  >
    <path d="M4 10h48v44L42 64H4z" fill={white} stroke={stone} />
    <path d="M52 54H42v10z" fill={lightGrey} stroke={stone} />
    <path d="M4 10h48v14H4z" fill={cranberry} />
    {[16, 40].map((x) => (
      <rect key={x} x={x - 2} y={4} width={4} height={12} rx={2} fill={graphite} />
    ))}
    {blocks.map(([x, y]) => (
      <rect key={`${x} ${y}`} x={x} y={y} width={8} height={8} rx={1} fill={stone} />
    ))}
  </svg>
);
