import { type ReactNode, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { PictureView } from "@/components/cached-image/picture-view";
import { getFullHeightValue } from "@/components/layout/measures";
import { isSameLayout, nullLayout } from "@/components/layout-aware/layout-aware";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { windowSize } from "@/phone/window";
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

function Portrait(props: HeroScreenProps & { isTablet: boolean }) {
  const { heroChildren, children, isTablet, tabletPortraitHeight } = props;
  const { coverImage, isShort, isHelp, hasMask, hasBackground, isGreedy } = props;
  const { resizeMode, minHeight, imageOpacity, renderHeaderContent } = props;
  return (
    <ResponsiveContainer tabletHeight={tabletPortraitHeight || 680} contentColumnsLarge={6}>
      {coverImage && (
        <HeroCover
          {...{ coverImage, isShort, isHelp, hasMask, hasBackground, isGreedy, isTablet }}
          {...{ resizeMode, minHeight, imageOpacity, renderHeaderContent }}
        />
      )}
      {heroChildren && (
        <HeroPlain isGreedy={isGreedy} lightenedBackground={isTablet}>
          {heroChildren}
        </HeroPlain>
      )}
      {children}
    </ResponsiveContainer>
  );
}

/** The hero takes the left half, the content the rest. */
function Landscape(props: HeroScreenProps) {
  const { coverImage, renderHero, heroChildren, children, tabletLandscapeHeight, verticalCenter } = props;
  const { resizeMode = "contain", imageOpacity = 1, renderHeaderContent } = props;
  return (
    <ResponsiveContainer tabletHeight={tabletLandscapeHeight || 480} contentColumnsLarge={10} verticalCenter>
      {renderHeaderContent?.()}
      <View style={styles.row}>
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
        <View style={[styles.half, styles.content, verticalCenter && styles.centred]}>{children}</View>
      </View>
    </ResponsiveContainer>
  );
}

/** A screen with a hero, which stands above the content, or beside it when the screen is turned. */
export function HeroScreen(props: HeroScreenProps) {
  const window = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  if (isSameLayout(window, nullLayout)) return <View style={styles.page} />;
  return (
    <View style={styles.page}>
      {window.height > window.width ? (
        <Portrait {...props} isTablet={window.width >= size.bp2} />
      ) : (
        <Landscape {...props} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: "stretch", minHeight: 0 },
  row: { flex: 1, flexDirection: "row", alignItems: "flex-start" },
  half: { width: "50%", height: "100%" },
  heroContent: { alignItems: "center", justifyContent: "center", backgroundColor: LIGHTENED_CHALK },
  content: { flex: 1, height: getFullHeightValue(), paddingTop: size.ss8 },
  centred: { paddingTop: size.ss0 },
});
