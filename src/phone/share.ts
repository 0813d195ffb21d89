import { showDialog } from "./dialogs";

/** What the sheet says, in the user's language. */
interface ShareTexts {
  title: string;
  share: string;
  copy: string;
  close: string;
}

/** How the user has taken the text along; nothing when they have only closed the sheet. */
export type Sharing = "shared" | "copied" | undefined;

/**
 * Shows a text with the ways to take it along, and answers once the sheet is closed. A browser shares only right after a
 * press, and many have no sharing at all.
 */
export async function shareText(text: string, texts: ShareTexts): Promise<Sharing> {
  const ways = [
    ...("share" in navigator
      ? [{ label: texts.share, send: () => navigator.share({ text }), sharing: "shared" as const }]
      : []),
    { label: texts.copy, send: () => navigator.clipboard.writeText(text), sharing: "copied" as const },
  ];
  while (true) {
    const buttons = [texts.close, ...ways.map(({ label }) => label)];
    const way = ways[(await showDialog({ title: texts.title, message: text, buttons })) - 1];
    if (!way) return undefined;
    try {
      await way.send();
      return way.sharing;
    } catch {
      // The user has thought better of it, or the browser refuses. The text can still be taken another way.
    }
  }
}
