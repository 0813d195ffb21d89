import type { ReactNode } from "react";
import { Canvas } from "@/icons/canvas";
import { fonts } from "@/theme/text";
import { theme } from "@/theme/theme";

const { sapphire, turquoise, slate, white } = theme.colors;

interface LogoProps {
  name: string;
  width: number;
  height: number;
  /** Stands before the name, on a square as high as the logo. */
  children: ReactNode;
}

const Logo = ({ name, width, height, children }: LogoProps) => (
  <Canvas width={width} height={height} viewBox={`0 0 ${width} ${height}`} label={name}>
    {children}
    <text
      aria-hidden
      x={height + 10}
      y={height / 2}
      dominantBaseline="central"
      fill={slate}
      fontFamily={fonts.bold}
      fontWeight={700}
      fontSize={28}
    >
      {name}
    </text>
  </Canvas>
);

/** A fan. */
export const HeatPumpMakerLogo = () => (
  <Logo name="Daikin" width={181} height={39}>
    <circle cx={19.5} cy={19.5} r={18} fill={sapphire} />
    {[0, 120, 240].map((angle) => (
      <path
        key={angle}
        d="M19.5 19.5C13 15 14 7 20 6c5 1 5 8-.5 13.5z"
        transform={`rotate(${angle} 19.5 19.5)`}
        fill={white}
      />
    ))}
  </Logo>
);

/** Warm water over cold. */
export const TankMakerLogo = () => (
  <Logo name="Mixergy" width={172} height={51}>
    <rect x={9} y={3} width={33} height={45} rx={10} fill={turquoise} />
    <path d="M14 27q5.500-6 11.500 0t11.500 0v10a6 6 0 0 1-6 6H20a6 6 0 0 1-6-6z" fill={white} />
  </Logo>
);
