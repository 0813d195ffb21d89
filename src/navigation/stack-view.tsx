import {
  type ComponentType,
  memo,
  useEffect,
  useLayoutEffect,
  useMemo,
  useReducer,
  useRef,
  useState,
  useSyncExternalStore,
} from "react";
import { flushSync } from "react-dom";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { handleBackButton } from "@/phone/back-button";
import { loadCode } from "@/phone/installed-app";
import { lockOrientation } from "@/phone/orientation";
import { shieldPresses } from "@/phone/press-shield";
import { phoneProfile } from "@/phone/profile";
import { hideSplash } from "@/phone/splash";
import { DEFAULT_STATUS_BAR, statusBar } from "@/phone/status-bar";
import { ScreenContext } from "./screen-context";
import { screenIds } from "./screen-ids";
import { type Screen, type ScreenLoader, screens } from "./screen-table";
import { type ScreenOptions, type ShownScreen, stackHost } from "./stack-host";

/** Puts what every screen needs around the screen with the given id. */
export type WrapScreen = (screen: Screen, id: string) => ComponentType<Record<string, unknown>>;

interface LoadedScreen {
  Component: ComponentType<Record<string, unknown>>;
  /** What the screen wants of the phone whenever it is shown. */
  options?: ScreenOptions;
}

/** By their loaders, so that another screen in the same place is loaded, too. */
const loaded = new Map<ScreenLoader | undefined, LoadedScreen>();
const findLoaded = (id: string) => loaded.get(screens.get(id));

async function loadScreen(id: string, wrap: WrapScreen): Promise<LoadedScreen> {
  const loader = screens.get(id);
  if (!loader) throw new Error(`There is no screen ${id}`);
  const known = findLoaded(id);
  if (known) return known;
  const screen = await loader();
  const result = { Component: wrap(screen, id), options: screen.options };
  loaded.set(loader, result);
  return result;
}

/** So that the first drawing has them already. One that can't be loaded is tried again when it is drawn. */
export const loadShownScreens = (wrap: WrapScreen) =>
  Promise.allSettled(stackHost.getScreens().map(({ id }) => loadScreen(id, wrap)));

/**
 * Gives the focus back to where it was when the screen was covered, or to the title if that has gone meanwhile. A field
 * would bring the keyboard up.
 */
function useFocusMemory(isVisible: boolean) {
  const last = useRef<HTMLElement | null>(null);
  const frame = useRef<HTMLElement | null>(null);
  useEffect(() => {
    const isFree = !document.activeElement || document.activeElement.matches("body, [inert] *");
    if (!isVisible || !isFree || !last.current) return;
    const target = last.current.isConnected
      ? last.current
      : frame.current?.querySelector<HTMLElement>(":is(h1, h2)[tabindex]");
    if (!target?.matches("input, textarea")) target?.focus({ preventScroll: true });
  }, [isVisible]);
  return (event: { target: unknown; currentTarget: unknown }) => {
    last.current = event.target as HTMLElement;
    frame.current = event.currentTarget as HTMLElement;
  };
}

interface FrameProps {
  screen: ShownScreen;
  wrap: WrapScreen;
  /** Stands there while the screen's code is on its way. */
  Waiting: Screen;
  /** "staying" goes on being seen, though it is covered or has gone; "awaited" isn't seen yet. */
  phase?: "leaving" | "staying" | "awaited";
  /** Whether the screen in front comes and goes by a movement. */
  isMoving: boolean;
  onLoaded: () => void;
}

/** The first screen is just there, and so are all for those who want nothing to fly in. */
const getIsMoving = ({ key, options }: ShownScreen) =>
  key > 1 && options.isAnimated !== false && !phoneProfile.get().isMotionReduced;

/** One screen. A covered one stays as the user left it, but out of reach of touch, keyboard and screen reader. */
const ScreenFrame = memo(function ScreenFrame(props: FrameProps) {
  const { screen, wrap, Waiting, phase, isMoving, onLoaded } = props;
  const { id, key, isModal } = screen;
  const isVisible = screen.isVisible && phase !== "staying";
  const [content, setContent] = useState(() => findLoaded(id));
  // Before the empty frame is painted, so that the code is on its way as early as can be.
  useLayoutEffect(() => {
    let isMounted = true;
    const show = (next: LoadedScreen) => {
      if (!isMounted) return;
      flushSync(() => {
        setContent(next);
        onLoaded();
      });
    };
    const load = () => loadScreen(id, wrap);
    if (!content) loadCode(load).then(show, () => show({ Component: wrap(FailedScreen, id) }));
    return () => {
      isMounted = false;
    };
  }, [content, id, wrap, onLoaded]);
  useEffect(() => {
    if (!content) return;
    hideSplash();
    stackHost.reportLoaded(id, content.options);
  }, [content, id]);
  const context = useMemo(() => ({ id, key, isVisible }), [id, key, isVisible]);
  const rememberFocus = useFocusMemory(isVisible);
  const isLeaving = phase === "leaving";
  const isSeen = isVisible || phase !== undefined;
  const movement = isLeaving
    ? isModal
      ? styles.sinks
      : styles.slidesOut
    : isModal
      ? styles.rises
      : styles.slidesIn;
  const isWaiting = !content && phase !== "awaited";
  const Component = useMemo(
    () => content?.Component ?? (isWaiting ? wrap(Waiting, id) : undefined),
    [content, isWaiting, wrap, Waiting, id],
  );
  // What covers or uncovers the screen changes nothing in it, but for the parts that ask whether it can be seen.
  const page = useMemo(() => Component && <Component {...screen.props} />, [Component, screen.props]);
  return (
    <View
      style={[
        styles.frame,
        getIsMoving(screen) && movement,
        !isSeen && styles.covered,
        !isSeen && isMoving && styles.coveredLater,
        phase === "awaited" && styles.awaited,
      ]}
      testID={id}
      role="main"
      aria-hidden={!isVisible}
      {...{ inert: !isVisible, onFocus: rememberFocus }}
    >
      <ScreenContext value={context}>{page}</ScreenContext>
    </View>
  );
});

/** Stands for a screen whose code couldn't be loaded; the error page around it offers the way on. */
function FailedScreen(): never {
  throw new Error("The screen's code could not be loaded");
}

const MOVEMENT_MS = 220;

/** For so long the last screen stands in for one whose code is on its way. */
export const LONGEST_STAY_MS = 400;
/** Nobody who isn't to see the last screen any more may go on seeing it for a moment. */
const COVERING: string[] = [screenIds.login, screenIds.enterPin];

/** The screen in front of the user: the last one, until the new one has something to show. */
function useFront(shown: readonly ShownScreen[]): ShownScreen | undefined {
  const top = shown.at(-1);
  const [front, setFront] = useState(top);
  const [overdueKey, setOverdueKey] = useState<number>();
  const isAwaited =
    top !== undefined &&
    front !== undefined &&
    top.key !== front.key &&
    top.key !== overdueKey &&
    !COVERING.includes(top.id) &&
    !findLoaded(top.id);
  const awaitedKey = isAwaited ? top.key : undefined;
  useEffect(() => {
    if (awaitedKey === undefined) return;
    const timer = setTimeout(() => flushSync(() => setOverdueKey(awaitedKey)), LONGEST_STAY_MS);
    return () => clearTimeout(timer);
  }, [awaitedKey]);
  if (!isAwaited && front !== top) setFront(top);
  return isAwaited ? front : top;
}

/** The screen that has just been left, for as long as it takes to move away. */
function useLeavingScreen(shown: readonly ShownScreen[], front?: ShownScreen): ShownScreen | undefined {
  const [seen, setSeen] = useState({ shown, front });
  const [leaving, setLeaving] = useState<ShownScreen>();
  if (seen.front !== front) {
    const last = seen.front;
    const isLeft = last && seen.shown[0]?.key === shown[0]?.key && !shown.some(({ key }) => key === last.key);
    setSeen({ shown, front });
    setLeaving(isLeft && getIsMoving(last) ? { ...last, isVisible: false } : undefined);
  }
  useEffect(() => {
    if (!leaving) return;
    const timer = setTimeout(setLeaving, MOVEMENT_MS, undefined);
    return () => clearTimeout(timer);
  }, [leaving]);
  return leaving;
}

/** The phone around the screen follows the one that is visible. */
function useScreenOptions({ statusBar: bar, orientation }: ScreenOptions): void {
  useEffect(() => statusBar.set({ ...DEFAULT_STATUS_BAR, ...bar }), [bar]);
  useEffect(() => {
    if (!orientation) return;
    lockOrientation(orientation);
    return () => lockOrientation("any");
  }, [orientation]);
}

/** The screen that the app starts with takes presses at once. */
function useShield(frontKey?: number): void {
  const last = useRef(frontKey);
  useLayoutEffect(() => {
    if (last.current !== undefined && last.current !== frontKey) shieldPresses();
    last.current = frontKey;
  }, [frontKey]);
}

const NO_OPTIONS: ScreenOptions = {};

export function StackView({ wrap, Waiting }: Pick<FrameProps, "wrap" | "Waiting">) {
  const shown = useSyncExternalStore(stackHost.subscribe, stackHost.getScreens);
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);
  const front = useFront(shown);
  const leaving = useLeavingScreen(shown, front);
  useScreenOptions(front?.options ?? NO_OPTIONS);
  useShield(front?.key);
  useEffect(() => handleBackButton(stackHost.goBack), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs after each drawing of new screens
  useLayoutEffect(() => stackHost.reportDrawn(), [shown]);
  const top = shown.at(-1);
  const isStaying = front && front.key !== top?.key;
  const isGone = isStaying && !shown.some(({ key }) => key === front.key);
  const isMoving = front !== undefined && !COVERING.includes(front.id) && getIsMoving(front);
  const phaseOf = (screen: ShownScreen): FrameProps["phase"] => {
    if (screen === leaving) return "leaving";
    if (!isStaying) return undefined;
    return screen.key === front.key ? "staying" : screen === top ? "awaited" : undefined;
  };
  return (
    <View style={styles.host}>
      {[...shown, ...(isGone ? [front] : []), ...(leaving ? [leaving] : [])].map((screen) => (
        <ScreenFrame
          key={screen.key}
          screen={screen}
          wrap={wrap}
          Waiting={Waiting}
          phase={phaseOf(screen)}
          isMoving={isMoving}
          onLoaded={drawAgain}
        />
      ))}
    </View>
  );
}

const moves = (from: string, to: string): ViewStyle => ({
  animationKeyframes: [{ from: { transform: from }, to: { transform: to } }],
  animationDuration: `${MOVEMENT_MS}ms`,
  animationTimingFunction: "ease-out",
  animationFillMode: "forwards",
});

const styles = StyleSheet.create({
  host: { flex: 1, overflow: "hidden" },
  frame: { position: "absolute", inset: 0, backgroundColor: "white" },
  covered: { visibility: "hidden" },
  /** What comes uncovers it until it stands. */
  coveredLater: { transitionProperty: "visibility", transitionDelay: `${MOVEMENT_MS}ms` },
  /** Its movement begins once it is seen. */
  awaited: { display: "none" },
  slidesIn: moves("translateX(30%)", "none"),
  slidesOut: moves("none", "translateX(100%)"),
  rises: moves("translateY(30%)", "none"),
  sinks: moves("none", "translateY(100%)"),
});
