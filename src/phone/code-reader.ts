import { decodeQR } from "qr/decode.js";

/** More detail makes the search slower, and no code is that small on a picture. */
const LONGEST_SIDE = 720;

/** Finds the text of a QR code on what a video shows at the moment. */
export function createCodeReader(video: HTMLVideoElement): () => string | undefined {
  const canvas = document.createElement("canvas");
  const context = canvas.getContext("2d", { willReadFrequently: true });
  return () => {
    const { videoWidth, videoHeight } = video;
    if (!context || videoWidth === 0) return undefined;
    const scale = Math.min(1, LONGEST_SIDE / Math.max(videoWidth, videoHeight));
    const width = Math.round(videoWidth * scale);
    const height = Math.round(videoHeight * scale);
    Object.assign(canvas, { width, height });
    context.drawImage(video, 0, 0, width, height);
    try {
      return decodeQR(context.getImageData(0, 0, width, height));
    } catch {
      // There is none.
      return undefined;
    }
  };
}
