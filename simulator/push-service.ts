import { randomUUID } from "node:crypto";
import { PassThrough } from "node:stream";
import type { Account } from "./first-state";
import { Answer, Refusal, type Routes } from "./router";
import type { SessionRoutes } from "./session";

interface Registration {
  id: string;
  accountId: string;
  token: string;
}

/** Links need no registration: every phone asks for them under this name. */
const LINKS = "links";

/** The way of notifications: from the platform through the phone's maker to the phone. */
export class PushService {
  private registrations: Registration[] = [];
  private readonly phones = new Map<string, PassThrough>();
  /** What came while a phone's app was closed. */
  private waiting: { token: string; content: object }[] = [];

  /** Sends to every phone that an account has registered. */
  send(content: object): void {
    const tokens = new Set(this.registrations.map(({ token }) => token));
    if (tokens.size === 0) throw new Refusal(409, "NO_PHONE", "No phone has registered for notifications");
    for (const token of tokens) this.deliver(token, content);
  }

  /** Has the phone open a link, as another app on it would. */
  openLink(url: string): void {
    this.deliver(LINKS, { url });
  }

  private deliver(token: string, content: object): void {
    const phone = this.phones.get(token);
    if (phone) write(phone, content);
    else this.waiting.push({ token, content });
  }

  reset(): void {
    this.registrations = [];
    this.waiting = [];
  }

  readonly sessionRoutes: SessionRoutes = {
    "POST /mordell/ostrel/deviceTokens/": (account: Account, { body }) => {
      const { deviceTokens = [] } = body as { deviceTokens?: { token: string }[] };
      const added = deviceTokens.map(({ token }) => ({ id: randomUUID(), accountId: account.id, token }));
      const isNew = ({ token }: Registration) => !added.some((other) => other.token === token);
      this.registrations = [...this.registrations.filter(isNew), ...added];
      return { deviceTokens: added.map(({ id }) => ({ id })) };
    },
    "DELETE /mordell/ostrel/deviceTokens/:id": (account, { params }) => {
      const isMeant = ({ id, accountId }: Registration) => id === params.id && accountId === account.id;
      this.registrations = this.registrations.filter((registration) => !isMeant(registration));
    },
  };

  readonly routes: Routes = {
    "GET /push/:token": ({ params: { token = "" } }) => {
      const phone = new PassThrough();
      this.phones.set(token, phone);
      phone.on("close", () => {
        if (this.phones.get(token) === phone) this.phones.delete(token);
      });
      const missed = this.waiting.filter((message) => message.token === token);
      this.waiting = this.waiting.filter((message) => message.token !== token);
      phone.write(": connected\n\n");
      for (const { content } of missed) write(phone, content);
      return new Answer(phone, { "Content-Type": "text/event-stream", "Cache-Control": "no-cache" });
    },
  };
}

const write = (phone: PassThrough, content: object) => phone.write(`data: ${JSON.stringify(content)}\n\n`);
