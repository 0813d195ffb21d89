/*
 * Serves the recording of a noticed event as an encrypted HLS stream in two variants. A player
 * goes from the first playlist to that of a variant, and from there to the key and the segments.
 * Nothing is stored: segments are drawn on request from the event's times, and listSegments
 * decides both what the playlist names and what the segment route gives out. Event times are in
 * seconds, the clock's in milliseconds.
 */
import { createCipheriv, createHash } from "node:crypto";
import {
  BufferTarget,
  EncodedPacket,
  EncodedVideoPacketSource,
  MpegTsOutputFormat,
  Output,
} from "mediabunny";
import type { Node } from "@/nodes/types";
import { attributesOf } from "../attributes";
import { Answer, type HomeRequest, Refusal } from "../router";
import type { SessionRoutes } from "../session";
import type { Cameras } from "./cameras";
import { type CameraEvents, CAMERA_EVENTS_HOST as HOST, type NoticedEvent } from "./events";
import { joinUnits, PictureEncoder, PROFILE } from "./picture/encoder";
import { HEIGHT, WIDTH } from "./picture/picture";
import { drawScene } from "./picture/scene";

const SERVICE = "/camera/events/v1";
/** In seconds. */
const SEGMENT = 4;

/** What a recording can be had in: the finer one shows more pictures a second. */
const variants: Record<string, { bandwidth: number; rate: number; iv?: Buffer }> = {
  fine: { bandwidth: 1_600_000, rate: 5 },
  // It says itself where its encryption begins.
  coarse: { bandwidth: 600_000, rate: 2, iv: Buffer.from("000102030405060708090a0b0c0d0e0f", "hex") },
};
const variantOf = (name = "") => {
  const variant = variants[name];
  if (!variant) throw new Refusal(404, "NOT_FOUND");
  return variant;
};

/**
 * The key route and the segment route both derive the key from the event's id, so they agree
 * without storing it. MD5 gives the 16 bytes that AES-128 needs.
 */
const keyOf = ({ id }: NoticedEvent) => createHash("md5").update(`recording ${id}`).digest();

/** Without a vector of its own, a segment is encrypted by its number. */
function vectorOf(index: number): Buffer {
  // The number goes big-endian into the last four bytes: segment 5 gets fifteen zero bytes and a
  // 5. A player does the same, counting from the playlist's media sequence of 0.
  const vector = Buffer.alloc(16);
  vector.writeUInt32BE(index, 12);
  return vector;
}

interface Scene {
  model: string;
  zone: string;
}

/** Draws some seconds of a recording and packs them as a transport stream. */
async function recordSegment(scene: Scene, { start, end }: NoticedEvent, index: number, rate: number) {
  const target = new BufferTarget();
  const output = new Output({ format: new MpegTsOutputFormat(), target });
  const source = new EncodedVideoPacketSource("avc");
  output.addVideoTrack(source, { frameRate: rate });
  await output.start();
  // A new encoder for each segment makes its first frame a key frame, so a player can begin with
  // any segment.
  const encoder = new PictureEncoder();
  const decoderConfig = { codec: `avc1.${PROFILE}`, codedWidth: WIDTH, codedHeight: HEIGHT };
  const first = index * SEGMENT;
  // For a recording of 10 seconds, segment 2 begins at 8 and is 2 long, which makes 10 pictures at
  // rate 5.
  const length = Math.min(SEGMENT, end - start - first);
  for (let picture = 0; picture < length * rate; picture += 1) {
    // Counted from the start of the recording, not of the segment, so that the segments join
    // without a jump.
    const time = first + picture / rate;
    const frame = encoder.encode(drawScene({ ...scene, time: (start + time) * 1000 }));
    const type = frame.isKey ? "key" : "delta";
    await source.add(new EncodedPacket(joinUnits(frame), type, time, 1 / rate), { decoderConfig });
  }
  // The target has its buffer only after this.
  await output.finalize();
  return Buffer.from(target.buffer ?? new ArrayBuffer(0));
}

/** The recordings of the events, as encrypted streams in two sizes. They are drawn when somebody asks for them. */
export function recordingRoutes(cameras: Cameras, events: CameraEvents, now: () => number): SessionRoutes {
  const find = (node: Node, { params }: HomeRequest) => events.find(node, params.eventId);
  const playlist = (lines: readonly string[]) =>
    new Answer(["#EXTM3U", "#EXT-X-VERSION:3", ...lines, ""].join("\n"), {
      "Content-Type": "application/vnd.apple.mpegurl",
    });
  /** How many segments there are, and how long each is. The last one of a finished recording may be shorter. */
  function listSegments({ start, end }: NoticedEvent): number[] {
    // For a recording from 100 to 110: at 107 the list is [4], and the 3 seconds left over wait;
    // at 110 it is [4, 4, 2]. So a segment that was once listed keeps its length.
    const recorded = Math.min(now() / 1000, end) - start;
    const whole = Array.from({ length: Math.floor(recorded / SEGMENT) }, () => SEGMENT);
    const rest = recorded - whole.length * SEGMENT;
    return now() / 1000 >= end && rest > 0 ? [...whole, rest] : whole;
  }
  return {
    [`GET ${SERVICE}/playlist/cameras/:serial/events/:eventId.m3u8`](account, request) {
      const { id } = find(cameras.find(account, request), request);
      const folder = `${HOST}/v1/recordings/${request.params.serial}/${id}`;
      return playlist(
        Object.entries(variants).flatMap(([name, { bandwidth }]) => [
          `#EXT-X-STREAM-INF:BANDWIDTH=${bandwidth},CODECS="avc1.${PROFILE}",RESOLUTION=${WIDTH}x${HEIGHT}`,
          `${folder}/${name}/index.m3u8`,
        ]),
      );
    },

    [`GET ${SERVICE}/recordings/:serial/:eventId/:variant/index.m3u8`](account, request) {
      const event = find(cameras.find(account, request), request);
      const { serial, variant = "" } = request.params;
      const { iv } = variantOf(variant);
      const folder = `${HOST}/v1/recordings/${serial}/${event.id}`;
      // Without the end mark a player keeps asking for a longer list.
      const isOver = now() / 1000 >= event.end;
      return playlist([
        `#EXT-X-TARGETDURATION:${SEGMENT}`,
        "#EXT-X-MEDIA-SEQUENCE:0",
        "#EXT-X-PLAYLIST-TYPE:EVENT",
        `#EXT-X-KEY:METHOD=AES-128,URI="${folder}/key"${iv ? `,IV=0x${iv.toString("hex")}` : ""}`,
        ...listSegments(event).flatMap((length, index) => [`#EXTINF:${length.toFixed(3)},`, `${index}.ts`]),
        ...(isOver ? ["#EXT-X-ENDLIST"] : []),
      ]);
    },

    [`GET ${SERVICE}/recordings/:serial/:eventId/key`]: (account, request) =>
      new Answer(keyOf(find(cameras.find(account, request), request)), {
        "Content-Type": "application/octet-stream",
      }),

    async [`GET ${SERVICE}/recordings/:serial/:eventId/:variant/:index.ts`](account, request) {
      const node = cameras.find(account, request);
      const event = find(node, request);
      const { rate, iv } = variantOf(request.params.variant);
      const index = Number(request.params.index);
      // Written so that NaN, from an index that is no number, is refused as well.
      if (!(index < listSegments(event).length)) throw new Refusal(404, "NOT_FOUND");
      const model = String(attributesOf(node)["physical_device_v1.model"]);
      const zone = String(cameras.recordOf(node).settings.timeZone);
      const segment = await recordSegment({ model, zone }, event, index, rate);
      const cipher = createCipheriv("aes-128-cbc", keyOf(event), iv ?? vectorOf(index));
      // The call of final adds the padding that HLS expects in each segment.
      return new Answer(Buffer.concat([cipher.update(segment), cipher.final()]), {
        "Content-Type": "video/mp2t",
      });
    },
  };
}
