// What only newer browsers have, so that the type check wants a look at it first.

interface Navigator {
  setAppBadge?(count?: number): Promise<void>;
  clearAppBadge?(): Promise<void>;
}

interface CheckVisibilityOptions {
  visibilityProperty?: boolean;
}

// This is no news, but has another type by now.
interface TextEncoder {
  encode(text?: string): Uint8Array<ArrayBuffer>;
}
