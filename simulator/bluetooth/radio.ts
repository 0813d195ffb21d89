/*
 * Stands between phones and simulated devices: phones ask to search, connect and write, and hear
 * of found devices, values and lost links. A request passes through take to its handler; written
 * bytes go to the device's session, and what that session sends returns to the phone that holds
 * the link. Three maps keep the state: links by device, searches by phone, and attempts by both
 * together. A device with a link isn't advertised, so that a second phone can neither newly find
 * nor reach it. Switching Bluetooth off empties all three maps.
 */
import { Refusal } from "../router";
import type { SimulatedHome } from "../simulated-home";
import { wait } from "./wait";

/** What a device does with the link to a phone. */
export interface Session {
  /** Takes what the phone writes. */
  receive(bytes: Buffer): void;
  close(): void;
}

/** What a device can do to the link. */
export interface PhoneEnd {
  /** Notifies the phone. */
  send(bytes: Uint8Array): void;
  drop(): void;
}

/** A device that phones can connect to. */
export interface RadioDevice {
  id: string;
  name: string;
  services: { readUUID: string; writeUUID: string };
  /** Whether it can be found. */
  isReady(): boolean;
  open(phone: PhoneEnd): Session;
}

interface Request {
  request?: string;
  count?: number;
  id?: string;
  uuid?: string;
  value?: string;
}

interface Link {
  phoneId: string;
  session: Session;
}

/** How often a phone hears who is near. */
const HEARING_TIME = 400;
const SERVICE = "bluetooth";

/** The Bluetooth between all phones and the devices around them. */
export class Radio {
  /** By the device, which has one at a time. */
  private readonly links = new Map<string, Link>();
  /** By the phone. */
  private readonly searches = new Map<string, { count?: number; timer: NodeJS.Timeout }>();
  /** The connections that phones wait for, each with what ends the wait. */
  private readonly attempts = new Map<string, () => void>();

  constructor(
    private readonly home: SimulatedHome,
    private readonly devices: () => readonly RadioDevice[],
  ) {
    home.phones.answer(SERVICE, (content, phoneId) => this.take((content ?? {}) as Request, phoneId));
    home.phones.onLeave((phoneId) => this.leave(phoneId));
    home.phones.onAdapterChange(({ isOn }) => {
      if (!isOn) this.reset("Bluetooth switched off");
    });
  }

  /**
   * Linked phones are told that they lost their device, searches end without a word, and a connect
   * that still waits is refused as UNREACHABLE.
   */
  reset(reason?: string): void {
    for (const id of [...this.links.keys()]) this.drop(id, reason);
    for (const { timer } of this.searches.values()) clearInterval(timer);
    this.searches.clear();
    for (const attempt of [...this.attempts.keys()]) this.giveUp(attempt);
  }

  private async take(asked: Request, phoneId: string): Promise<unknown> {
    const { request, count, id = "", uuid, value = "" } = asked;
    if (!this.home.phones.adapter.isOn) throw new Refusal(409, "SWITCHED_OFF");
    if (request === "search") this.search(phoneId, count);
    else if (request === "stopSearch") this.stopSearch(phoneId, count);
    else if (request === "connect") await this.connect(id, phoneId);
    else if (request === "disconnect") this.disconnect(id, phoneId);
    else if (request === "write") this.write(id, phoneId, uuid, value);
    else throw new Refusal(400, "INVALID", `Bluetooth knows no ${request}`);
    // For connect this comes only once the link exists; the other requests are answered without a
    // wait.
    return {};
  }

  private search(phoneId: string, count?: number): void {
    // A phone has one search at a time. Without this, the timer of the one before would run on
    // with nothing left to stop it.
    clearInterval(this.searches.get(phoneId)?.timer);
    const heard = new Map<string, { id: string; name: string }>();
    const listen = () => {
      const known = heard.size;
      for (const { id, name } of this.devices().filter((device) => this.isAdvertising(device))) {
        heard.set(id, { id, name });
      }
      // The list only grows, and is sent whole when somebody new is heard: first one device, then,
      // when a second appears, both. A device that falls silent stays in it until the next search.
      if (heard.size === known) return;
      this.home.phones.deliver(SERVICE, { event: "found", found: [...heard.values()] }, phoneId);
    };
    // The first news comes after one HEARING_TIME. With unref, a forgotten search doesn't keep the
    // process running.
    this.searches.set(phoneId, { count, timer: setInterval(listen, HEARING_TIME).unref() });
  }

  /** The end of an earlier search may arrive after the beginning of the next. */
  private stopSearch(phoneId: string, count?: number): void {
    const search = this.searches.get(phoneId);
    // If search 2 has begun when the stop for search 1 arrives, the counts differ and search 2
    // goes on.
    if (!search || search.count !== count) return;
    clearInterval(search.timer);
    this.searches.delete(phoneId);
  }

  private isAdvertising(device: RadioDevice): boolean {
    return device.isReady() && !this.links.has(device.id);
  }

  private async connect(id: string, phoneId: string): Promise<void> {
    this.home.record({ on: "bluetooth", name: "connect" });
    const attempt = `${phoneId} ${id}`;
    // Must be registered before the wait, so that giveUp can find and end it. A silent fault has
    // no other end.
    const givenUp = new Promise<void>((resolve) => this.attempts.set(attempt, resolve));
    const fault = this.home.takeFault("bluetooth", "connect");
    await (fault?.silent ? givenUp : Promise.race([givenUp, wait(fault?.delayMs ?? HEARING_TIME)]));
    // False when giveUp has removed the attempt already, which means that the phone no longer
    // wants the link.
    const isWanted = this.attempts.delete(attempt);
    const device = this.devices().find((other) => other.id === id);
    // Looked at after the wait, for another phone may have taken the device meanwhile.
    if (!isWanted || fault?.refuse || fault?.drop || !device || !this.isAdvertising(device)) {
      throw new Refusal(409, "UNREACHABLE");
    }
    const send = (bytes: Uint8Array) => {
      const value = Buffer.from(bytes).toString("base64");
      const content = { event: "value", id, uuid: device.services.readUUID, value };
      // A session whose link has ended may still have answers on their way; they must not reach
      // whoever is linked now. As session is set only once open returns, a device must not send
      // while it is being opened.
      if (this.links.get(id)?.session === session) this.home.phones.deliver(SERVICE, content, phoneId);
    };
    const session: Session = device.open({ send, drop: () => this.drop(id) });
    this.links.set(id, { phoneId, session });
  }

  private giveUp(attempt: string): void {
    // The waiting connect goes on only after this method has finished, and so finds its attempt
    // gone.
    this.attempts.get(attempt)?.();
    this.attempts.delete(attempt);
  }

  /**
   * Serves a phone that still waits as well as one that is linked. It sends no lost event, since
   * the phone asked for this itself, and leaves another phone's link alone.
   */
  private disconnect(id: string, phoneId: string): void {
    this.giveUp(`${phoneId} ${id}`);
    const link = this.links.get(id);
    if (link?.phoneId !== phoneId) return;
    this.links.delete(id);
    link.session.close();
  }

  private write(id: string, phoneId: string, uuid: string | undefined, value: string): void {
    const link = this.links.get(id);
    const device = this.devices().find((other) => other.id === id);
    if (link?.phoneId !== phoneId || device?.services.writeUUID !== uuid) {
      throw new Refusal(409, "NOT_CONNECTED");
    }
    link.session.receive(Buffer.from(value, "base64"));
  }

  /** The phone has to find the device again. */
  private drop(id: string, reason?: string): void {
    const link = this.links.get(id);
    if (!link) return;
    // Removed before the session closes, so that a further drop finds no link and the phone hears
    // of the loss once.
    this.links.delete(id);
    link.session.close();
    this.home.phones.deliver(SERVICE, { event: "lost", id, reason }, link.phoneId);
  }

  /** The app was closed, or loads anew. */
  private leave(phoneId: string): void {
    // Passing the search's own count makes stopSearch accept it, whichever search is running.
    this.stopSearch(phoneId, this.searches.get(phoneId)?.count);
    for (const [id, link] of [...this.links]) if (link.phoneId === phoneId) this.disconnect(id, phoneId);
  }
}
