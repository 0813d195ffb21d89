import type { ReactNode } from "react";

interface CanvasProps {
  /** The side of the square, in layout pixels. */
  size: number;
  children: ReactNode;
}

/** The one way to draw shapes, on a grid of 24 by 24 units. The texts around a drawing speak for it. */
export function Canvas({ size, children }: CanvasProps) {
  return (
    <svg width={size} height={size} viewBox="0 0 24 24" aria-hidden style={{ flexShrink: 0 }}>
      {children}
    </svg>
  );
}
