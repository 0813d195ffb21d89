/** What the phone's back camera sees, until it is closed. */
export interface BackCamera {
  stream: MediaStream;
  close(): void;
}

/** Fails on a phone without a camera, or where the user has refused it. */
export async function openBackCamera(): Promise<BackCamera> {
  const stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: "environment" } });
  return {
    stream,
    close() {
      for (const track of stream.getTracks()) track.stop();
    },
  };
}
