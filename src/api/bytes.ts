const CHUNK = 0x8000;

/** One character for each byte. */
export function Uint8ToString(bytes: Uint8Array): string {
  let text = "";
  // A browser takes only so many characters at once.
  for (let start = 0; start < bytes.length; start += CHUNK) {
    text += String.fromCharCode(...bytes.subarray(start, start + CHUNK));
  }
  return text;
}

export const toBase64 = (bytes: Uint8Array) => btoa(Uint8ToString(bytes));
export const fromBase64 = (text: string) => Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0));
