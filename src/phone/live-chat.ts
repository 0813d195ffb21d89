import { askLine, followLine, hasLine } from "./line";
import { type ChatWindow, openChatWindow } from "./live-chat-window";
import { openLiveChat } from "./open-live-chat";

/** What the agent gets to read before the first word. */
export interface PreChatForm {
  subject: string;
  origin: string;
  currencyISOCode: string;
  status: "Open";
  contactType: "Customer";
  locale: string;
  product: string;
  equipment: string;
  version: string;
  canTSBeDone: "Yes" | "No";
  pointOfUserJourney: string;
  additionalInformation: string;
  botMessage: string;
}

export interface ChatContact {
  email: string;
  name: string;
  countryCode?: string;
}

/** What the agents' side says in a chat that stands. */
type News = { chatId: string } & ({ text: string } | { isEnded: true });

let form: PreChatForm | undefined;
let contact: ChatContact | undefined;
let deployment: object | undefined;

interface OpenChat {
  id: string;
  frame: ChatWindow;
  unfollow: () => void;
}
let open: OpenChat | undefined;

const tell = (content: object) => askLine("chat", content).catch(() => undefined);

function close(): void {
  open?.unfollow();
  open?.frame.remove();
  open = undefined;
}

const tellEnd = (chatId: string) => void tell({ type: "end", chatId });

function end(): void {
  form = undefined;
  if (open) tellEnd(open.id);
  close();
}

function show(id: string): void {
  const frame = openChatWindow({
    onSend: async (text) => (await tell({ type: "say", chatId: id, text })) !== undefined,
    onEnd: end,
  });
  const unfollow = followLine("chat", (news: News) => {
    if (news.chatId !== id) return;
    if ("text" in news) frame.show(news.text);
    else frame.tellEnd();
  });
  open = { id, frame, unfollow };
}

/**
 * The live chat of the support desk, in windows of its own over the app. No browser has it: the simulated home plays the
 * desk, and a build for a real service finds nobody there.
 */
export const RNSalesforceChat = {
  configLaunch(nextForm: PreChatForm, nextContact: ChatContact): void {
    form = nextForm;
    contact = nextContact;
  },

  configChat(
    orgId: string,
    deploymentId: string,
    buttonId: string,
    liveAgentPod: string,
    firstName: string,
  ): void {
    deployment = { orgId, deploymentId, buttonId, liveAgentPod, firstName };
  },

  /** Opens the chat, or calls back when nobody can take it. One that is under way goes on, with the new form. */
  launch(onUnavailable: () => void): void {
    const request = { type: "launch", chatId: open?.id, form, contact, deployment };
    void (hasLine() ? tell(request) : Promise.resolve()).then((answer) => {
      const { chatId } = (answer ?? {}) as { chatId?: string };
      if (!chatId) onUnavailable();
      // Whoever has asked for it has signed out meanwhile.
      else if (!form) tellEnd(chatId);
      else if (open?.id === chatId) open.frame.restore();
      else {
        close();
        show(chatId);
      }
    });
  },
};

openLiveChat.end = end;
window.addEventListener("pagehide", end);
