import { v4 as createId } from "uuid";
import { openPageEarly, parseAddress } from "./open-link";
import { openChannel } from "./other-windows";

// Signing in with the maker of a device, on the maker's own page. That leads back to `signed-in.html`, a small page beside
// the app, which hands over what stands in its address.

/** `public/signed-in.js` knows it, too. */
const CHANNEL = "corvel-sign-in";

export interface SignInAnswer {
  /** Nothing when the user or the maker has refused. */
  code?: string;
}

/**
 * Takes the answers to the sign-ins that it has opened. Anybody can make a page that leads back to the app with a code of
 * their own, so an answer counts once, and only with the mark that went out with the sign-in.
 */
export function createSignIns(onAnswer: (answer: SignInAnswer) => void) {
  const awaited = new Set<string>();
  const channel = openChannel(CHANNEL);
  const take = ({ data }: MessageEvent<unknown>) => {
    const answer = new URLSearchParams(String(data));
    if (!awaited.delete(answer.get("state") ?? "")) return;
    awaited.clear();
    onAnswer({ code: answer.get("code") || undefined });
  };
  channel?.addEventListener("message", take);
  return {
    /** Opens the maker's page. Browsers allow that only in the user's press itself. */
    open(address: string): void {
      const page = parseAddress(address);
      if (!page) return;
      const mark = page.searchParams.get("state") || createId();
      if (!page.searchParams.get("state")) page.searchParams.set("state", mark);
      awaited.add(mark);
      openPageEarly().show(page.href);
    },
    /** No sign-in is awaited any more. */
    end(): void {
      awaited.clear();
      channel?.close();
    },
  };
}
