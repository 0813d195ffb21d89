import type { Account } from "../first-state";
import { Answer, Refusal, type Routes } from "../router";
import type { SessionRoutes } from "../session";
import { createToken, readToken } from "../tokens";
import { SOUND_SECONDS } from "./behaviour";

const ADDRESS_SECONDS = 300;

/** A sound that an audio hub has recorded. */
export interface Clip {
  homeId: string;
  isUploaded: boolean;
  flag(): void;
  /** Removes it with its event. */
  remove(): void;
}
type FindClip = (id: string) => Clip | undefined;

/** What the platform answers about the recordings of audio hubs. */
export function clipRoutes(findClip: FindClip): SessionRoutes {
  function find({ homes }: Account, id = "") {
    const clip = findClip(id);
    if (!clip?.isUploaded || !homes[clip.homeId]) throw new Refusal(404, "NOT_FOUND");
    return clip;
  }
  function findOwn(account: Account, id?: string) {
    const clip = find(account, id);
    if (account.homes[clip.homeId] === "GUEST") throw new Refusal(403, "NOT_AUTHORIZED");
    return clip;
  }
  return {
    "GET /mordell/ostrel/media/:id"(account, { params: { id = "" }, headers }) {
      find(account, id);
      const token = createToken("clip", { sub: id }, ADDRESS_SECONDS);
      return { media: [{ id, downloadUrl: `http://${headers.host}/clips?token=${token}` }] };
    },
    "PUT /mordell/ostrel/media/:id"(account, { params, body }) {
      const { media = [] } = (body ?? {}) as { media?: { flagged?: boolean }[] };
      if (media[0]?.flagged !== true) throw new Refusal(400, "INVALID");
      findOwn(account, params.id).flag();
    },
    "DELETE /mordell/ostrel/media/:id": (account, { params }) => findOwn(account, params.id).remove(),
  };
}

const RATE = 8000;
/** Two short tones in each second stand for whatever was heard. */
const levelAt = (time: number) =>
  time % 0.5 < 0.2 ? Math.sin(2 * Math.PI * 420 * time) * (1 - (time % 0.5) / 0.2) : 0;

/** A file with one channel of one byte a sample. */
function recordSound(): Buffer {
  const samples = Buffer.from(
    Array.from({ length: RATE * SOUND_SECONDS }, (_, place) => 128 + Math.round(100 * levelAt(place / RATE))),
  );
  const head = Buffer.alloc(44);
  head.write("RIFF", 0);
  head.writeUInt32LE(36 + samples.length, 4);
  head.write("WAVEfmt ", 8);
  head.writeUInt32LE(16, 16);
  head.writeUInt16LE(1, 20);
  head.writeUInt16LE(1, 22);
  head.writeUInt32LE(RATE, 24);
  head.writeUInt32LE(RATE, 28);
  head.writeUInt16LE(1, 32);
  head.writeUInt16LE(8, 34);
  head.write("data", 36);
  head.writeUInt32LE(samples.length, 40);
  return Buffer.concat([head, samples]);
}

/** The recordings themselves, for whoever has the address of one. */
export const clipFiles = (findClip: FindClip): Routes => ({
  "GET /clips"({ query }) {
    const clip = findClip(readToken("clip", query.get("token") ?? "")?.sub ?? "");
    if (!clip) throw new Refusal(403, "NOT_AUTHORIZED");
    return new Answer(recordSound(), { "Content-Type": "audio/wav" });
  },
});
