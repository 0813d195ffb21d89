import {
  Fragment,
  type ReactNode,
  type RefObject,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { styleFor } from "@/components/base-cell/style-for";
import { CorvelBackHandler } from "@/components/screen/back-handler";
import { shieldPresses } from "@/phone/press-shield";
import { phoneProfile } from "@/phone/profile";
import { windowSize } from "@/phone/window";
import { css, type MovingProperty } from "@/theme/browser-styles";
import { theme } from "@/theme/theme";

interface BackdropProps {
  isVisible: boolean;
  /** The user taps beside the panel or goes back. */
  onHide: () => void;
}

/** The rest of the screen that holds the drawer. The panel follows its backdrop. */
const findBehind = (backdrop: Element) =>
  [...(backdrop.parentElement?.children ?? [])].filter(
    (element): element is HTMLElement => element !== backdrop && element !== backdrop.nextElementSibling,
  );

interface PanelKeysProps extends Pick<BackdropProps, "onHide"> {
  backdrop: RefObject<View | null>;
}

/**
 * For those who have neither touch nor back button: Escape closes the panel, and the focus is where it was before. Until
 * then it reaches nothing behind the panel.
 */
function PanelKeys({ onHide, backdrop }: PanelKeysProps) {
  const press = useEffectEvent(({ key, target }: KeyboardEvent) => {
    // A dialog in front of the panel has keys of its own.
    if (key === "Escape" && !(target as Element).closest("[role=dialog], [role=alertdialog]")) onHide();
  });
  const before = useRef<Element | null>(null);
  useLayoutEffect(() => {
    before.current = document.activeElement;
    shieldPresses();
    const behind = findBehind(backdrop.current as unknown as Element);
    for (const element of behind) element.inert = true;
    return () => {
      for (const element of behind) element.inert = false;
      shieldPresses();
    };
  }, [backdrop]);
  useEffect(() => {
    const listen = (event: KeyboardEvent) => press(event);
    document.addEventListener("keydown", listen);
    return () => {
      document.removeEventListener("keydown", listen);
      (before.current as HTMLElement | null)?.focus({ preventScroll: true });
    };
  }, []);
  return null;
}

/** Dims the screen behind the panel and takes its touches. */
export function Backdrop({ isVisible, onHide }: BackdropProps) {
  const backdrop = useRef<View>(null);
  return (
    <>
      {isVisible && <CorvelBackHandler backAction={onHide} />}
      <View
        ref={backdrop}
        testID="drawer-backdrop"
        aria-hidden
        {...{ onClick: onHide }}
        style={[styles.backdrop, isVisible && styles.dim]}
      />
      {isVisible && <PanelKeys onHide={onHide} backdrop={backdrop} />}
    </>
  );
}

interface DrawerContentProps {
  isVisible: boolean;
  width: number;
  children?: ReactNode;
}

/** The panel. It rests beyond the left edge, where it is empty, and is filled anew at each opening. */
export function DrawerContent({ isVisible, width, children }: DrawerContentProps) {
  const [opening, setOpening] = useState(0);
  useLayoutEffect(() => {
    if (isVisible) return setOpening((last) => last + 1);
    const timer = setTimeout(setOpening, EMPTYING_MS, 0);
    return () => clearTimeout(timer);
  }, [isVisible]);
  return (
    <View
      style={[
        styles.panel,
        !phoneProfile.get().isMotionReduced && styles.slides,
        styleFor("width", width),
        styleFor("left", -width),
        isVisible && { transform: [{ translateX: width }] },
      ]}
      aria-hidden={!isVisible}
      {...{ inert: !isVisible }}
    >
      {opening > 0 && <Fragment key={opening}>{children}</Fragment>}
    </View>
  );
}

interface DrawerProps extends BackdropProps {
  /** Without it the panel covers the whole width. */
  width?: number;
  children?: ReactNode;
}

/** Slides in from the left over the screen that holds it. */
export function Drawer({ isVisible, onHide, width, children }: DrawerProps) {
  const { width: windowWidth } = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  const { insets } = useSyncExternalStore(phoneProfile.subscribe, phoneProfile.get);
  return (
    <>
      <Backdrop isVisible={isVisible} onHide={onHide} />
      <DrawerContent isVisible={isVisible} width={width === undefined ? windowWidth : width + insets.left}>
        {children}
      </DrawerContent>
    </>
  );
}

/** By then the panel has moved away, also on a slow phone. */
const EMPTYING_MS = 500;

const moving = (property: MovingProperty): ViewStyle => ({
  transitionProperty: property,
  transitionDuration: "200ms",
  transitionTimingFunction: "cubic-bezier(0.455, 0.03, 0.515, 0.955)",
});

const styles = StyleSheet.create({
  backdrop: {
    position: "absolute",
    inset: 0,
    zIndex: 998,
    opacity: 0,
    backgroundColor: theme.colors.midnight,
    pointerEvents: "none",
    ...moving("opacity"),
  },
  dim: { opacity: 0.5, pointerEvents: "auto" },
  panel: {
    position: "absolute",
    top: 0,
    bottom: 0,
    zIndex: 999,
    alignItems: "stretch",
    overflow: "hidden",
    backgroundColor: theme.colors.chalk,
    ...css({ paddingLeft: "env(safe-area-inset-left)" }),
  },
  slides: moving("transform"),
});
