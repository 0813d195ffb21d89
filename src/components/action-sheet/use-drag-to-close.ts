import { type PointerEvent, useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet } from "react-native";
import { isDraggedItself, SLACK } from "@/components/gestures/use-horizontal-drag";
import { animationDuration } from "@/components/modal/layer";

/** A drag that goes further closes the sheet. */
const CLOSING_TRAVEL = 60;

type Motion =
  | { kind: "resting" }
  /** By how far the finger has moved it. */
  | { kind: "dragged"; travel: number }
  | { kind: "falling" }
  /** It is off the screen, and its owner has been told. */
  | { kind: "fallen" };

/** Lets a panel follow the finger or the mouse, and closes it when it was dragged down far enough. */
export function useDragToClose(isOpen: boolean, onClose?: () => void) {
  const [motion, setMotion] = useState<Motion>({ kind: "resting" });
  const startY = useRef<number>(undefined);

  const close = useEffectEvent(() => {
    setMotion({ kind: "fallen" });
    onClose?.();
  });
  useEffect(() => {
    if (motion.kind === "falling") {
      const timer = setTimeout(() => close(), animationDuration);
      return () => clearTimeout(timer);
    }
    // Its owner keeps it open.
    if (motion.kind === "fallen" && isOpen) setMotion({ kind: "resting" });
  }, [motion, isOpen]);

  const gestures = {
    onPointerDown({ target, clientY, isPrimary }: PointerEvent) {
      const isFree = isPrimary && !isDraggedItself(target);
      startY.current = isFree ? clientY : undefined;
    },
    onPointerMove({ currentTarget, pointerId, clientY, buttons }: PointerEvent) {
      if (startY.current === undefined || buttons === 0) return;
      const travel = clientY - startY.current;
      if (motion.kind !== "dragged") {
        if (Math.abs(travel) < SLACK) return;
        // What was touched at first is not pressed by this.
        currentTarget.setPointerCapture(pointerId);
      }
      setMotion({ kind: "dragged", travel });
    },
    onPointerUp({ clientY }: PointerEvent) {
      if (motion.kind === "dragged" && startY.current !== undefined) {
        const isFarEnough = clientY - startY.current > CLOSING_TRAVEL;
        setMotion({ kind: isFarEnough ? "falling" : "resting" });
      }
      startY.current = undefined;
    },
    onPointerCancel() {
      startY.current = undefined;
      setMotion({ kind: "resting" });
    },
  };
  const position =
    motion.kind === "dragged"
      ? { transform: [{ translateY: Math.max(motion.travel, 0) }] }
      : [styles.moving, motion.kind !== "resting" && styles.gone];
  return { gestures: gestures as object, position };
}

const styles = StyleSheet.create({
  moving: {
    transitionProperty: "transform",
    transitionDuration: `${animationDuration}ms`,
    transitionTimingFunction: "ease",
  },
  gone: { transform: "translateY(100vh)" },
});
