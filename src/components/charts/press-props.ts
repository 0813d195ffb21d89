import type { KeyboardEvent, SVGAttributes } from "react";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";

/** Lets a shape be pressed by finger, mouse, keys and screen reader. */
export function pressProps(onPress: (() => void) | undefined, label?: string): SVGAttributes<SVGElement> {
  if (!onPress) return {};
  return {
    role: "button",
    tabIndex: 0,
    "aria-label": label,
    cursor: "pointer",
    onClick: (event) => {
      event.stopPropagation();
      onPress();
    },
    onKeyDown: (event: KeyboardEvent) => {
      if (event.key !== "Enter" && event.key !== " ") return;
      event.preventDefault();
      onPress();
    },
  };
}

/** The test id of a shape. */
export const shapeTestId = (name: string) => ({ "data-testid": getA11yQAProps(name).testID });

/** A shape that can't be seen, but pressed. */
export const unpainted = { fill: "none", pointerEvents: "all" } as const;
