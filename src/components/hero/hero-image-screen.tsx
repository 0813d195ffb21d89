/*
 * Lays out a scrolling page with a hero. `ScrollableHero` measures the layout and picks
 * `LandscapeTablet` or `DefaultLayout`; header, hero and sticky content come as render functions,
 * so the arrangement picked decides where they stand. `Screen` is a ready-made use of it, which
 * turns one picture or drawing into the hero and supplies the header.
 */
import { isValidElement, type ReactElement, type ReactNode, useState, useSyncExternalStore } from "react";
import {
  type ImageProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
  type ViewProps,
} from "react-native";
import { CachedImage } from "@/components/cached-image/cached-image";
import type { ImageSource } from "@/components/cached-image/picture-view";
import { IPHONEX_MARGIN } from "@/components/layout/safe-view";
import { type Layout, OrientationLayoutAware } from "@/components/layout-aware/layout-aware";
import { HEADER_HEIGHT } from "@/components/screen/header-height";
import { Header } from "@/components/screen/screen-header";
import { isIos, phoneProfile } from "@/phone/profile";
import { windowSize } from "@/phone/window";
import { selectAsNumber, selectors, size, theme } from "@/theme/theme";
import { HeroScreen } from "./hero-screen";

const HERO_HEIGHT = 390;
const HERO_OFFSET = HEADER_HEIGHT + IPHONEX_MARGIN - 8;

interface DeviceFacts {
  isIOS: boolean;
  isTablet: boolean;
  isLandscapeTablet: boolean;
}

interface ScrollableHeroProps {
  renderHeader: (look: { isLandscapeTablet: boolean; isLight: boolean }) => ReactNode;
  renderHero?: () => ReactNode;
  /** Stays in its place under the scrolling content. */
  renderStickyContent?: (facts: DeviceFacts) => ReactNode;
  /** The address of a picture, for a wide tablet without a hero of its own. */
  coverImage?: string;
  /** Stands under the header, such as a banner. */
  before?: ReactNode;
  children?: ReactNode;
}
interface LayoutProps extends ScrollableHeroProps, DeviceFacts {
  layout: Layout;
}

export const Content = (props: ViewProps) => <View {...props} style={[styles.content, props.style]} />;

export function LandscapeTablet(props: LayoutProps) {
  // Only the children scroll here; the header, `before` and the sticky content stand outside the
  // `ScrollView`. `HeroScreen` decides by itself, from the window's width against its height,
  // whether the hero goes beside the content, and uses `renderHero` only then.
  const { coverImage = "", renderHeader, renderHero, renderStickyContent, before, children } = props;
  const { isIOS, isTablet, isLandscapeTablet } = props;
  return (
    <View style={styles.page}>
      {renderHeader({ isLandscapeTablet, isLight: false })}
      {before}
      <HeroScreen
        isGreedy
        hasMask
        coverImage={{ uri: coverImage }}
        renderHero={renderHero}
        resizeMode="cover"
      >
        <ScrollView style={styles.page}>
          <Content>{children}</Content>
        </ScrollView>
        {renderStickyContent?.({ isIOS, isTablet, isLandscapeTablet })}
      </HeroScreen>
    </View>
  );
}

/** The hero scrolls with the content under the header, which turns white once there is text behind it. */
export function DefaultLayout(props: LayoutProps) {
  const { renderHeader, renderHero, renderStickyContent, before, children } = props;
  const { isIOS, isTablet, isLandscapeTablet } = props;
  // With a hero, the header is taken out of the flow and lies over it, so the hero starts at the
  // top edge. Without one, the header keeps its own room, no scroll handler is attached and this
  // is not updated.
  const [isHeroGone, setIsHeroGone] = useState(false);
  // True once the lower edge of a hero of `HERO_HEIGHT` has passed the lower edge of the header:
  // with a header of 60, beyond an offset of 330. It goes by the constant, not by the height of
  // what `renderHero` returns. Most scroll events set the value it already has, which costs no new
  // layout.
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setIsHeroGone(nativeEvent.contentOffset.y > HERO_HEIGHT - HEADER_HEIGHT);
  return (
    <View style={styles.page}>
      <View style={[styles.header, renderHero && styles.overHero, isHeroGone && styles.white]}>
        {renderHeader({ isLandscapeTablet, isLight: false })}
        {before}
      </View>
      <ScrollView style={styles.page} onScroll={renderHero && follow} scrollEventThrottle={100}>
        {renderHero?.()}
        <Content>{children}</Content>
      </ScrollView>
      {renderStickyContent?.({ isIOS, isTablet, isLandscapeTablet })}
    </View>
  );
}

/** Puts a hero above the content, or beside it on a wide tablet. */
export function ScrollableHero(props: ScrollableHeroProps) {
  return (
    <OrientationLayoutAware
      render={({ layout }) => {
        // Goes by width alone, and a width of exactly `bp3` counts. Despite the name, neither the
        // orientation nor `isTablet` from the phone's profile plays a part.
        const isLandscapeTablet = layout.width >= selectAsNumber(selectors.bp3)(theme);
        // The two are different component types, so React mounts the children anew when the width
        // crosses the limit. State that must outlive this belongs above `ScrollableHero`.
        const Arrangement = isLandscapeTablet ? LandscapeTablet : DefaultLayout;
        const facts = { isIOS: isIos(), isTablet: phoneProfile.get().isTablet, isLandscapeTablet };
        return <Arrangement {...props} {...facts} layout={layout} />;
      }}
    />
  );
}

interface ScreenProps {
  /** Without it there is no back button. */
  backAction?: () => void;
  /** A file, or a drawing. */
  heroImage?: ImageSource | ReactElement;
  resizeMode?: ImageProps["resizeMode"];
  /** Starts the picture below the header. */
  noStatusOverlap?: boolean;
  children?: ReactNode;
}

/** Of the window, so that the text below a drawing shows also on a low screen. */
const MOST_FOR_DRAWING = 0.4;

/** A scrolling screen with a picture under its transparent header. */
export function Screen(props: ScreenProps) {
  const { backAction, heroImage, resizeMode = "cover", noStatusOverlap = false, children } = props;
  // Subscribed to, so that the limit for a drawing follows a resized or turned window.
  const { height: windowHeight } = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  // What is added to the picture's top margin is taken from its height, so its lower edge stays
  // where it was.
  const lowered = noStatusOverlap ? HEADER_HEIGHT : 0;
  const height = HERO_HEIGHT - lowered;
  // A drawing gets 390 at most, or less on a low window: a window height of 700 allows 0.4 * 700 =
  // 280, while 1000 would allow 400 and so leaves 390. With `noStatusOverlap` it only becomes
  // lower, since its top margin is the header's height in both cases. A file is not limited by the
  // window.
  const renderHero = () =>
    isValidElement(heroImage) ? (
      <View style={[styles.drawing, { height: Math.min(height, MOST_FOR_DRAWING * windowHeight) }]}>
        {heroImage}
      </View>
    ) : (
      <View style={{ paddingTop: -HERO_OFFSET, marginTop: HERO_OFFSET + lowered }}>
        <CachedImage source={heroImage} resizeMode={resizeMode} style={{ height }} />
      </View>
    );
  // Without a picture `renderHero` must be `undefined`, not a function that returns nothing,
  // because `DefaultLayout` lays the header over the page as soon as the function exists.
  return (
    <ScrollableHero
      renderHero={heroImage ? renderHero : undefined}
      renderHeader={() => (
        <Header transparent hideSettings backAction={backAction} hideBackButton={!backAction} />
      )}
    >
      {children}
    </ScrollableHero>
  );
}

/**
 * `minHeight: 0` lets a page shrink below the height of its content, so that the scroll view
 * inside scrolls instead of growing.
 */
const styles = StyleSheet.create({
  page: { flex: 1, minHeight: 0 },
  content: { paddingHorizontal: size.ss8, paddingTop: size.ss8 },
  header: { zIndex: 1 },
  overHero: { position: "absolute", top: 0, right: 0, left: 0 },
  drawing: { marginTop: HEADER_HEIGHT, alignItems: "center", justifyContent: "center" },
  white: { backgroundColor: theme.colors.white },
});
