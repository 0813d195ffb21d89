/*
 * Compares the drawing of 200 icons through the Icon component with that of the same shapes in
 * bare svg elements. The difference between the two medians in window.result is what the component
 * itself costs. Both kinds use one root element by turns, and each drawing is taken down before
 * the next.
 */
import type { ReactElement } from "react";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import "@/icons/all-glyphs";
import { getIconComponent, IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { theme } from "@/theme/theme";
import { median } from "../median";

const ICONS = 200;
const ROUNDS = 60;

const all = Object.values(IconType).filter((type) => !type.endsWith("RED_DOT"));
/**
 * Starts again from the first type when there are fewer types than icons.
 */
const types = Array.from({ length: ICONS }, (_, place) => all[place % all.length] ?? "HOME");
/**
 * Made ahead, so that the bare drawing doesn't pay for looking up the shapes.
 */
const shapes = types.map((type) => getIconComponent(type, { colour: theme.colors.slate, strokeWidth: 1.5 }));
const page = document.getElementById("root") as HTMLElement;

const drawIcon = (_: unknown, place: number) => <Icon key={place} type={types[place]} />;
const drawBare = (_: unknown, place: number) => (
  <svg key={place} width={24} height={24} viewBox="0 0 24 24" aria-hidden>
    {shapes[place]}
  </svg>
);

/** From the first element to a page that is laid out. */
function time(draw: (_: unknown, place: number) => ReactElement): number {
  const root = createRoot(page);
  const start = performance.now();
  flushSync(() => root.render(types.map(draw)));
  page.getBoundingClientRect();
  const result = performance.now() - start;
  // Unmounting at once, but after the clock was read, leaves the element empty for the next root.
  flushSync(() => root.unmount());
  return result;
}

const times: { icons: number[]; bare: number[] } = { icons: [], bare: [] };
// Runs 120 rounds, of which the last 60 count.
for (let round = 0; round < 2 * ROUNDS; round += 1) {
  const bare = time(drawBare);
  const icons = time(drawIcon);
  // The first rounds only warm the engine up.
  if (round < ROUNDS) continue;
  times.bare.push(bare);
  times.icons.push(icons);
}
Object.assign(window, { result: { icons: median(times.icons), bare: median(times.bare) } });
