import { dialogsAside } from "./dialogs";
import { phoneProfile } from "./profile";

const TEXTS = {
  en: {
    title: "Live chat",
    welcome: "You're connected. How can we help?",
    you: "You",
    agent: "Agent",
    message: "Message",
    send: "Send",
    notSent: "Not sent. Try again.",
    minimise: "Minimise chat",
    restore: "Open chat",
    end: "End chat",
    ended: "The agent has ended the chat.",
    close: "Close chat",
  },
  it: {
    title: "Chat dal vivo",
    welcome: "Sei in contatto con noi. Come possiamo aiutarti?",
    you: "Tu",
    agent: "Operatore",
    message: "Messaggio",
    send: "Invia",
    notSent: "Non inviato. Riprova.",
    minimise: "Riduci la chat",
    restore: "Apri la chat",
    end: "Termina la chat",
    ended: "L'operatore ha chiuso la chat.",
    close: "Chiudi la chat",
  },
};

function textsOfPhone() {
  const languages = phoneProfile.get().locales.map((locale) => locale.slice(0, 2).toLowerCase());
  return languages.find((language) => language in TEXTS) === "it" ? TEXTS.it : TEXTS.en;
}

const STYLE = `
.live-chat { position: fixed; z-index: 9; right: 8px; bottom: 8px; font: calc(16px + var(--text-size-offset, 0px))/1.4 bariol-regular, system-ui, sans-serif; color: #33495b; }
.live-chat section { display: flex; flex-direction: column; width: min(360px, calc(100vw - 16px)); height: min(420px, 60vh); border-radius: 16px; overflow: hidden; background: #fff; box-shadow: 0 4px 24px #141c2466; }
.live-chat header { display: flex; align-items: center; background: #1f2f3d; color: #fff; }
.live-chat h2 { flex: 1; margin: 0; padding: 0 16px; font: 600 calc(18px + var(--text-size-offset, 0px))/1.4 bariol-medium, system-ui, sans-serif; }
.live-chat button { min-width: 48px; min-height: 48px; border: 0; padding: 8px 12px; font: inherit; font-family: bariol-medium, system-ui, sans-serif; font-weight: 600; color: inherit; background: none; cursor: pointer; }
.live-chat ol { flex: 1; overflow-y: auto; display: flex; flex-direction: column; gap: 8px; margin: 0; padding: 12px; list-style: none; }
.live-chat li { max-width: 85%; padding: 8px 12px; border-radius: 12px; background: #f4f6f8; white-space: pre-wrap; overflow-wrap: anywhere; }
.live-chat li.own { align-self: flex-end; color: #fff; background: #33495b; }
.live-chat li strong { position: absolute; clip-path: inset(50%); }
.live-chat form { display: flex; border-top: 1px solid #d5dce2; }
.live-chat input { flex: 1; min-width: 0; border: 0; padding: 12px 16px; font: inherit; color: inherit; background: #fff; }
.live-chat > button { border-radius: 24px; color: #fff; background: #1f2f3d; box-shadow: 0 4px 24px #141c2466; }
.live-chat [hidden] { display: none; }
`;

function element<K extends keyof HTMLElementTagNameMap>(
  name: K,
  fields: Partial<HTMLElementTagNameMap[K]> = {},
  ...children: (Node | string)[]
): HTMLElementTagNameMap[K] {
  const result = Object.assign(document.createElement(name), fields);
  result.append(...children);
  return result;
}

interface ChatEvents {
  /** Resolves to whether the text has gone out. */
  onSend: (text: string) => Promise<boolean>;
  onEnd: () => void;
}

export interface ChatWindow {
  /** Adds what the agent says. */
  show: (text: string) => void;
  tellEnd: () => void;
  restore: () => void;
  remove: () => void;
}

/** A window over the app. It can be made small, so that the app can be used meanwhile. */
export function openChatWindow({ onSend, onEnd }: ChatEvents): ChatWindow {
  const texts = textsOfPhone();
  const talk = element("ol", { ariaLive: "polite" });
  const input = element("input", {
    ariaLabel: texts.message,
    placeholder: texts.message,
    autocomplete: "off",
  });
  const form = element("form", {}, input, element("button", { type: "submit" }, texts.send));
  const heading = element("h2", { tabIndex: -1 }, texts.title);
  const minimise = element("button", { type: "button", ariaLabel: texts.minimise }, "–");
  const end = element("button", { type: "button", ariaLabel: texts.end }, "×");
  const panel = element("section", { ariaLabel: texts.title }, element("header", {}, heading, minimise, end));
  panel.append(talk, form);
  const bubble = element("button", { type: "button", hidden: true });
  const frame = element("aside", { className: "live-chat" }, element("style", {}, STYLE), panel, bubble);
  document.body.append(frame);
  const followDialogs = () => {
    frame.hidden = dialogsAside.get() !== undefined;
  };
  followDialogs();
  const unfollow = dialogsAside.subscribe(followDialogs);

  let unread = 0;
  const label = () => {
    bubble.textContent = unread > 0 ? `${texts.restore} (${unread})` : texts.restore;
  };
  const setSmall = (isSmall: boolean) => {
    panel.hidden = isSmall;
    bubble.hidden = !isSmall;
    unread = 0;
    label();
    (isSmall ? bubble : heading).focus();
  };
  const say = (name: string, text: string, isOwn = false) => {
    const entry = element("li", { className: isOwn ? "own" : "" }, element("strong", {}, `${name}: `), text);
    talk.append(entry);
    talk.scrollTop = talk.scrollHeight;
    if (panel.hidden) unread += 1;
    label();
    return entry;
  };

  minimise.onclick = () => setSmall(true);
  bubble.onclick = () => setSmall(false);
  end.onclick = onEnd;
  form.onsubmit = async (event) => {
    event.preventDefault();
    const text = input.value.trim();
    if (!text) return;
    input.value = "";
    const entry = say(texts.you, text, true);
    if (await onSend(text)) return;
    entry.remove();
    input.value ||= text;
    say(texts.title, texts.notSent);
  };
  say(texts.agent, texts.welcome);
  setSmall(false);
  return {
    show: (text) => void say(texts.agent, text),
    tellEnd() {
      say(texts.title, texts.ended);
      form.hidden = true;
      end.ariaLabel = texts.close;
    },
    restore: () => setSmall(false),
    remove() {
      unfollow();
      frame.remove();
    },
  };
}
