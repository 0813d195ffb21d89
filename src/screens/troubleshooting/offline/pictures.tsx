import type { ReactNode } from "react";
import { Canvas } from "@/icons/canvas";
import { findArtwork } from "@/parts/device-settings/device-picture";
import { theme } from "@/theme/theme";

const { white, stone, slate, graphite, chalk, orange, cranberry, emerald, merigold } = theme.colors;

const FILL = { width: "100%", height: "100%" };

/** A scene on 240 by 140 units, as large as its place. */
const Scene = ({ children }: { children: ReactNode }) => (
  <Canvas viewBox="0 0 240 140" style={FILL}>
    <rect width={240} height={140} rx={12} fill={chalk} />
    {children}
  </Canvas>
);

const Device = ({ name, x = 60 }: { name: string; x?: number }) => (
  <g transform={`translate(${x} 10)`}>{findArtwork(name)}</g>
);

/** Draws the eye to a place. */
const Ring = ({ x, y, r = 16 }: { x: number; y: number; r?: number }) => (
  <circle cx={x} cy={y} r={r} fill="none" stroke={orange} strokeWidth={3} />
);

const Cable = (props: { d: string }) => (
  <path fill="none" stroke={slate} strokeWidth={4} strokeLinecap="round" {...props} />
);

const modelName = (kind: string, model = "") => `${kind}-${model.toLowerCase()}`;

/** A hub, with a ring around its light. Revision 2.5 has that further to the right. */
export const hubLight = (model?: string, isV25 = false) => (
  <Scene>
    <Device name={modelName("hub", model)} />
    {isV25 && (
      <>
        <circle cx={120} cy={80} r={6} fill={white} />
        <circle cx={144} cy={80} r={5} fill={emerald} />
      </>
    )}
    {model === "QUENTA" ? <Ring x={120} y={50} r={30} /> : <Ring x={isV25 ? 144 : 120} y={80} />}
  </Scene>
);

/** Its power cable, and the socket. As it has no power then, no light is on. */
export const hubPower = (model?: string) => (
  <Scene>
    <Cable d="M100 84h58" />
    <Device name={model === "QUENTA" ? "hub-quenta-off" : "hub-off"} x={20} />
    <rect x={168} y={50} width={52} height={60} rx={8} fill={white} stroke={stone} strokeWidth={2} />
    <path d="M188 66h12v8h-12zM182 84h8v6h-8zM198 84h8v6h-8z" fill={graphite} />
    <Ring x={194} y={80} r={34} />
  </Scene>
);

/** Its network cable, and the router. */
export const hubCable = (model?: string) => (
  <Scene>
    <Cable d="M90 90h16c30 26 44 0 58 0" />
    <Device name={modelName("hub", model)} x={6} />
    <rect x={164} y={70} width={62} height={36} rx={8} fill={white} stroke={stone} strokeWidth={2} />
    <path d="M178 70V50M212 70V50" stroke={graphite} strokeWidth={3} strokeLinecap="round" />
    <circle cx={180} cy={88} r={3} fill={emerald} />
    <circle cx={192} cy={88} r={3} fill={emerald} />
    <Ring x={112} y={90} r={13} />
    <Ring x={163} y={90} r={13} />
  </Scene>
);

/** A receiver, with a ring around its light or its button. */
export const receiverPart = (model: string, part: "light" | "button") => {
  const isDouble = model.startsWith("ZDW2");
  const x = 60 + (isDouble ? 40 : 60);
  return (
    <Scene>
      <Device name={modelName("receiver", model)} />
      <Ring x={x} y={part === "light" ? 50 : 78} r={part === "light" ? 12 : 18} />
    </Scene>
  );
};

/** The switch that gives power to boiler and receiver. */
export const fuseSwitch = (
  <Scene>
    <rect x={80} y={24} width={80} height={92} rx={8} fill={white} stroke={stone} strokeWidth={3} />
    <rect x={106} y={40} width={28} height={36} rx={4} fill={slate} />
    <path d="M112 58h16" stroke={white} strokeWidth={3} strokeLinecap="round" />
    <circle cx={120} cy={96} r={5} fill={cranberry} />
    <Ring x={120} y={58} r={30} />
  </Scene>
);

/** What a thermostat shows, on its own drawing, and the ring around all of it. */
const roundDisplay = { y: 60, r: 30, ring: 40, fill: slate };
const plainDisplay = { y: 50, r: 18, ring: 24, fill: white };
const displayOf = (model = "") => (model.startsWith("QPX6") ? plainDisplay : roundDisplay);

export const thermostatDisplay = (model?: string) => {
  const { y, ring } = displayOf(model);
  return (
    <Scene>
      <Device name={modelName("thermostat", model)} />
      <Ring x={120} y={10 + y} r={ring} />
    </Scene>
  );
};

const Battery = ({ y }: { y: number }) => (
  <g transform={`translate(160 ${y})`}>
    <rect width={44} height={16} rx={3} fill={merigold} />
    <rect x={44} y={5} width={4} height={6} fill={graphite} />
    <path d="M6 8h6M34 8h6M37 5v6" stroke={white} strokeWidth={2} />
  </g>
);

/** A thermostat with its batteries out. It shows nothing. */
export const thermostatBatteries = (model?: string) => {
  const { y, r, fill } = displayOf(model);
  return (
    <Scene>
      <Device name={modelName("thermostat", model)} x={20} />
      <circle cx={80} cy={10 + y} r={r} fill={fill} />
      <Battery y={44} />
      <Battery y={74} />
    </Scene>
  );
};

type Place = readonly [x: number, y: number];

/** Where the buttons are that reset it. */
const resetButtons: Partial<Record<string, readonly Place[]>> = {
  QPX2: [[150, 40]],
  QPX6: [
    [107, 92],
    [133, 92],
  ],
};
const menuAndBack: readonly Place[] = [
  [92, 100],
  [148, 100],
];

export const thermostatButtons = (model = "") => {
  const kind = model.slice(0, 4);
  return (
    <Scene>
      <Device name={modelName("thermostat", model)} />
      {/* The drawing has one button, where the thermostat has two. */}
      {kind === "QPX6" && <circle cx={120} cy={92} r={12} fill={white} />}
      {(resetButtons[kind] ?? menuAndBack).map(([x, y]) => (
        <g key={x}>
          <circle cx={x} cy={y} r={5} fill={stone} stroke={graphite} />
          <Ring x={x} y={y} r={11} />
        </g>
      ))}
    </Scene>
  );
};
