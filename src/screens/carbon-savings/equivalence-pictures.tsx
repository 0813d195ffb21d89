import type { ReactNode } from "react";
import { theme } from "@/theme/theme";

// Drawn on a grid of 64 by 64 units.

const { slate, midnight, graphite, stone, white, sapphire, green, amber, frost, orange } = theme.colors;

const Wheel = ({ x, y = 46 }: { x: number; y?: number }) => (
  <circle cx={x} cy={y} r={5} fill={white} stroke={midnight} strokeWidth={3} />
);
const Tree = ({ x, y, r }: { x: number; y: number; r: number }) => (
  <>
    <path d={`M${x} ${y}v${r * 2}`} stroke={orange} strokeWidth={3} strokeLinecap="round" />
    <circle cx={x} cy={y} r={r} fill={green} />
  </>
);
const Car = ({ colour }: { colour: string }) => (
  <>
    <path d="M12 46V36l6-2 6-10h17l9 10 6 3v9z" fill={colour} />
    <path d="M27 27h6v7H23zM36 27h4l6 7H36z" fill={white} />
    <Wheel x={22} />
    <Wheel x={46} />
  </>
);

/** What stands for each everyday thing, by the name that the service gives it. */
export const EquivalenceIconMap: Partial<Record<string, ReactNode>> = {
  URBAN_TREE_SEQUESTRATION_SYCAMORE: (
    <>
      <Tree x={24} y={28} r={13} />
      <Tree x={44} y={36} r={9} />
    </>
  ),
  WASTE_RECOVERED_BINS: (
    <>
      <path d="M18 22h28l-3 32H21z" fill={frost} />
      <path d="M15 17h34v6H15zM27 12h10v5H27z" fill={slate} />
      <path d="M26 29v18M32 29v18M38 29v18" stroke={white} strokeWidth={2.5} strokeLinecap="round" />
    </>
  ),
  VEHICLE_MILES: <Car colour={sapphire} />,
  SMARTPHONE_CHARGE_IPHONE13: (
    <>
      <rect x={20} y={8} width={24} height={48} rx={5} fill={slate} />
      <rect x={23} y={13} width={18} height={37} rx={2} fill={white} />
      <path d="M34 20l-8 13h6l-2 10 8-13h-6z" fill={amber} />
    </>
  ),
  WASTE_RECOVERED_TRUCKS: (
    <>
      <path d="M8 22h32v24H8z" fill={green} />
      <path d="M40 29h9l7 8v9H40z" fill={slate} />
      <path d="M45 32h4l4 5h-8z" fill={white} />
      <path d="M16 22v24M24 22v24M32 22v24" stroke={white} strokeWidth={1.5} opacity={0.6} />
      <Wheel x={18} y={48} />
      <Wheel x={46} y={48} />
    </>
  ),
  HOME_ENERGY_USE: (
    <>
      <path d="M14 30l18-16 18 16v24H14z" fill={stone} />
      <path d="M10 32l22-20 22 20" fill="none" stroke={slate} strokeWidth={4} strokeLinecap="round" />
      <path d="M34 26l-9 14h7l-2 10 9-14h-7z" fill={amber} />
    </>
  ),
  YEARLY_PASSENGER_VEHICLES_PETROL: (
    <>
      <g transform="translate(4 4)">
        <Car colour={graphite} />
      </g>
      <g fill={stone}>
        <circle cx={8} cy={44} r={5} />
        <circle cx={6} cy={34} r={4} />
        <circle cx={11} cy={26} r={3} />
      </g>
    </>
  ),
  FLIGHTS_LONGHAUL_LHRJFK_ECONOMY: (
    <path
      d="M54 12c3 3 1 8-3 12l-8 8 5 21-4 4-10-17-9 9 1 8-3 3-5-9-9-5 3-3 8 1 9-9-17-10 4-4 21 5 8-8c4-4 7-8 9-6z"
      fill={sapphire}
    />
  ),
};
