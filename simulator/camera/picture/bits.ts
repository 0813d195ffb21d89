/** A row of bits, as video streams hold them: numbers of any length, one right after the other. */
export class Bits {
  private readonly bytes: Uint8Array;
  private length = 0;

  constructor(capacity: number) {
    this.bytes = new Uint8Array(capacity);
  }

  /** A number of so many bits. */
  fixed(value: number, count: number): this {
    for (let place = count - 1; place >= 0; place -= 1) {
      const byte = this.length >> 3;
      const bit = ((value >> place) & 1) << (7 - (this.length & 7));
      this.bytes[byte] = (this.bytes[byte] ?? 0) | bit;
      this.length += 1;
    }
    return this;
  }

  /** Numbers that say themselves how long they are: the smaller, the shorter. */
  open(...values: number[]): this {
    for (const value of values) {
      const size = Math.floor(Math.log2(value + 1));
      this.fixed(0, size).fixed(value + 1, size + 1);
    }
    return this;
  }

  /** Whole bytes, from the next whole byte on. */
  append(bytes: Uint8Array): this {
    this.align();
    this.bytes.set(bytes, this.length >> 3);
    this.length += bytes.length * 8;
    return this;
  }

  /** All of it, with the bit that marks the end. */
  close(): Uint8Array {
    this.fixed(1, 1).align();
    return this.bytes.subarray(0, this.length >> 3);
  }

  private align(): void {
    this.length = (this.length + 7) & ~7;
  }
}
