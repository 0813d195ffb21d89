import { showDialog } from "./dialogs";
import { phonePage } from "./line";
import { inPhoneLanguage } from "./profile";

const texts = {
  en: { message: "This continues on your phone’s own page.", buttons: ["Cancel", "Open the page"] },
  it: { message: "Continua nella pagina del tuo telefono.", buttons: ["Annulla", "Apri la pagina"] },
};
const OPEN = 1;

/**
 * What the phone lays over the app, to record a phrase for one, stands on the page of the simulated phone. The app is
 * covered until that has its answer.
 */
export async function withPhoneSheet<Answer>(
  answer: Promise<Answer>,
  cancel: () => Promise<unknown>,
): Promise<Answer> {
  const over = new AbortController();
  const cover = async () => {
    while (!over.signal.aborted) {
      const pressed = await showDialog({ ...inPhoneLanguage(texts), signal: over.signal });
      if (pressed === OPEN) window.open(phonePage(), "phone");
      else if (pressed >= 0) await cancel().catch(() => undefined);
    }
  };
  void cover();
  try {
    return await answer;
  } finally {
    over.abort();
  }
}
