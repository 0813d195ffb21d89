import { useCallback, useContext, useRef, useState } from "react";
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from "react-native";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { ScreenContext, useOnScreenLoadedCallback } from "@/navigation/screen-context";
import { theme } from "@/theme/theme";

/**
 * The status bar is light on the picture, and dark once the texts lie under it, or where the picture begins below it, as
 * on a tablet. Gives what the scrolled page and its picture take as properties, and what stands behind the dark bar.
 */
export function useStatusBarOverHero(statusBarHeight: number) {
  const { id } = useContext(ScreenContext);
  const isOverHero = statusBarHeight > 0;
  const heroHeight = useRef(Number.POSITIVE_INFINITY);
  const [isPastHero, setIsPastHero] = useState(false);
  const styleStatusBar = useCallback(
    (isPast = false) =>
      void corvelNavigate.mergeOptions(id, {
        statusBar: { style: isPast || !isOverHero ? "dark" : "light" },
      }),
    [id, isOverHero],
  );
  useOnScreenLoadedCallback(id, styleStatusBar);
  const scrolling = {
    scrollEventThrottle: 16,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const isPast = nativeEvent.contentOffset.y > heroHeight.current - statusBarHeight;
      if (isPast === isPastHero) return;
      setIsPastHero(isPast);
      styleStatusBar(isPast);
    },
  };
  const hero = {
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      heroHeight.current = nativeEvent.layout.height;
    },
  };
  const statusBarBand = isPastHero && <View style={[styles.band, { height: statusBarHeight }]} />;
  return { scrolling, hero, statusBarBand };
}

const styles = StyleSheet.create({
  band: { position: "absolute", top: 0, right: 0, left: 0, backgroundColor: theme.colors.white },
});
