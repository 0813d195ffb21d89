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

/** For what stands on a surface and is no part of it. */
export const NO_SURFACE: object = { onClick: (event: Event) => event.stopPropagation() };
