import type { Frame } from "../picture/encoder";

/** What fits into one packet on every network. */
const LARGEST = 1100;

const START = 0x80;
const END = 0x40;
/** A unit that is sent in pieces. */
const PIECE = 28;

/** A unit that is too large for a packet goes in pieces, each with the unit's own first byte spread over its two. */
function cut(unit: Uint8Array): Buffer[] {
  if (unit.length <= LARGEST) return [Buffer.from(unit)];
  const [first = 0] = unit;
  const pieces: Buffer[] = [];
  for (let place = 1; place < unit.length; place += LARGEST) {
    const isStart = place === 1;
    const isEnd = place + LARGEST >= unit.length;
    const head = [(first & 0xe0) | PIECE, (first & 0x1f) | (isStart ? START : 0) | (isEnd ? END : 0)];
    pieces.push(Buffer.concat([Buffer.from(head), unit.subarray(place, place + LARGEST)]));
  }
  return pieces;
}

/** The content of the packets in which a frame is sent. */
export const toPackets = ({ units }: Frame): Buffer[] => units.flatMap(cut);
