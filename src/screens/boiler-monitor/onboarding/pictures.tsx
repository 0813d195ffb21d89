import type { ReactNode, SVGProps } from "react";
import { Canvas } from "@/icons/canvas";
import { deviceArtwork } from "@/parts/device-settings/device-artwork";
import { theme } from "@/theme/theme";

// Scenes on a grid of 300 by 180 units, put together from the pictures of devices.

const { slate, graphite, stone, lightGrey, white, orange, sapphire, emerald, amber } = theme.colors;

const Device = ({ name, x, y, scale = 1 }: { name: string; x: number; y: number; scale?: number }) => (
  <g transform={`translate(${x} ${y}) scale(${scale})`}>{deviceArtwork[name]}</g>
);

const Line = (line: SVGProps<SVGPathElement>) => (
  <path fill="none" stroke={slate} strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" {...line} />
);

const FLAME = "M0 -16q3 8 9 13 7 6 7 13a16 16 0 0 1-32 0q0-5 3-8a4 4 0 0 0 10 0c0-5-3-7-3-11q0-4 6-7z";

const Boiler = ({ x, flame = orange }: { x: number; flame?: string }) => (
  <g transform={`translate(${x} 24)`}>
    <Line d="M22 112v24M44 112v24M66 112v24" stroke={graphite} strokeWidth={6} />
    <rect width={88} height={112} rx={10} fill={white} stroke={stone} strokeWidth={2} />
    <g transform="translate(44 52)">
      <path d={FLAME} fill={flame} />
    </g>
    <circle cx={30} cy={94} r={5} fill={lightGrey} stroke={stone} />
    <circle cx={58} cy={94} r={5} fill={lightGrey} stroke={stone} />
  </g>
);

const Phone = ({ x, children }: { x: number; children?: ReactNode }) => (
  <g transform={`translate(${x} 12)`}>
    <rect width={84} height={156} rx={14} fill={slate} />
    <rect x={6} y={10} width={72} height={136} rx={6} fill={white} />
    {children}
  </g>
);

const Ring = ({ colour, y = 44 }: { colour: string; y?: number }) => (
  <>
    <circle cx={42} cy={y} r={24} fill={colour} opacity={0.25} />
    <circle cx={42} cy={y} r={15} fill={white} stroke={colour} strokeWidth={3} />
  </>
);

const waves = <Line d="M160 70q8 10 0 24M172 62q14 20 0 40" stroke={sapphire} />;

const scenes = {
  "intro-1": (
    <>
      <Boiler x={56} />
      {waves}
      <Device name="heat-sage" x={178} y={24} />
    </>
  ),
  "intro-2": (
    <>
      <Device name="heat-sage" x={-16} y={44} scale={0.8} />
      <Line d="M66 92h24" strokeDasharray="1 8" stroke={sapphire} />
      <Device name="hub" x={88} y={48} scale={0.7} />
      <Line d="M178 92h24" strokeDasharray="1 8" stroke={sapphire} />
      <Phone x={212}>
        <rect x={12} y={24} width={60} height={30} rx={6} fill={lightGrey} />
        <circle cx={24} cy={39} r={5} fill={amber} />
        <Line d="M35 35h28M35 43h18" strokeWidth={2} />
      </Phone>
    </>
  ),
  "intro-3": (
    <>
      <Boiler x={50} flame={emerald} />
      <Line d="M182 128l34-34" strokeWidth={12} stroke={graphite} />
      <Line d="M214 96a18 18 0 1 0 14-32l2 16-14 2z" strokeWidth={6} stroke={graphite} />
    </>
  ),
  "control-1": (
    <Phone x={108}>
      <Ring colour={emerald} />
      <Line d="M35 44l5 5 9-10" stroke={emerald} />
      <Line d="M22 84h40M30 94h24" strokeWidth={2} />
    </Phone>
  ),
  "control-2": (
    <Phone x={108}>
      <Line d="M16 28h24M46 28h22" strokeWidth={2} />
      {[34, 50, 22, 44, 38, 56].map((length, place) => (
        <rect key={length} x={16} y={42 + place * 16} width={length} height={9} rx={4.5} fill={sapphire} />
      ))}
    </Phone>
  ),
  "control-3": (
    <Phone x={108}>
      {[amber, stone, stone].map((colour, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows are drawn once
        <g key={place} transform={`translate(0 ${34 + place * 34})`}>
          <circle cx={22} cy={6} r={8} fill={white} stroke={colour} strokeWidth={3} />
          <Line d="M38 2h30M38 11h20" strokeWidth={2} />
        </g>
      ))}
    </Phone>
  ),
};
export type PictureName = keyof typeof scenes;

/** As wide as a small phone leaves it. */
export const Picture = ({ name }: { name: PictureName }) => (
  <Canvas width={270} height={162} viewBox="0 0 300 180">
    {scenes[name]}
  </Canvas>
);
