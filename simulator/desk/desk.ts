/*
 * Keeps the chats between phones and support agents, and the cases that callers leave, all in
 * memory. A phone's words come in through its line and reach `hear`, the agent's through the
 * control routes, and both end up in the same list of messages. What the agent says or ends is
 * also delivered to the phone, which doesn't ask for it. The number of agents limits how many
 * chats can be open at once.
 */
import { randomUUID } from "node:crypto";
import type { PhoneLines } from "../phone-lines";
import { Answer, Refusal, type Routes } from "../router";
import type { SessionRoutes } from "../session";
import { deskPage } from "./page";

interface Chat {
  id: string;
  /**
   * The line on which the chat was launched. The agent's answers go there, and the chat is lost
   * when that line closes.
   */
  phoneId: string;
  /** What the app has told of the user and the device. */
  form: unknown;
  contact: unknown;
  deployment: unknown;
  messages: { isOfAgent: boolean; text: string }[];
  /**
   * An ended chat stays in the list with its messages, but takes no more of them and frees its
   * agent.
   */
  isOpen: boolean;
}

/** What the phone's chat says. */
interface Request {
  type?: "launch" | "say" | "end";
  chatId?: string;
  text?: string;
  form?: unknown;
  contact?: unknown;
  deployment?: unknown;
}

/** The support desk: a person plays it at the page `/desk`, and tests over the same requests. */
export class Desk {
  private agents = 1;
  private chats: Chat[] = [];
  /** What callers have left to be read by whoever answers the phone. */
  private cases: object[] = [];

  constructor(private readonly phones: PhoneLines) {
    // From here on what phones send to the `chat` service comes to `hear`, and what that returns
    // is the answer.
    phones.answer("chat", (content, phoneId) => this.hear(content as Request, phoneId));
  }

  reset(): void {
    // Chats of dead phones are closed first, so that `end` sends its news only to lines that are
    // still open.
    this.dropLostChats();
    for (const chat of this.chats) this.end(chat);
    this.agents = 1;
    this.chats = [];
    this.cases = [];
  }

  private hear({ type, chatId, text = "", ...about }: Request, phoneId: string): object {
    // An ended chat isn't found, so saying something in it gives 404, and a launch with its id
    // starts a new chat.
    const chat = this.chats.find(({ id, isOpen }) => id === chatId && isOpen);
    if (type === "launch") return this.launch(about, phoneId, chat);
    if (!chat) throw new Refusal(404, "NOT_FOUND", "There is no such chat");
    // The phone ends the chat itself, so unlike in `end` no news goes back to it.
    if (type === "end") chat.isOpen = false;
    else chat.messages.push({ isOfAgent: false, text });
    return {};
  }

  /** A phone whose app was killed can't say that its chat is over. */
  private dropLostChats(): void {
    // The assignment happens only for open chats, so one that has ended stays so even if its phone
    // connects again.
    for (const chat of this.chats) chat.isOpen &&= this.phones.isOpen(chat.phoneId);
  }

  /** An agent talks with one customer at a time. */
  private launch({ form, contact, deployment }: Request, phoneId: string, known?: Chat): object {
    // Launching an open chat again updates what is known of the customer and keeps the id and
    // messages. It needs no free agent, as the chat already has one.
    if (known) {
      Object.assign(known, { form, contact, deployment });
      return { chatId: known.id };
    }
    this.dropLostChats();
    // Lost chats must be dropped before this count, or a killed app would hold its agent. With one
    // agent and one open chat, 1 >= 1 gives an answer without a `chatId`, by which the phone knows
    // that nobody is free.
    if (this.chats.filter(({ isOpen }) => isOpen).length >= this.agents) return {};
    const id = randomUUID();
    this.chats.push({ id, phoneId, form, contact, deployment, messages: [], isOpen: true });
    return { chatId: id };
  }

  private tell({ id, phoneId }: Chat, news: object): void {
    this.phones.deliver("chat", { chatId: id, ...news }, phoneId);
  }

  private end(chat: Chat): void {
    // Checks before it tells, so a chat that is already over sends no second end.
    if (chat.isOpen) this.tell(chat, { isEnded: true });
    chat.isOpen = false;
  }

  private describe() {
    return { agents: this.agents, chats: this.chats, cases: this.cases };
  }

  readonly routes: Routes = {
    "GET /desk": () => new Answer(deskPage, { "Content-Type": "text/html; charset=utf-8" }),

    "GET /control/desk": () => this.describe(),

    "POST /control/desk": ({ body }) => {
      const { agents } = (body ?? {}) as { agents?: unknown };
      // Zero is allowed and closes the desk for new chats, while those that are open go on. A
      // number sent as text is refused.
      if (!Number.isInteger(agents) || Number(agents) < 0) {
        throw new Refusal(400, "INVALID", "`agents` says how many are free");
      }
      this.agents = Number(agents);
      return this.describe();
    },

    "POST /control/desk/:chatId": ({ params, body }) => {
      const chat = this.chats.find(({ id }) => id === params.chatId);
      if (!chat?.isOpen) throw new Refusal(404, "NOT_FOUND", "This chat isn't open");
      const { text, isEnded } = (body ?? {}) as { text?: unknown; isEnded?: boolean };
      // Ending takes precedence: a `text` sent along with `isEnded` isn't delivered.
      if (isEnded) this.end(chat);
      else if (typeof text === "string" && text) {
        chat.messages.push({ isOfAgent: true, text });
        this.tell(chat, { text });
      } else throw new Refusal(400, "INVALID", "An agent says a `text`, or ends the chat with `isEnded`");
      return this.describe();
    },
  };

  readonly session: SessionRoutes = {
    "POST /homes/support/cases": ({ id: userId }, { body }) => {
      const { subject, transcript, deviceType, deviceModel } = (body ?? {}) as Record<string, unknown>;
      if (typeof subject !== "string" || !subject) throw new Refusal(400, "MALFORMED_REQUEST");
      this.cases.push({ userId, subject, transcript, deviceType, deviceModel });
    },
  };
}
