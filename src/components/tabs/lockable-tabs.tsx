import { memo, type ReactNode, useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import type { SpokenProps } from "@/components/accessibility/a11y-props";
import { useHorizontalDrag } from "@/components/gestures/use-horizontal-drag";
import { isIos } from "@/phone/profile";
import { css } from "@/theme/browser-styles";
import { type TabTitle, TopTabBar } from "./top-tab-bar";

/** The strip at the left edge of an iPhone's screen that belongs to its own back swipe. */
export const backGestureStripIOSWidth = 20;
/** How long another page takes to come. */
const MOVEMENT_MS = 200;
/** The share of the width that a swipe has to cover to change the page. */
const CHANGING_SHARE = 0.25;

export interface ScrollLocks {
  disableTabScroll: () => void;
  enableTabScroll: () => void;
}

export interface TabsProps {
  /** One for each page, in their order. */
  tabTitles: readonly TabTitle[];
  /** Told once another page has come. */
  onTabChangeEnd?: (index: number) => void;
  /** Leaves only the tabs to change the page. */
  scrollLock?: boolean;
  /** Each change to an index moves there. */
  currentTab?: number | null;
  hideTabs?: boolean;
  qaName?: string;
}

interface LockableTabsProps extends TabsProps {
  children: (locks: ScrollLocks) => readonly ReactNode[];
  width: number;
  qaProps?: SpokenProps;
}

/** Pages side by side, with one in view. */
export const LockableTabs = memo(function LockableTabs(props: LockableTabsProps) {
  const { tabTitles, children, onTabChangeEnd, scrollLock = false, currentTab, hideTabs = false } = props;
  const { width, qaName, qaProps } = props;
  const [wanted, setPage] = useState(currentTab ?? 0);
  const [travel, setTravel] = useState<number>();
  const [locks] = useState(() => {
    const state = { isLocked: false };
    return {
      state,
      disableTabScroll: () => {
        state.isLocked = true;
      },
      enableTabScroll: () => {
        state.isLocked = false;
      },
    };
  });
  const pages = children(locks);
  const last = pages.length - 1;
  // Where the last page has gone, the one before it takes its place.
  const page = Math.max(Math.min(wanted, last), 0);

  useEffect(() => {
    if (typeof currentTab === "number") setPage(currentTab);
  }, [currentTab]);

  const reached = useRef(page);
  const arrive = useEffectEvent(() => {
    if (reached.current === page) return;
    reached.current = page;
    onTabChangeEnd?.(page);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page takes its time to come
  useEffect(() => {
    const timer = setTimeout(() => arrive(), MOVEMENT_MS);
    return () => clearTimeout(timer);
  }, [page]);

  const drag = useHorizontalDrag({
    canDrag: (x) => !scrollLock && !locks.state.isLocked && !(isIos() && x < backGestureStripIOSWidth),
    // There is nothing beyond the first and the last page.
    onMove: (distance) => setTravel(Math.min(Math.max(distance, (page - last) * width), page * width)),
    onEnd: (distance) => {
      setTravel(undefined);
      const step = Math.abs(distance) > width * CHANGING_SHARE ? -Math.sign(distance) : 0;
      setPage(Math.min(Math.max(page + step, 0), last));
    },
  });
  const offset = `calc(${-100 * page}% + ${travel ?? 0}px)`;
  return (
    <View {...qaProps} style={styles.tabs}>
      {!hideTabs && (
        <TopTabBar
          tabItems={tabTitles.map((title) => ({ title }))}
          selectedIndex={page}
          onChangeTab={setPage}
          qaName={qaName}
        />
      )}
      <View style={styles.window}>
        <View
          {...drag}
          style={[
            styles.pages,
            travel === undefined ? styles.moving : styles.dragged,
            { transform: `translateX(${offset})` },
          ]}
        >
          {pages.map((content, index) => (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: a page is known by its place
              key={index}
              style={[styles.page, { width: width || "100%" }]}
              {...{ inert: index !== page }}
            >
              {content}
            </View>
          ))}
        </View>
      </View>
    </View>
  );
});

/** One page. */
export const Tab = (props: ViewProps) => <View {...props} style={[styles.tabs, props.style]} />;

const styles = StyleSheet.create({
  tabs: { flex: 1, minHeight: 0 },
  // Nothing that takes the focus can shift the pages.
  window: { flex: 1, minHeight: 0, ...css({ overflow: "clip" }) },
  pages: { flex: 1, flexDirection: "row", minHeight: 0, touchAction: "pan-y" },
  moving: { transitionProperty: "transform", transitionDuration: `${MOVEMENT_MS}ms` },
  // The mouse would mark texts.
  dragged: { userSelect: "none" },
  page: { flexShrink: 0 },
});
