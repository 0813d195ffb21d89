// The types of `@typescript/lib-dom` are of the month in which the oldest Safari of `browserslist` came, so that the check
// refuses what it lacks. This is what the app uses where a browser has it.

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
