import {
  type ComponentType,
  useEffect,
  useLayoutEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from "react";
import { StyleSheet, View } from "react-native";
import { handleBackButton } from "@/phone/back-button";
import { hideSplash } from "@/phone/splash";
import { ScreenContext } from "./screen-context";
import { type Screen, screens } from "./screen-table";
import { type ShownScreen, stackHost } from "./stack-host";

/** Puts what every screen needs around the screen with the given id. */
export type WrapScreen = (screen: Screen, id: string) => ComponentType<Record<string, unknown>>;

const wrapped = new Map<string, ComponentType<Record<string, unknown>>>();

async function loadScreen(id: string, wrap: WrapScreen) {
  const loader = screens.get(id);
  if (!loader) throw new Error(`There is no screen ${id}`);
  const component = wrapped.get(id) ?? wrap(await loader(), id);
  wrapped.set(id, component);
  return component;
}

interface FrameProps {
  screen: ShownScreen;
  wrap: WrapScreen;
}

/** One screen. A covered one stays as the user left it, but out of reach of touch, keyboard and screen reader. */
function ScreenFrame({ screen: { id, key, props, isVisible, isModal, options }, wrap }: FrameProps) {
  const [Component, setComponent] = useState(() => wrapped.get(id));
  // Before the empty frame is painted, so that the code is on its way as early as can be.
  useLayoutEffect(() => {
    let isMounted = true;
    const show = (component: ComponentType<Record<string, unknown>>) => {
      if (isMounted) setComponent(() => component);
    };
    if (!Component) loadScreen(id, wrap).then(show, () => show(wrap(FailedScreen, id)));
    return () => {
      isMounted = false;
    };
  }, [Component, id, wrap]);
  useEffect(() => {
    if (Component) hideSplash();
  }, [Component]);
  const context = useMemo(() => ({ id, key, isVisible }), [id, key, isVisible]);
  const entrance = options.isAnimated === false ? undefined : isModal ? styles.risesUp : styles.slidesIn;
  return (
    <View
      style={[styles.frame, key > 1 && entrance, !isVisible && styles.covered]}
      testID={id}
      {...{ inert: !isVisible }}
    >
      <ScreenContext value={context}>{Component && <Component {...props} />}</ScreenContext>
    </View>
  );
}

/** Stands for a screen whose code couldn't be loaded; the error page around it offers the way back. */
function FailedScreen(): never {
  throw new Error("The screen's code could not be loaded");
}

export function StackView({ wrap }: { wrap: WrapScreen }) {
  const shown = useSyncExternalStore(stackHost.subscribe, stackHost.getScreens);
  useEffect(() => handleBackButton(stackHost.goBack), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs after each drawing of new screens
  useLayoutEffect(() => stackHost.reportDrawn(), [shown]);
  return (
    <View style={styles.host}>
      {shown.map((screen) => (
        <ScreenFrame key={screen.key} screen={screen} wrap={wrap} />
      ))}
    </View>
  );
}

const entrance = (from: string) =>
  ({
    animationKeyframes: [{ from: { transform: from }, to: { transform: "none" } }],
    animationDuration: "220ms",
  }) as object;

const styles = StyleSheet.create({
  host: { flex: 1, overflow: "hidden" },
  frame: { position: "absolute", inset: 0, backgroundColor: "white" },
  covered: { visibility: "hidden" } as object,
  slidesIn: entrance("translateX(30%)"),
  risesUp: entrance("translateY(30%)"),
});
