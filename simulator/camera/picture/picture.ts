/** What a picture is made of, in points. */
export const WIDTH = 320;
export const HEIGHT = 180;

const BLOCK = 16;
const down = Math.ceil(HEIGHT / BLOCK);
export const BLOCKS = { across: WIDTH / BLOCK, down, spareLines: down * BLOCK - HEIGHT };

/** Red, green and blue, each up to 255. */
export type Colour = readonly [number, number, number];
/** The brightness of each of its points, then their two colour values, one for four points. */
export type Picture = readonly Uint8Array[];

/** Cameras tell brightness and colour apart. */
const toSamples = ([red, green, blue]: Colour) => [
  16 + 0.257 * red + 0.504 * green + 0.098 * blue,
  128 - 0.148 * red - 0.291 * green + 0.439 * blue,
  128 + 0.439 * red - 0.368 * green - 0.071 * blue,
];

/** Something to draw on, in even points. */
export class Canvas {
  private readonly blocks = Array.from({ length: BLOCKS.across * BLOCKS.down }, () =>
    new Uint8Array(BLOCK * BLOCK * 1.5).fill(128),
  );

  /** What lies outside of the picture isn't drawn. */
  fill(colour: Colour, left: number, top: number, width: number, height: number): this {
    const [light = 0, blue = 0, red = 0] = toSamples(colour);
    const [right, bottom] = [Math.min(WIDTH, left + width), Math.min(HEIGHT, top + height)];
    for (let y = Math.max(0, top); y < bottom; y += 1) {
      for (let x = Math.max(0, left); x < right; x += 1) {
        const block = this.blocks[(y >> 4) * BLOCKS.across + (x >> 4)];
        if (!block) continue;
        block[(y & 15) * BLOCK + (x & 15)] = light;
        const colourPlace = 256 + ((y & 15) >> 1) * 8 + ((x & 15) >> 1);
        block[colourPlace] = blue;
        block[colourPlace + 64] = red;
      }
    }
    return this;
  }

  toPicture(): Picture {
    return this.blocks;
  }
}
