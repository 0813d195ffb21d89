/*
 * Keeps a list of notifications for each phone, newest first. The app's requests reach it through
 * the phone lines and add to the list or clear it, while a person's tap on the phone's page takes
 * one out and hands its content back to the app. Tokens that the app has given up are held apart
 * from the lists, for others to ask about.
 */
import { randomUUID } from "node:crypto";
import type { PhoneLines } from "../phone-lines";
import { Refusal } from "../router";

type Content = Record<string, unknown>;

interface Asked {
  request: string;
  content?: Content;
  nodeType?: unknown;
  token?: string;
}

/** The notifications that phones show while nobody sees the app. A tap opens it. */
export class Notifications {
  private phones = new Map<string, { id: string; content: Content }[]>();
  /** The platform may go on sending to them. */
  private readonly endedTokens = new Set<unknown>();

  constructor(private readonly lines: PhoneLines) {
    lines.answer("shownNotifications", (asked, phoneId) => this.serve(asked as Asked, phoneId));
    lines.pages.addService("shownNotifications", {
      describe: (phoneId) =>
        this.listOf(phoneId).map(({ id, content: { title = "Corvel", message } }) => ({
          id,
          title,
          text: message,
        })),
      act: (wish, phoneId) => this.tap((wish as { tap?: unknown }).tap, phoneId),
    });
  }

  reset(): void {
    this.phones.clear();
  }

  isEnded = (token: string) => this.endedTokens.has(token);

  show(phoneId: string, content: Content): void {
    this.phones.set(phoneId, [{ id: randomUUID(), content }, ...this.listOf(phoneId)]);
  }

  private listOf = (phoneId: string) => this.phones.get(phoneId) ?? [];

  private tap(tapped: unknown, phoneId: string): void {
    const notification = this.listOf(phoneId).find(({ id }) => id === tapped);
    if (!notification) throw new Refusal(404, "NOT_FOUND", "There is no such notification");
    // Taken off the list before the app is called, so a second tap with the same id is refused.
    this.phones.set(
      phoneId,
      this.listOf(phoneId).filter((other) => other !== notification),
    );
    this.lines.callApp(phoneId, { task: "openNotification", data: notification.content, isShown: true });
  }

  private serve({ request, content = {}, nodeType, token }: Asked, phoneId: string): void {
    if (request === "show") this.show(phoneId, content);
    else if (request === "forget") this.endedTokens.add(token);
    else {
      // Tells what stays. Without a nodeType nothing does; with one, only notifications of that
      // type go, and those that name no type stay.
      const isLeft = ({ content: shown }: { content: Content }) =>
        nodeType !== undefined && shown.triggeringNodeType !== nodeType;
      this.phones.set(phoneId, this.listOf(phoneId).filter(isLeft));
    }
  }
}
