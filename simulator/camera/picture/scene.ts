import { DateTime } from "luxon";
import { Canvas, type Colour, type Picture, WIDTH } from "./picture";

/** Something in front of the camera: its colour, left, top, width and height. */
type Thing = readonly [Colour, number, number, number, number];

const hallway: readonly Thing[] = [
  [[222, 212, 196], 0, 0, WIDTH, 130],
  [[134, 96, 66], 0, 130, WIDTH, 50],
  [[244, 240, 232], 0, 124, WIDTH, 6],
  [[94, 122, 134], 120, 34, 60, 92],
  [[238, 200, 92], 168, 80, 6, 6],
  [[250, 250, 246], 226, 40, 56, 44],
  [[120, 150, 110], 232, 46, 44, 32],
];
const garden: readonly Thing[] = [
  [[160, 200, 226], 0, 0, WIDTH, 84],
  [[176, 140, 100], 0, 70, WIDTH, 30],
  [[104, 148, 76], 0, 100, WIDTH, 80],
  [[110, 78, 52], 244, 60, 14, 60],
  [[66, 116, 62], 214, 14, 74, 54],
  [[206, 196, 176], 60, 100, 40, 80],
];
/** What each model looks at. */
const scenes: Record<string, readonly Thing[]> = { KTR001: hallway, KTX001: garden };

/** Digits three points wide and five high, a row of bits each. */
const glyphs: Record<string, readonly number[]> = {
  "0": [7, 5, 5, 5, 7],
  "1": [2, 6, 2, 2, 7],
  "2": [7, 1, 7, 4, 7],
  "3": [7, 1, 7, 1, 7],
  "4": [5, 5, 7, 1, 1],
  "5": [7, 4, 7, 1, 7],
  "6": [7, 4, 7, 5, 7],
  "7": [7, 1, 1, 1, 1],
  "8": [7, 5, 7, 5, 7],
  "9": [7, 5, 7, 1, 7],
  ":": [0, 2, 0, 2, 0],
  "-": [0, 0, 7, 0, 0],
};
const DOT = 4;
const WHITE: Colour = [255, 255, 255];
const DARK: Colour = [40, 44, 52];

function write(canvas: Canvas, text: string, left: number, top: number): void {
  for (const [place, letter] of [...text].entries()) {
    for (const [row, bits] of (glyphs[letter] ?? []).entries()) {
      for (const column of [0, 1, 2]) {
        const isDrawn = (bits >> (2 - column)) & 1;
        if (isDrawn) canvas.fill(WHITE, left + (place * 4 + column) * DOT, top + row * DOT, DOT, DOT);
      }
    }
  }
}

/** How long the cat takes from one side to the other. */
const WALK = 16_000;

/** What a camera sees at a moment: its place with a cat that walks about, and the time by the camera's clock. */
export function drawScene({ model, time, zone }: { model: string; time: number; zone: string }): Picture {
  const canvas = new Canvas();
  for (const [colour, ...place] of scenes[model] ?? garden) canvas.fill(colour, ...place);

  const way = (time % (2 * WALK)) / WALK;
  const isBack = way > 1;
  const left = 2 * Math.round(((isBack ? 2 - way : way) * (WIDTH - 48)) / 2);
  canvas.fill(DARK, left + 8, 150, 28, 12).fill(DARK, left + (isBack ? 0 : 32), 142, 12, 12);
  for (const leg of [10, 30]) canvas.fill(DARK, left + leg, 162, 4, 8);

  // The app's buttons stand in the corners.
  canvas.fill(DARK, 92, 0, 136, 28);
  write(canvas, DateTime.fromMillis(time, { zone }).toFormat("HH:mm:ss"), 96, 4);
  return canvas.toPicture();
}
