// What a camera's loudspeaker plays, as telephones send sound: 8,000 samples a second, one byte each.

export const SAMPLES_PER_SECOND = 8000;

/** The pitch of a note, zero for a pause, and its length in seconds. */
type Note = readonly [pitch: number, seconds: number];

const sounds: Record<string, readonly Note[]> = {
  HOUSE_ALARM: [
    [960, 0.4],
    [770, 0.4],
  ],
  DOG_BARK: [
    [420, 0.06],
    [260, 0.12],
    [0, 0.12],
    [420, 0.06],
    [260, 0.14],
    [0, 0.9],
  ],
  LULLABY: [
    [330, 0.4],
    [330, 0.4],
    [392, 1.2],
    [330, 0.4],
    [330, 0.4],
    [392, 1.2],
    [330, 0.4],
    [392, 0.4],
    [523, 0.8],
    [494, 0.8],
    [440, 0.8],
    [440, 0.4],
    [392, 1.2],
  ],
};

const LOUDNESS = 9000;
/** How fast a note fades, so that two of one pitch are heard as two. */
const FADING = 2;

function readSample(notes: readonly Note[], time: number): number {
  let left = time % notes.reduce((sum, [, seconds]) => sum + seconds, 0);
  for (const [pitch, seconds] of notes) {
    if (left < seconds) return LOUDNESS * Math.exp(-FADING * left) * Math.sin(2 * Math.PI * pitch * left);
    left -= seconds;
  }
  return 0;
}

const LOUDEST = 32_635;
const BIAS = 132;

/** Quiet sounds get more of the 256 values than loud ones. */
function toByte(sample: number): number {
  const sign = sample < 0 ? 0x80 : 0;
  const value = Math.min(Math.abs(Math.round(sample)), LOUDEST) + BIAS;
  const size = Math.floor(Math.log2(value)) - 7;
  return ~(sign | (size << 4) | ((value >> (size + 3)) & 15)) & 0xff;
}

/** So many samples of a sound from one of them on. Without a sound it is silent. */
export const soundFrom = (name: string | undefined, start: number, count: number): Buffer =>
  Buffer.from(
    Array.from({ length: count }, (_, place) =>
      toByte(readSample(sounds[name ?? ""] ?? [[0, 1]], (start + place) / SAMPLES_PER_SECOND)),
    ),
  );

/** Whether there is more to hear than the noise of a line. The bits of the size are set for what is quiet. */
export const isLoud = (samples: Uint8Array): boolean => samples.some((sample) => (~sample & 0x70) >> 4 > 1);
