import type { Playlist } from "m3u8-parser";
import { fromBase64 } from "@/api/bytes";
import type { RequestResult } from "@/api/request";
import { loadCode } from "@/phone/installed-app";

/** What a step has given, or why it has given nothing. */
export type Outcome<T> = readonly [value: T, error: null] | readonly [value: null, error: unknown];

/** Goes on with what the step before has given. A failure stays as it is. */
export async function swapResultPromise<T, Next>(
  fn: (value: T) => Next | Promise<Next>,
  [value, error]: Outcome<T>,
): Promise<Outcome<Next>> {
  if (error !== null) return [null, error];
  try {
    return [await fn(value as T), null];
  } catch (reason) {
    return [null, reason];
  }
}

/** Reads the playlist that a request has answered. */
export const processPlaylist = ([response, error]: RequestResult<Response>): Promise<Outcome<Playlist>> =>
  swapResultPromise(
    async (answer: Response) => {
      const { Parser } = await loadCode(() => import("m3u8-parser"));
      const parser = new Parser();
      parser.push(await answer.text());
      parser.end();
      return parser.manifest;
    },
    error ? [null, error] : [response, null],
  );

/** A key of four words, the highest byte of each first. */
export function readKey(base64: string): Uint32Array {
  const { buffer, byteLength } = fromBase64(base64);
  if (byteLength !== 16) throw new Error("The key has no 16 bytes");
  const view = new DataView(buffer);
  return Uint32Array.from([0, 4, 8, 12], (offset) => view.getUint32(offset));
}

function toBytes(words: Uint32Array): Uint8Array<ArrayBuffer> {
  const view = new DataView(new ArrayBuffer(4 * words.length));
  for (const [place, word] of words.entries()) view.setUint32(4 * place, word);
  return new Uint8Array(view.buffer);
}

/** What a segment is encrypted with besides its key: what the key entry names, else the segment's number. */
export const vectorOf = (iv: Uint32Array | undefined, sequence: number) =>
  iv ?? Uint32Array.of(0, 0, 0, sequence);

/** Decrypts a segment by AES-128, as streams over HTTP use it. */
export async function decryptTSRecord(
  base64Data: string,
  key: Uint32Array,
  iv: Uint32Array,
): Promise<Uint8Array<ArrayBuffer>> {
  const aes = await crypto.subtle.importKey("raw", toBytes(key), "AES-CBC", false, ["decrypt"]);
  const data = await crypto.subtle.decrypt({ name: "AES-CBC", iv: toBytes(iv) }, aes, fromBase64(base64Data));
  return new Uint8Array(data);
}

/** Packs the segments of a recording, in their order, as a file that any player opens. Nothing is encoded anew. */
export async function packRecording(segments: readonly Uint8Array<ArrayBuffer>[]): Promise<Blob> {
  const media = await loadCode(() => import("mediabunny"));
  const input = new media.Input({
    formats: [media.MPEG_TS],
    source: new media.BlobSource(new Blob([...segments])),
  });
  const target = new media.BufferTarget();
  const output = new media.Output({ format: new media.Mp4OutputFormat(), target });
  const conversion = await media.Conversion.init({ input, output });
  await conversion.execute();
  if (!target.buffer) throw new Error("The recording could not be packed");
  return new Blob([target.buffer], { type: "video/mp4" });
}
