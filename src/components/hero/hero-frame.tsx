/*
 * Builds the box that holds a hero's picture or content. `HeroCover` and `HeroPlain` both go
 * through `Hero`, which fills in defaults and adds the curve, and `Hero` goes through
 * `HeroImageBox`, which turns the flags into a height limit and a background. The window is
 * measured once, when the module loads, so the height limits do not follow a later turn or resize.
 */
import { hsl } from "d3-color";
import type { ReactNode } from "react";
import { type ImageProps, StyleSheet, View } from "react-native";
import { CachedImage } from "@/components/cached-image/cached-image";
import type { ImageSource } from "@/components/cached-image/picture-view";
import { getDimensions } from "@/components/layout/measures";
import { DEFAULT_SCREEN_SIZE } from "@/components/layout/safe-view";
import { size, theme } from "@/theme/theme";
import { SwooshMask } from "./swoosh-mask";

const { chalk, white } = theme.colors;

function lighten(colour: string): string {
  // d3 counts lightness from 0 to 1, so this adds one hundredth: #808080 becomes #838383.
  const { h, s, l } = hsl(colour);
  return hsl(h, s, l + 0.01).formatHex();
}
export const LIGHTENED_CHALK = lighten(chalk);

const HELP_HEIGHT = 170;
const startSize = getDimensions("window");
const widthRatio = startSize.width / DEFAULT_SCREEN_SIZE.width;
const heightRatio = startSize.height / DEFAULT_SCREEN_SIZE.height;

interface HeroFrameProps {
  /** Takes what is free of the page. */
  isGreedy?: boolean;
  isShort?: boolean;
  /** Stands off the sides, with round corners. */
  isHelp?: boolean;
  isRounded?: boolean;
  /** Lets the frame end in a curve. */
  hasMask?: boolean;
  hasBackground?: boolean;
  lightenedBackground?: boolean;
  isTablet?: boolean;
  minHeight?: number;
  children?: ReactNode;
}

function getMaxHeight({ isShort, isHelp, isTablet }: HeroFrameProps): number | undefined {
  // Only a short hero is limited; `undefined` sets no maximum.
  if (!isShort) return undefined;
  if (!isHelp) return 150;
  // Tablets and upright windows scale by width, the rest by height. A start window 1.2 times as
  // wide as the default screen gives 1.2 * 170 = 204.
  const isByWidth = isTablet || startSize.height > startSize.width;
  return (isByWidth ? widthRatio : heightRatio) * HELP_HEIGHT;
}

function getBackground({ hasBackground, isHelp, hasMask, lightenedBackground }: HeroFrameProps): string {
  // The order decides: a missing background beats everything, and help is chalk with or without a
  // curve. `lightenedBackground` therefore counts only for a masked hero that is not help.
  if (!hasBackground) return "transparent";
  if (isHelp) return chalk;
  if (!hasMask) return white;
  return lightenedBackground ? LIGHTENED_CHALK : chalk;
}

export function HeroImageBox(props: HeroFrameProps) {
  const { isGreedy, isShort, isHelp, isRounded, minHeight, children } = props;
  return (
    <View
      style={[
        styles.box,
        isGreedy && styles.greedy,
        isHelp && styles.help,
        isHelp && isShort && styles.shortHelp,
        isRounded && styles.rounded,
        { maxHeight: getMaxHeight(props), minHeight, backgroundColor: getBackground(props) },
      ]}
    >
      {children}
    </View>
  );
}

/** The picture area at the top of a hero screen. */
export function Hero({ children, ...props }: HeroFrameProps) {
  // Defaults replace only `undefined`, so an explicit `false` holds. The three are passed after
  // the spread, since `HeroScreen` hands on props that may be `undefined`, and these would
  // otherwise win.
  const { isGreedy = true, hasMask = true, hasBackground = true } = props;
  return (
    <HeroImageBox {...props} isGreedy={isGreedy} hasMask={hasMask} hasBackground={hasBackground}>
      {children}
      {hasMask && <SwooshMask />}
    </HeroImageBox>
  );
}

export interface HeroCoverProps extends Omit<HeroFrameProps, "children" | "lightenedBackground"> {
  coverImage?: ImageSource;
  resizeMode?: ImageProps["resizeMode"];
  imageOpacity?: number;
  /** Lies over the picture. */
  renderHeaderContent?: () => ReactNode;
}

/** A hero whose picture covers all of it. */
export function HeroCover(props: HeroCoverProps) {
  const { coverImage, resizeMode = "cover", imageOpacity = 1, renderHeaderContent, ...frame } = props;
  return (
    <Hero {...frame}>
      <CachedImage
        source={coverImage}
        resizeMode={resizeMode}
        style={[styles.cover, { opacity: imageOpacity }]}
      />
      {renderHeaderContent?.()}
    </Hero>
  );
}

/** A hero with content of its own in the middle. */
export const HeroPlain = ({ children, ...frame }: Pick<HeroFrameProps, HeroPlainProp>) => (
  <Hero {...frame}>
    <View style={styles.plain}>{children}</View>
  </Hero>
);
/**
 * `hasMask` is not among them, so `Hero` falls back to its default and a plain hero ends in the
 * curve.
 */
type HeroPlainProp = "children" | "isGreedy" | "hasBackground" | "lightenedBackground";

const styles = StyleSheet.create({
  box: { position: "relative", flexShrink: 0, alignContent: "flex-start", overflow: "hidden" },
  greedy: { flexGrow: 1, flexShrink: 0, flexBasis: "auto" },
  help: { marginHorizontal: size.ss8, marginTop: size.ss11, borderRadius: size.br2 },
  shortHelp: { marginTop: size.ss6 },
  rounded: { borderRadius: size.br1 },
  cover: { position: "absolute", inset: 0, width: "auto", height: "auto", flex: 1, zIndex: 1 },
  plain: { flexGrow: 1, justifyContent: "center" },
});
