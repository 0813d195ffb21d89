import type { RefObject } from "react";
import type { View } from "react-native";
import { ARCH_SPAN, MIN_ANGLE } from "./arch-geometry";

// All that moves on an arch follows a few properties of its outermost element, so that a finger moves it without React.

/** How the parts of an arch name those properties in their styles. */
export const arch = {
  angle: "var(--arch-angle)",
  fill: "var(--arch-fill)",
  light: "var(--arch-light)",
  shine: "var(--arch-shine)",
  glow: "var(--arch-glow)",
  glide: "var(--arch-glide)",
} as const;

const GLIDE = "250ms";

interface ArchLook {
  angle: number;
  /** Of the whole arch. */
  length: number;
  /** Of the chosen value. */
  colour: string;
  /** Of the light itself. */
  shine: string;
  brightness: number;
}

const styleOf = (root: RefObject<View | null>) => (root.current as unknown as HTMLElement).style;

export function paintArch(
  root: RefObject<View | null>,
  { angle, length, colour, shine, brightness }: ArchLook,
): void {
  const style = styleOf(root);
  style.setProperty("--arch-angle", `${angle}rad`);
  style.setProperty("--arch-fill", `${((angle - MIN_ANGLE) / ARCH_SPAN) * length}px`);
  style.setProperty("--arch-light", colour);
  style.setProperty("--arch-shine", shine);
  style.setProperty("--arch-glow", `${30 + brightness / 2}%`);
}

/** Lets the handle follow the finger at once, and glide to whatever comes from elsewhere. */
export const setGliding = (root: RefObject<View | null>, isGliding: boolean) =>
  styleOf(root).setProperty("--arch-glide", isGliding ? GLIDE : "0ms");

/** A finger that moves along the arch must not scroll the page or pull it down. */
export function keepFromPage(area: SVGPathElement): () => void {
  const ending = new AbortController();
  const { signal } = ending;
  const hold = (event: Event) => {
    event.stopPropagation();
    event.preventDefault();
  };
  area.addEventListener("touchstart", hold, { passive: false, signal });
  area.addEventListener("mousedown", (event) => event.stopPropagation(), { signal });
  return () => ending.abort();
}
