import {
  type ReactNode,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from "react";
import { createPortal } from "react-dom";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { useBackControl } from "@/components/screen/back-handler";
import { phoneProfile } from "@/phone/profile";
import { keyboardHeight } from "@/phone/window";
import { css, type Keyframes } from "@/theme/browser-styles";
import { theme } from "@/theme/theme";
import { type FrontLayer, openLayer } from "./front-layer";

/** How long modals and sheets take to come and go. */
export const animationDuration = 200;
export type AnimationType = "slide" | "fade";

interface LayerProps {
  animationType: AnimationType;
  hasBackdrop: boolean;
  /** The user wants it closed: by a tap on the backdrop, the phone's back control or the Escape key. */
  onRequestClose?: () => void;
  children: ReactNode;
}

interface DialogProps {
  movement: ViewStyle;
  opener?: HTMLElement;
  children: ReactNode;
}

/**
 * A dialog, named by its heading or else by what has opened it. It takes the focus as it opens, unless one of its fields
 * has it. Without a heading a screen reader begins with its first button.
 */
function Dialog({ movement, opener, children }: DialogProps) {
  const dialog = useRef<View>(null);
  useEffect(() => {
    const element = dialog.current as unknown as HTMLElement;
    const heading = element.querySelector("h1, h2, h3, [role=heading]");
    const name = heading?.textContent ?? (opener?.ariaLabel || opener?.textContent);
    if (name) element.setAttribute("aria-label", name);
    if (element.contains(document.activeElement)) return;
    const first = heading ? null : element.querySelector<HTMLElement>("[role=button]");
    (first ?? element).focus({ preventScroll: true });
  }, [opener]);
  return (
    <View
      ref={dialog}
      role="dialog"
      aria-modal
      tabIndex={-1}
      pointerEvents="box-none"
      style={[styles.dialog, movement]}
    >
      {children}
    </View>
  );
}

const stop = (event: { stopPropagation(): void }) => event.stopPropagation();

interface OpenLayerProps extends LayerProps {
  isLeaving: boolean;
  /** It can no longer be seen. */
  onGone: () => void;
}

function OpenLayer(props: OpenLayerProps) {
  const { animationType, hasBackdrop, onRequestClose, isLeaving, onGone, children } = props;
  const keyboard = useSyncExternalStore(keyboardHeight.subscribe, keyboardHeight.get);

  // The keyboard has taken room from the field that it belongs to.
  useEffect(() => {
    if (keyboard > 0) document.activeElement?.scrollIntoView({ block: "nearest" });
  }, [keyboard]);

  // What it holds is drawn once the layer stands, so that a field in it can take the focus at once.
  const [layer, setLayer] = useState<FrontLayer>();
  useLayoutEffect(() => {
    const opened = openLayer();
    setLayer(opened);
    return opened.remove;
  }, []);

  const end = useEffectEvent(onGone);
  useLayoutEffect(() => {
    if (!isLeaving) return;
    layer?.leave();
    const timer = setTimeout(() => end(), animationDuration);
    return () => clearTimeout(timer);
  }, [layer, isLeaving]);

  useBackControl(() => onRequestClose?.(), !isLeaving);
  const closeOnEscape = useEffectEvent(({ key, target }: KeyboardEvent) => {
    if (!layer || layer.element.inert || key !== "Escape") return;
    // A dialog of the phone in front of it has its own keys.
    if (layer.element.contains(target as Node) || target === document.body) onRequestClose?.();
  });
  useEffect(() => {
    const listen = (event: KeyboardEvent) => closeOnEscape(event);
    document.addEventListener("keydown", listen, true);
    return () => document.removeEventListener("keydown", listen, true);
  }, []);

  if (!layer) return null;
  const direction = isLeaving ? "Out" : "In";
  const type = phoneProfile.get().isMotionReduced ? "fade" : animationType;
  return createPortal(
    // React hands events on to the component that has opened the layer, which must not take them for its own presses.
    <View
      {...{ onClick: stop, onKeyDown: stop, onPointerDown: stop }}
      style={[styles.layer, { bottom: keyboard }]}
    >
      {hasBackdrop && (
        <View
          aria-hidden
          {...{ onClick: onRequestClose }}
          style={[styles.backdrop, movements[`fade${direction}`]]}
        />
      )}
      <Dialog movement={movements[`${type}${direction}`]} opener={layer.opener}>
        {children}
      </Dialog>
    </View>,
    layer.element,
  );
}

interface Opening {
  isOpen: boolean;
  /** Each opening draws its content anew. */
  count: number;
  isGone: boolean;
}

/** Lies over all screens while it is open. Then `onGone` tells that it has moved away. */
export function Layer({ isOpen, onGone, ...props }: LayerProps & { isOpen: boolean; onGone: () => void }) {
  const [opening, setOpening] = useState<Opening>({ isOpen, count: 0, isGone: !isOpen });
  if (opening.isOpen !== isOpen) {
    const { count, isGone } = opening;
    setOpening(isOpen ? { isOpen, count: count + 1, isGone: false } : { isOpen, count, isGone });
  }
  if (opening.isGone) return null;
  const end = () => {
    setOpening((last) => ({ ...last, isGone: true }));
    onGone();
  };
  return <OpenLayer key={opening.count} {...props} isLeaving={!isOpen} onGone={end} />;
}

const movement = (keyframes: Keyframes): ViewStyle => ({
  animationKeyframes: [keyframes],
  animationDuration: `${animationDuration}ms`,
  animationTimingFunction: "ease-out",
  animationFillMode: "both",
});
const hidden = { opacity: 0 };
const below = { transform: "translateY(100%)" };

const movements = StyleSheet.create({
  fadeIn: movement({ from: hidden }),
  fadeOut: movement({ to: hidden }),
  slideIn: movement({ from: below }),
  slideOut: movement({ to: below }),
});

const styles = StyleSheet.create({
  layer: { ...css({ position: "fixed" }), top: 0, left: 0, right: 0, zIndex: 1, overflow: "hidden" },
  backdrop: { position: "absolute", inset: 0, opacity: 0.7, backgroundColor: theme.colors.slate },
  dialog: { flex: 1, ...css({ outlineStyle: "none" }) },
});
