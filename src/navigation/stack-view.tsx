import {
  type ComponentType,
  memo,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
} from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { handleBackButton } from "@/phone/back-button";
import { lockOrientation } from "@/phone/orientation";
import { shieldPresses } from "@/phone/press-shield";
import { hideSplash } from "@/phone/splash";
import { DEFAULT_STATUS_BAR, statusBar } from "@/phone/status-bar";
import { ScreenContext } from "./screen-context";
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
  isLeaving: boolean;
}

/** One screen. A covered one stays as the user left it, but out of reach of touch, keyboard and screen reader. */
const ScreenFrame = memo(function ScreenFrame({ screen, wrap, isLeaving }: FrameProps) {
  const { id, key, props, isVisible, isModal, options } = screen;
  const [content, setContent] = useState(() => findLoaded(id));
  // Before the empty frame is painted, so that the code is on its way as early as can be.
  useLayoutEffect(() => {
    let isMounted = true;
    const show = (next: LoadedScreen) => {
      if (isMounted) setContent(next);
    };
    if (!content) loadScreen(id, wrap).then(show, () => show({ Component: wrap(FailedScreen, id) }));
    return () => {
      isMounted = false;
    };
  }, [content, id, wrap]);
  useEffect(() => {
    if (!content) return;
    hideSplash();
    stackHost.reportLoaded(id, content.options);
  }, [content, id]);
  const context = useMemo(() => ({ id, key, isVisible }), [id, key, isVisible]);
  const rememberFocus = useFocusMemory(isVisible);
  const isAnimated = key > 1 && options.isAnimated !== false;
  const movement = isLeaving
    ? isModal
      ? styles.sinks
      : styles.slidesOut
    : isModal
      ? styles.rises
      : styles.slidesIn;
  const Component = content?.Component;
  // What covers or uncovers the screen changes nothing in it, but for the parts that ask whether it can be seen.
  const page = useMemo(() => Component && <Component {...props} />, [Component, props]);
  return (
    <View
      style={[styles.frame, isAnimated && movement, !isVisible && !isLeaving && styles.covered]}
      testID={id}
      role="main"
      aria-hidden={isLeaving}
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

/** The screen that has just been left, for as long as it takes to move away. */
function useLeavingScreen(shown: readonly ShownScreen[]): ShownScreen | undefined {
  const [seen, setSeen] = useState(shown);
  const [leaving, setLeaving] = useState<ShownScreen>();
  if (seen !== shown) {
    const last = seen.at(-1);
    const isLeft = last && seen[0]?.key === shown[0]?.key && !shown.some(({ key }) => key === last.key);
    setSeen(shown);
    setLeaving(isLeft && last.options.isAnimated !== false ? { ...last, isVisible: false } : undefined);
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

export function StackView({ wrap }: { wrap: WrapScreen }) {
  const shown = useSyncExternalStore(stackHost.subscribe, stackHost.getScreens);
  const leaving = useLeavingScreen(shown);
  useScreenOptions(shown.at(-1)?.options ?? NO_OPTIONS);
  useShield(shown.at(-1)?.key);
  useEffect(() => handleBackButton(stackHost.goBack), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs after each drawing of new screens
  useLayoutEffect(() => stackHost.reportDrawn(), [shown]);
  return (
    <View style={styles.host}>
      {[...shown, ...(leaving ? [leaving] : [])].map((screen) => (
        <ScreenFrame key={screen.key} screen={screen} wrap={wrap} isLeaving={screen === leaving} />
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
  slidesIn: moves("translateX(30%)", "none"),
  slidesOut: moves("none", "translateX(100%)"),
  rises: moves("translateY(30%)", "none"),
  sinks: moves("none", "translateY(100%)"),
});
