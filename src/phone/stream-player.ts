import type { ErrorData } from "hls.js";
import { loadCode } from "./installed-app";

/** How a file of a stream is asked for: where it really lies, and what goes with the request. */
export interface FileRequest {
  address: string;
  headers: Readonly<Record<string, string>>;
}

interface StreamOptions {
  /** Asked before each file, so that a long recording outlives the token with which it began. */
  prepare: (address: string) => Promise<FileRequest>;
  /** The player can't go on by itself. */
  onError: (error: Error) => void;
}

/**
 * Plays a stream of segments in a video element, from its start, also while it still grows. Returns a function that ends
 * it. The library loads with the first stream.
 */
export function playStream(video: HTMLVideoElement, address: string, options: StreamOptions): () => void {
  let isWanted = true;
  let end = () => {};
  async function begin() {
    const { default: Hls } = await loadCode(() => import("hls.js/light"));
    if (!isWanted) return;
    // The library would wait for ever. iPhones can play streams since iOS 17.1.
    if (!Hls.isSupported()) throw new Error("This browser can't play streams");
    const player = new Hls({
      // The page's policy lets no code run that comes from elsewhere than a file of its own.
      enableWorker: false,
      startPosition: 0,
      async xhrSetup(request, file) {
        const { address: place, headers } = await options.prepare(file);
        request.open("GET", place, true);
        for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
      },
    });
    end = () => player.destroy();
    let hasRecovered = false;
    player.on(Hls.Events.ERROR, (_: unknown, { fatal, type, error }: ErrorData) => {
      if (!fatal) return;
      // A decoder that has stumbled over one picture often goes on with the next.
      if (type === Hls.ErrorTypes.MEDIA_ERROR && !hasRecovered) {
        hasRecovered = true;
        player.recoverMediaError();
        return;
      }
      options.onError(error);
    });
    player.loadSource(address);
    player.attachMedia(video);
  }
  begin().catch((error: Error) => isWanted && options.onError(error));
  return () => {
    isWanted = false;
    end();
  };
}
