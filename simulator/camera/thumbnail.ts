/*
 * Draws the picture of a camera event as an SVG string, from a background for the model, a figure
 * for what was noticed, and the time. The same input gives the same picture, as nothing in it is
 * random.
 */
import type { DateTime } from "luxon";

/** What the camera has noticed, as somebody would draw it. */
const figures: Record<string, string> = {
  MOTION_SMART:
    '<circle cy="-62" r="12" fill="#e0b08c"/><path d="M-16 0v-30q0-18 16-18t16 18v30z" fill="#3d61e8"/><path d="M-12 0h9v28h-9zM3 0h9v28H3z" fill="#33495b"/>',
  MOTION_ALL:
    '<path d="M-26 26q-2-26 20-28l14-10 4-10 6 9q10 2 8 14-6 6-12 6v19h-6v-12h-18v12z" fill="#5e4a3d"/><path d="M-24 10q-16-6-12-26" fill="none" stroke="#5e4a3d" stroke-width="5"/>',
  AUDIO_ALL:
    '<path d="M-8-22v-16l-14 10h-10v22h10L-8 4v-26zM4-30q10 13 0 26M14-40q18 23 0 46" fill="none" stroke="#ffffff" stroke-width="5"/>',
};

/**
 * Backgrounds by model, drawn to fill the 320 by 180 view box. `KTR001` also serves for a model
 * that isn't listed, so it has to stay.
 */
const places: Record<string, string> = {
  KTX001:
    '<path d="M0 0h320v110H0z" fill="#a9c9e8"/><path d="M0 96h320v84H0z" fill="#6f9a4c"/><path d="M0 70h320v34H0z" fill="#9b7650"/><path d="M0 80h320M0 94h320" stroke="#7d5c3c" stroke-width="2"/><path d="M258 40h10v66h-10z" fill="#6b4a2f"/><circle cx="263" cy="38" r="32" fill="#4d7a36"/>',
  KTR001:
    '<path d="M0 0h320v180H0z" fill="#e6ddd0"/><path d="M0 136h320v44H0z" fill="#b58d66"/><path d="M36 34h62v102H36z" fill="#7f5a3c"/><circle cx="88" cy="88" r="3" fill="#e8c66a"/><path d="M206 30h72v48h-72z" fill="#ffffff" stroke="#5e7183" stroke-width="4"/><path d="M210 74l20-26 16 16 10-10 18 20z" fill="#7fa7b8"/>',
};

/**
 * Night runs from 19:00 to 06:59, by the hour in the zone that the given time carries.
 */
const isDark = ({ hour }: DateTime) => hour < 7 || hour >= 19;

/** The first picture of an event, with the camera's clock in it. */
export function drawThumbnail(model: string, eventType: string, time: DateTime): string {
  // Spreads the figures from 120 to 209 by the time of the event: at 10 minutes and 5 seconds, 75
  // is added and the figure stands at 195.
  const x = 120 + ((time.minute * 7 + time.second) % 90);
  // SVG paints in the order of the elements. The night layer therefore darkens place and figure,
  // while the clock after it stays bright. An event type without a figure leaves its group empty.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 180" width="320" height="180">
${places[model] ?? places.KTR001}
<g transform="translate(${x} 136)">${figures[eventType] ?? ""}</g>
${isDark(time) ? '<path d="M0 0h320v180H0z" fill="#0c1d3a" opacity=".55"/>' : ""}
<path d="M8 156h128v18H8z" fill="#000000" opacity=".45"/>
<text x="14" y="169" font-family="monospace" font-size="12" fill="#ffffff">${time.toFormat("dd MMM HH:mm:ss")}</text>
</svg>`;
}
