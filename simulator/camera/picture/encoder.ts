import { Bits } from "./bits";
import { BLOCKS, type Picture } from "./picture";

// Makes H.264 of pictures. A part that has changed is sent as it is, and one that hasn't is passed over: that takes no
// mathematics, and little room as long as little moves.

/** A picture as decoders want it. */
export interface Frame {
  /** Its units. Whoever sends or stores them says where each begins. */
  units: Uint8Array[];
  /** Whether a decoder can begin with it. */
  isKey: boolean;
}

/** The profile and level, as session descriptions and files name them. */
export const PROFILE = "42e01f";

const FRAME_NUMBERS = 256;
const BLOCK_SIZE = 384;
/** The types of a slice, and of a block that holds its samples as they are. */
const KEY = { slice: 7, block: 25 };
const CHANGES = { slice: 5, block: 30 };

const profile = () => new Bits(32).fixed(Number.parseInt(PROFILE, 16), 24);

/** What holds for all pictures: the size, without the lines that only fill up the last blocks, and how they are numbered. */
const sequence = profile()
  .open(0, 4, 2, 1)
  .fixed(0, 1)
  .open(BLOCKS.across - 1, BLOCKS.down - 1)
  .fixed(0b111, 3)
  .open(0, 0, 0, BLOCKS.spareLines / 2)
  .fixed(0, 1)
  .close();
const settings = new Bits(32)
  .open(0, 0)
  .fixed(0, 2)
  .open(0, 0, 0)
  .fixed(0, 3)
  .open(0, 0, 0)
  .fixed(0b100, 3)
  .close();

/** Three bytes that begin with two zeros would look like the start of a unit. */
function toUnit(type: number, content: Uint8Array): Uint8Array {
  const unit = [type];
  let zeros = 0;
  for (const byte of content) {
    if (zeros >= 2 && byte <= 3) {
      unit.push(3);
      zeros = 0;
    }
    unit.push(byte);
    zeros = byte === 0 ? zeros + 1 : 0;
  }
  return Uint8Array.from(unit);
}

const headers = [toUnit(0x67, sequence), toUnit(0x68, settings)];

const isSame = (one: Uint8Array, other?: Uint8Array) =>
  other !== undefined && Buffer.compare(one, other) === 0;

/** Turns the pictures of one stream into frames. */
export class PictureEncoder {
  private before?: Picture;
  private number = 0;
  private keys = 0;

  /** The first frame is always a key frame. */
  encode(picture: Picture, wantsKey = false): Frame {
    const isKey = wantsKey || !this.before;
    this.number = isKey ? 0 : (this.number + 1) % FRAME_NUMBERS;
    const { slice, block } = isKey ? KEY : CHANGES;
    const bits = new Bits((BLOCK_SIZE + 4) * picture.length + 32).open(0, slice, 0).fixed(this.number, 8);
    // Frames refer to the one before, and to no other.
    if (isKey) bits.open(this.keys++ % 2).fixed(0, 2);
    else bits.fixed(0, 3);
    bits.open(0, 1);
    let unchanged = 0;
    for (const [place, samples] of picture.entries()) {
      if (!isKey && isSame(samples, this.before?.[place])) {
        unchanged += 1;
        continue;
      }
      if (!isKey) bits.open(unchanged);
      bits.open(block).append(samples);
      unchanged = 0;
    }
    if (unchanged > 0) bits.open(unchanged);
    this.before = picture;
    const content = toUnit(isKey ? 0x65 : 0x61, bits.close());
    return { units: isKey ? [...headers, content] : [content], isKey };
  }
}

const START = Uint8Array.of(0, 0, 0, 1);
/** A frame as one piece of a file or transport stream. */
export const joinUnits = ({ units }: Frame): Uint8Array =>
  Buffer.concat(units.flatMap((unit) => [START, unit]));
