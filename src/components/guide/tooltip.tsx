import {
  type ReactNode,
  type RefObject,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from "react";
import { createPortal } from "react-dom";
import { StyleSheet, View } from "react-native";
import { LayoutAware } from "@/components/layout-aware/layout-aware";
import { findScroller } from "@/components/list/find-scroller";
import { Layer } from "@/components/modal/layer";
import { CorvelBackHandler } from "@/components/screen/back-handler";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { windowSize } from "@/phone/window";
import { css } from "@/theme/browser-styles";
import { size, theme } from "@/theme/theme";
import { type Placement, placeBubble, type Rectangle } from "./place-bubble";

/** A page that slides in takes all that stands on it along. */
const isMoving = (element: Element) =>
  (document.getAnimations?.() ?? []).some(
    ({ effect, playState }) =>
      playState === "running" && (effect as KeyframeEffect | null)?.target?.contains(element),
  );

const MOVES = ["scroll", "animationend", "transitionend"];

/** Where the marked element is in the window. It is brought into view, and kept there unless the user may scroll. */
function useTarget(anchor: RefObject<View | null>, isFree: boolean): Rectangle | undefined {
  const [target, setTarget] = useState<Rectangle>();
  useLayoutEffect(() => {
    const element = (anchor.current as unknown as HTMLElement | null)?.firstElementChild;
    if (!element) return;
    let isKeptInView = true;
    const follow = () => {
      if (isMoving(element)) return;
      if (isKeptInView) element.scrollIntoView?.({ block: "nearest" });
      isKeptInView = !isFree;
      const { left, top, width, height } = element.getBoundingClientRect();
      setTarget({ left, top, width, height });
    };
    follow();
    for (const move of MOVES) document.addEventListener(move, follow, true);
    const unfollow = windowSize.subscribe(follow);
    // What appears above the element moves it without a scroll.
    const observer = new ResizeObserver(follow);
    const scroller = findScroller(element);
    for (const part of [scroller, scroller?.firstElementChild]) if (part) observer.observe(part);
    return () => {
      for (const move of MOVES) document.removeEventListener(move, follow, true);
      unfollow();
      observer.disconnect();
    };
  }, [anchor, isFree]);
  return target;
}

interface BubbleProps {
  anchor: RefObject<View | null>;
  /** Whether the screen behind can be used meanwhile. */
  isFree: boolean;
  placement: Placement;
  anchorPointX?: number;
  pushIntoView?: boolean;
  backgroundColor?: string;
  children: ReactNode;
}

function Bubble({ anchor, isFree, backgroundColor, children, ...wishes }: BubbleProps) {
  const target = useTarget(anchor, isFree);
  const window = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  return (
    <View pointerEvents="box-none" style={[styles.surface, { backgroundColor }]}>
      <LayoutAware
        render={({ layout: bubble, onLayout }) => {
          const isMeasured = target !== undefined && bubble.height > 0;
          const place = isMeasured ? placeBubble({ ...wishes, target, bubble, window }) : undefined;
          return (
            <View
              onLayout={onLayout}
              style={[styles.bubble, place ? { left: place.left, top: place.top } : styles.unplaced]}
            >
              {place && (
                <View
                  style={[
                    styles.pointer,
                    pointers[place.side],
                    place.side === "right" ? { top: place.pointer } : { left: place.pointer },
                  ]}
                />
              )}
              {children}
            </View>
          );
        }}
      />
    </View>
  );
}

interface TooltipProps {
  placement?: Placement;
  /** What the bubble says. Without it there is no bubble. */
  content?: ReactNode;
  anchorPointX?: number;
  pushIntoView?: boolean;
  /** The user goes back. */
  onRequestClose?: () => void;
  /** Leaves the screen behind the bubble within reach. */
  allowChildInteraction?: boolean;
  /** Of the surface between the bubble and the screen. */
  backgroundColor?: string;
  children?: ReactNode;
}

const ignore = () => undefined;

/** A bubble that points at what it holds. */
export function Tooltip(props: TooltipProps) {
  const { placement = "top", content, onRequestClose = ignore, allowChildInteraction = false } = props;
  const anchor = useRef<View>(null);
  const isShown = useIsScreenVisible() && Boolean(content);
  const bubble = (
    <Bubble
      anchor={anchor}
      isFree={allowChildInteraction}
      placement={placement}
      anchorPointX={props.anchorPointX}
      pushIntoView={props.pushIntoView}
      backgroundColor={props.backgroundColor}
    >
      {content}
    </Bubble>
  );
  return (
    <>
      <View ref={anchor} style={styles.anchor}>
        {props.children}
      </View>
      {allowChildInteraction ? (
        isShown && (
          <CorvelBackHandler backAction={onRequestClose}>
            {createPortal(<View style={styles.free}>{bubble}</View>, document.body)}
          </CorvelBackHandler>
        )
      ) : (
        <Layer
          isOpen={isShown}
          animationType="fade"
          hasBackdrop={false}
          onRequestClose={onRequestClose}
          onGone={ignore}
        >
          {bubble}
        </Layer>
      )}
    </>
  );
}

const POINTER = 14;

const styles = StyleSheet.create({
  /** Takes no part in the layout. */
  anchor: { display: "contents" },
  free: { ...css({ position: "fixed" }), inset: 0, pointerEvents: "box-none" },
  surface: { flex: 1 },
  bubble: {
    position: "absolute",
    ...css({ width: "max-content", maxWidth: "min(300px, calc(100% - 24px))" }),
    padding: size.ss6,
    borderRadius: size.br2,
    backgroundColor: theme.colors.midnight,
    boxShadow: "0 4px 16px rgba(31, 47, 61, 0.3)",
  },
  /** Until its page has come to rest, there is nothing to see or to press. */
  unplaced: { opacity: 0, pointerEvents: "none" },
  pointer: {
    position: "absolute",
    width: POINTER,
    height: POINTER,
    margin: -POINTER / 2,
    backgroundColor: theme.colors.midnight,
    transform: [{ rotate: "45deg" }],
  },
});

/** The edge of the bubble that is next to its target. */
const pointers = StyleSheet.create({ top: { bottom: 0 }, bottom: { top: 0 }, right: { left: 0 } });
