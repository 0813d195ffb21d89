import { randomUUID } from "node:crypto";
import type { Account } from "./first-state";
import type { Notifications } from "./outside/notifications";
import type { PhoneLines } from "./phone-lines";
import { Refusal } from "./router";
import type { SessionRoutes } from "./session";

interface Registration {
  id: string;
  accountId: string;
  token: string;
}

/** The way of notifications: from the platform through the phone's maker to the phone. */
export class PushService {
  private registrations: Registration[] = [];

  constructor(
    private readonly phones: PhoneLines,
    private readonly notifications: Notifications,
  ) {}

  /** Sends to every phone that an account has registered. A token begins with the phone's id. */
  send(content: object): void {
    if (this.registrations.length === 0) {
      throw new Refusal(409, "NO_PHONE", "No phone has registered for notifications");
    }
    this.tell(this.registrations, content);
  }

  /** Sends to the phones of some accounts, if they have any. */
  sendTo(accounts: readonly Account[], content: object): void {
    this.tell(
      this.registrations.filter(({ accountId }) => accounts.some(({ id }) => id === accountId)),
      content,
    );
  }

  private tell(registrations: readonly Registration[], content: object): void {
    const tokens = new Set(registrations.map(({ token }) => token));
    for (const token of tokens) {
      if (this.notifications.isEnded(token)) continue;
      const phoneId = token.split(".")[0] ?? "";
      // The phone itself shows what comes while the app is closed.
      if (!this.phones.isOpen(phoneId) && this.phones.pages.isOpen(phoneId))
        this.notifications.show(phoneId, { ...content });
      else this.phones.deliver("push", { token, content }, phoneId);
    }
  }

  reset(): void {
    this.registrations = [];
  }

  readonly session: SessionRoutes = {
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
}
