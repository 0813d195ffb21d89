import { type PointerEvent, useRef } from "react";

/** Tells a tap from a drag that ends elsewhere than it began, which a browser reports as a click, too. */
export function useSurfaceTap(onTap?: () => void): object {
  const touched = useRef<EventTarget>(null);
  return {
    onPointerDown: ({ target }: PointerEvent) => {
      touched.current = target;
    },
    onClick: ({ target }: PointerEvent) => {
      if (target === touched.current) onTap?.();
    },
  };
}

/** For a card on such a surface: a tap on it doesn't count as one on the surface. */
export const NO_SURFACE: object = { onClick: (event: Event) => event.stopPropagation() };
