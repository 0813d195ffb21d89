import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Canvas } from "@/icons/canvas";
import { size, theme } from "@/theme/theme";

const { white, midnight, slate, sapphire, turquoise, violet, frost, orange, amber, emerald, cranberry } =
  theme.colors;

interface Emblem {
  colour: string;
  /** Drawn on a grid of 64 by 64 units: the lines in one colour, what lies in them in the other. */
  draw: (line: string, fill: string) => ReactNode;
}

const emblems = {
  /** A loudspeaker that listens. */
  alexa: {
    colour: turquoise,
    draw: (line, fill) => (
      <>
        <rect x={22} y={14} width={20} height={36} rx={10} fill={line} />
        <path d="M28 22h8" stroke={fill} />
        <path d="M15 24a14 14 0 0 0 0 16M49 24a14 14 0 0 1 0 16" stroke={line} />
      </>
    ),
  },
  /** A home with its light on. */
  homeKit: {
    colour: orange,
    draw: (line) => (
      <>
        <path d="M11 31L32 13l21 18M17 27v23h30V27" stroke={line} />
        <circle cx={32} cy={38} r={6} fill={line} />
      </>
    ),
  },
  /** Somebody speaks. */
  google: {
    colour: sapphire,
    draw: (line, fill) => (
      <>
        <path
          d="M20 12h24a9 9 0 0 1 9 9v15a9 9 0 0 1-9 9H32l-11 9v-9h-1a9 9 0 0 1-9-9V21a9 9 0 0 1 9-9z"
          fill={line}
        />
        <path d="M23 29h.1M32 29h.1M41 29h.1" stroke={fill} strokeWidth={6} />
      </>
    ),
  },
  /** The sound of a phrase. */
  siri: {
    colour: violet,
    draw: (line) => <path d="M13 28v8M22.500 21v22M32 13v38M41.500 21v22M51 28v8" stroke={line} />,
  },
  /** A lamp in many colours. */
  hue: {
    colour: midnight,
    draw: (line) => (
      <>
        <path d="M21 27a11 11 0 1 1 17 9c-2 2-2 3-2 6h-8c0-3 0-4-2-6a11 11 0 0 1-5-9z" fill={line} />
        <path d="M28 49h8" stroke={line} />
        <path d="M32 8v-1" stroke={amber} />
        <path d="M47 14l1-1M51 28h1" stroke={cranberry} />
        <path d="M17 14l-1-1M13 28h-1" stroke={emerald} />
      </>
    ),
  },
  /** One thing leads to the other. */
  ifttt: {
    colour: slate,
    draw: (line) => (
      <>
        <rect x={8} y={24} width={15} height={16} rx={4} fill={line} />
        <path d="M29 32h8M33 27l5 5-5 5" stroke={line} />
        <circle cx={51} cy={32} r={5} stroke={line} />
      </>
    ),
  },
  /** Warm water over cold. */
  mixergy: {
    colour: frost,
    draw: (line, fill) => (
      <>
        <rect x={19} y={11} width={26} height={42} rx={9} fill={line} />
        <path d="M24 33q4-4 8 0t8 0v9a5 5 0 0 1-5 5h-6a5 5 0 0 1-5-5z" fill={fill} />
      </>
    ),
  },
} satisfies Record<string, Emblem>;
/** What the app works with. */
export type ServiceName = keyof typeof emblems;

interface EmblemProps {
  name: ServiceName;
  size: number;
  /** On a ground of the service's own colour. */
  isOnColour?: boolean;
}

/** Stands for a service of somebody else. */
export function Emblem({ name, size: side, isOnColour = false }: EmblemProps) {
  const { colour, draw } = emblems[name];
  return (
    <Canvas size={side} viewBox="0 0 64 64">
      <rect width={64} height={64} rx={16} fill={isOnColour ? white : colour} />
      <g fill="none" strokeWidth={4} strokeLinecap="round" strokeLinejoin="round">
        {isOnColour ? draw(colour, white) : draw(white, colour)}
      </g>
    </Canvas>
  );
}

/** What lies behind the emblem of a page. */
export const ServiceBackdrop = ({ name, isDark = false }: { name?: ServiceName; isDark?: boolean }) => (
  <View
    style={[
      styles.backdrop,
      { backgroundImage: `linear-gradient(160deg, ${name ? emblems[name].colour : sapphire}, ${midnight})` },
    ]}
  >
    <View style={[styles.light, styles.large]} />
    <View style={[styles.light, styles.small]} />
    {isDark && <View style={styles.shade} />}
  </View>
);

const SHADE = "rgba(0, 0, 0, 0.5)";

const styles = StyleSheet.create({
  backdrop: { flex: 1, overflow: "hidden" },
  light: { position: "absolute", borderRadius: 999, backgroundColor: theme.colors.ultraTransparentWhite },
  large: { width: 320, height: 320, top: -120, right: -100 },
  small: { width: 160, height: 160, bottom: -60, left: -size.ss9 },
  shade: { position: "absolute", inset: 0, backgroundImage: `linear-gradient(${SHADE}, ${SHADE})` },
});
