/*
 * Chooses between two arrangements by the shape of the window. `TopHero` hands picture and content
 * to the frames of `HeroCover` and `HeroPlain`, while `SideHero` draws them into a half of the row
 * without a frame. `HeroScreen` subscribes to the window's size, so a turn runs through the choice
 * again, and only the styles of the views around the content change.
 */
import { type ReactNode, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { PictureView } from "@/components/cached-image/picture-view";
import { getFullHeightValue } from "@/components/layout/measures";
import { isSameLayout, nullLayout } from "@/components/layout-aware/layout-aware";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { windowSize } from "@/phone/window";
import { css } from "@/theme/browser-styles";
import { size } from "@/theme/theme";
import { HeroCover, type HeroCoverProps, HeroPlain, LIGHTENED_CHALK } from "./hero-frame";

interface HeroScreenProps extends Omit<HeroCoverProps, "isTablet" | "isRounded"> {
  /** A hero of the caller's own. */
  heroChildren?: ReactNode;
  children?: ReactNode;
  /** Stands in place of the picture while the screen is turned. */
  renderHero?: () => ReactNode;
  tabletPortraitHeight?: number;
  tabletLandscapeHeight?: number;
  /** Leaves no room above the content of a turned screen. */
  verticalCenter?: boolean;
}

/** Above the content. */
function TopHero(props: HeroScreenProps & { isTablet: boolean }) {
  // `renderHero` is not read here, so an upright screen shows only `coverImage` and
  // `heroChildren`, one after the other if both are given.
  const { heroChildren, isTablet } = props;
  const { coverImage, isShort, isHelp, hasMask, hasBackground, isGreedy } = props;
  const { resizeMode, minHeight, imageOpacity, renderHeaderContent } = props;
  return (
    <>
      {coverImage && (
        <HeroCover
          {...{ coverImage, isShort, isHelp, hasMask, hasBackground, isGreedy, isTablet }}
          {...{ resizeMode, minHeight, imageOpacity, renderHeaderContent }}
        />
      )}
      {heroChildren && (
        <HeroPlain isGreedy={isGreedy} hasBackground={hasBackground} lightenedBackground={isTablet}>
          {heroChildren}
        </HeroPlain>
      )}
    </>
  );
}

/** The left half of a turned screen. */
function SideHero(props: HeroScreenProps) {
  // `renderHero` wins over `coverImage`. The picture is shown whole by default, whereas
  // `HeroCover` crops it; `TopHero` passes on an `undefined` `resizeMode` so that each keeps its
  // own default. Mask, background and height flags have no effect in this arrangement.
  const { coverImage, renderHero, heroChildren, resizeMode = "contain", imageOpacity = 1 } = props;
  return (
    <>
      {renderHero ? (
        <View style={styles.half}>{renderHero()}</View>
      ) : (
        coverImage && (
          <PictureView
            source={coverImage}
            resizeMode={resizeMode}
            style={[styles.half, { opacity: imageOpacity }]}
          />
        )
      )}
      {heroChildren && <View style={[styles.half, styles.heroContent]}>{heroChildren}</View>}
    </>
  );
}

/**
 * A screen with a hero, which stands above the content, or beside it when the screen is turned. The content stays the
 * same then, with all that was typed into it.
 */
export function HeroScreen(props: HeroScreenProps) {
  // On an upright screen `renderHeaderContent` is called by `HeroCover`, so it shows only together
  // with a `coverImage`. On a turned screen it shows in any case.
  const { children, tabletPortraitHeight, tabletLandscapeHeight, verticalCenter, renderHeaderContent } =
    props;
  const window = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  // While the window has no layout yet, the children are not mounted at all.
  if (isSameLayout(window, nullLayout)) return <View style={styles.page} />;
  // Only the proportions count, so a low, wide phone window is turned too, and so is a square one.
  const isTurned = window.width >= window.height;
  // `||` makes 0 fall back to 480 or 680, just as a missing height does.
  const height = isTurned ? tabletLandscapeHeight || 480 : tabletPortraitHeight || 680;
  // The views must keep their places in both arrangements, or React would mount the children anew
  // and lose their state. When upright, `false` holds the place of the header content, and
  // `styles.none` removes the boxes from the layout without removing the views.
  return (
    <View style={styles.page}>
      <ResponsiveContainer
        tabletHeight={height}
        contentColumnsLarge={isTurned ? 10 : 6}
        verticalCenter={isTurned}
      >
        {isTurned && renderHeaderContent?.()}
        <View style={isTurned ? styles.row : styles.none}>
          {isTurned ? <SideHero {...props} /> : <TopHero {...props} isTablet={window.width >= size.bp2} />}
          <View
            style={isTurned ? [styles.half, styles.content, verticalCenter && styles.centred] : styles.none}
          >
            {children}
          </View>
        </View>
      </ResponsiveContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: "stretch", minHeight: 0 },
  /** As if its children stood in its place. */
  none: css({ display: "contents" }),
  row: { flex: 1, flexDirection: "row", alignItems: "flex-start" },
  half: { width: "50%", height: "100%" },
  heroContent: {
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    backgroundColor: LIGHTENED_CHALK,
  },
  content: { flex: 1, height: getFullHeightValue(), paddingTop: size.ss8 },
  centred: { paddingTop: size.ss0 },
});
