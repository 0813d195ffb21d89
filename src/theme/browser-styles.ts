import type { ViewStyle } from "react-native";

export type Time = `${number}ms` | `${number}s` | `var(--${string})`;
export type Easing =
  "linear" | "ease" | "ease-in" | "ease-out" | "ease-in-out" | `${"cubic-bezier" | "steps"}(${string})`;
/** What a transition can follow, as CSS writes it. */
export type MovingProperty = "transform" | "opacity" | "visibility" | "width" | "background-color";
/** "from", "to" and the steps between them. */
export type Keyframes = { [step in "from" | "to" | `${number}%`]?: ViewStyle };

/** Properties that browsers draw and the types of react-native don't know. */
interface BrowserStyle {
  transitionProperty?: MovingProperty | `${MovingProperty}, ${MovingProperty}`;
  transitionDuration?: Time;
  transitionDelay?: Time;
  transitionTimingFunction?: Easing;
  animationKeyframes?: Keyframes[];
  animationDuration?: Time;
  animationDelay?: Time;
  animationTimingFunction?: Easing;
  animationIterationCount?: number | "infinite";
  animationFillMode?: "forwards" | "backwards" | "both";
  willChange?: MovingProperty;
  visibility?: "visible" | "hidden";
  containerType?: "inline-size";
  overflowX?: "hidden";
  overflowAnchor?: "none";
  overscrollBehaviorY?: "contain";
  scrollMarginBlock?: number;
  scrollSnapType?: "y mandatory";
  scrollSnapAlign?: "center";
  touchAction?: "none" | "pan-y";
  userSelect?: "auto" | "none" | "text" | "contain" | "all";
  hyphens?: "auto";
  /** The fewest letters of a word, and those before and after the hyphen. */
  hyphenateLimitChars?: `${number} ${number} ${number}`;
  /** iPhones know only these. */
  WebkitHyphenateLimitBefore?: `${number}`;
  WebkitHyphenateLimitAfter?: `${number}`;
  textWrap?: "balance";
  whiteSpace?: "nowrap" | "pre-line" | "pre-wrap";
  gridAutoFlow?: "column";
  gridAutoColumns?: "1fr";
  gridTemplateColumns?: `repeat(auto-fill, minmax(${number}px, 1fr))`;
  backgroundImage?: `linear-gradient(${string})` | `radial-gradient(${string})`;
  maskImage?: `linear-gradient(${string})`;
  strokeDasharray?: `${number} ${number}`;
}

declare module "react-native" {
  interface ViewStyle extends BrowserStyle {}
  interface ImageStyle extends BrowserStyle {}
}

type Length = `${"min" | "max" | "fit"}-content` | `${number}vh` | `calc(${string})` | `min(${string})`;

/** Values that browsers know for properties whose types in react-native leave them out. */
interface BrowserValues {
  contain?: "layout";
  cursor?: "grab" | "not-allowed";
  display?: "block" | "grid" | "contents";
  outlineStyle?: "none";
  overflow?: "clip" | "auto";
  position?: "fixed" | "sticky";
  width?: Length;
  minWidth?: Length;
  maxWidth?: Length;
  height?: Length;
  minHeight?: Length;
  maxHeight?: Length;
  left?: Length;
  /** So much is covered by the camera of an iPhone on its side. */
  paddingLeft?: "env(safe-area-inset-left)";
  fontSize?: `min(${string})`;
}

/** A part of a style whose values only browsers know: `{ zIndex: 1, ...css({ position: "fixed" }) }`. */
export const css = (values: BrowserValues): object => values;
