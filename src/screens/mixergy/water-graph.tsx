/*
 * Draws the tank as an SVG: a cold background, then the water being heated, then the hot water,
 * each painted over the one before and clipped to a rounded rectangle. Heights come in drawing
 * units and are turned into waves and into the start of a gradient. Memoised on two numbers, it
 * isn't drawn again when a drag changes only the tooltip.
 */
import { memo } from "react";
import { Canvas } from "@/icons/canvas";
import { theme } from "@/theme/theme";
import {
  getBoostWaterPoints,
  getGradientPercentage,
  getWarmWaterPoints,
  getWaterPath,
  HEIGHT,
  WIDTH,
} from "./water";

const COLD = [theme.colors.sapphire, "#012BCA"] as const;
const WARM = [theme.colors.cranberry, "#B41C36"] as const;
const BOOST = ["#FFD536", "#FF7A00"] as const;

const RADIUS = 12;
/** Where gradients would begin and end that span the whole tank. */
const HIGHEST = 440;
const LOWEST = 20;

interface GradientProps {
  id: string;
  /** In per cent of the height. */
  start: number;
  colours: readonly [string, string];
}

/**
 * With userSpaceOnUse the gradient is laid over the tank and not over each path, so the solid and
 * the translucent wave match in colour. A start of 50 puts y1 at 180; above that the first colour
 * goes on unchanged.
 */
const Gradient = ({ id, start, colours: [first, last] }: GradientProps) => (
  <linearGradient
    id={id}
    gradientUnits="userSpaceOnUse"
    x1={WIDTH / 2}
    x2={WIDTH / 2}
    y1={(start * HEIGHT) / 100}
    y2={HEIGHT}
  >
    <stop offset={0} stopColor={first} />
    <stop offset={1} stopColor={last} />
  </linearGradient>
);

interface WaterProps {
  wave: ReturnType<typeof getWarmWaterPoints>;
  fill: string;
  opacity: number;
}

const Water = ({ wave, fill, opacity }: WaterProps) => (
  <g fill={fill} fillRule="evenodd">
    <path d={getWaterPath(wave.translucent)} opacity={opacity} />
    <path d={getWaterPath(wave.solid)} />
  </g>
);

interface WaterGraphProps {
  warmWaterHeight: number;
  boostWaterHeight: number;
}

/** The tank with its cold water, over that what is being heated, and the hot water. */
export const WaterGraph = memo(function WaterGraph({ warmWaterHeight, boostWaterHeight }: WaterGraphProps) {
  // A height of 180 with lowest 20 gives 100 * (180 - 440) / (20 - 440), about 62. A full tank is
  // 360 high, so up to that lowest can't reach 440 and make the divisor zero.
  const startOf = (height: number, lowest: number) => getGradientPercentage(height, 0, 100, HIGHEST, lowest);
  return (
    <Canvas width={WIDTH} height={HEIGHT} viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
      {(ownId) => {
        // Ids and the references to them both go through ownId, or they wouldn't match.
        const paint = (name: string) => `url(#${ownId(name)})`;
        return (
          <>
            <defs>
              <clipPath id={ownId("tank")}>
                <rect width={WIDTH} height={HEIGHT} rx={RADIUS} />
              </clipPath>
              <Gradient id={ownId("cold")} start={0} colours={COLD} />
              <Gradient id={ownId("warm")} start={startOf(warmWaterHeight, LOWEST)} colours={WARM} />
              <Gradient
                id={ownId("boost")}
                start={startOf(boostWaterHeight, warmWaterHeight)}
                colours={BOOST}
              />
            </defs>
            <g clipPath={paint("tank")}>
              <rect width={WIDTH} height={HEIGHT} fill={paint("cold")} />
              {boostWaterHeight > warmWaterHeight && (
                <Water wave={getBoostWaterPoints(boostWaterHeight)} fill={paint("boost")} opacity={0.5} />
              )}
              <Water wave={getWarmWaterPoints(warmWaterHeight)} fill={paint("warm")} opacity={0.6} />
            </g>
          </>
        );
      }}
    </Canvas>
  );
});
