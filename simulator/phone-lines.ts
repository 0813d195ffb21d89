import { randomUUID } from "node:crypto";
import { PassThrough } from "node:stream";
import type { HomeClock } from "./home-clock";
import { PhonePages } from "./phone-page/pages";
import { Answer, Refusal, type Routes } from "./router";

export interface Message {
  service: string;
  content: unknown;
}

/** What a phone calls its connection. */
export const PHONE_CONNECTIONS = ["wifi", "cellular", "none", "unknown"];

/** What every phone's Bluetooth needs. */
const ADAPTER = { isOn: true, hasLocationServices: true };
type Adapter = typeof ADAPTER;

/** What the phone has its app do for something outside of it. */
export interface Call {
  /** The name under which the app has registered the task. */
  task: string;
  data?: unknown;
  /** The user is to see the app. */
  isShown?: boolean;
}

interface RunningCall {
  id: string;
  phoneId: string;
  isShown: boolean;
  message: Message;
  /** Has got the call, but not begun with it yet. */
  window?: AppWindow;
}

/** A phone doesn't let a closed app work for longer. */
const LONGEST_CALL = 60_000;

interface AppWindow {
  line: PassThrough;
  /** The phone runs the closed app without a screen. */
  isHidden: boolean;
}

const write = ({ line }: Pick<AppWindow, "line">, message: Message) =>
  line.write(`data: ${JSON.stringify(message)}\n\n`);

/** What happens to a phone itself, each on one line of its own. The phone's own requests go beside it. */
export class PhoneLines {
  /** The newest window of a phone is the last. */
  private lines = new Map<string, AppWindow[]>();
  /** What came for a phone whose app was closed. */
  private waiting: { phoneId?: string; message: Message; call?: RunningCall }[] = [];
  private calls: RunningCall[] = [];
  /** Where people see the outside of their phones. */
  readonly pages = new PhonePages((phoneId) => this.calls.some((call) => call.phoneId === phoneId));
  /** What every phone is told when it comes. */
  private states = new Map<string, unknown>();
  private answers = new Map<string, (content: unknown, phoneId: string) => unknown>();

  private readonly leaveListeners: ((phoneId: string) => void)[] = [];
  /** Puts phones into a network, as a person does in their settings. */
  joinNetwork?: (ssid: string, password?: string) => void;
  /** Takes phones to another place. */
  movePhones?: (position: unknown) => void;
  private readonly adapterListeners: ((adapter: Adapter) => void)[] = [];
  adapter = ADAPTER;

  constructor(private readonly clock: HomeClock) {
    this.answer("task", (content) => {
      const { id, hasBegun } = content as { id: string; hasBegun?: boolean };
      if (!hasBegun) this.endCall(id);
      for (const call of this.calls) if (call.id === id) call.window = undefined;
    });
    // The app wants to be seen.
    this.answer("app", (content, phoneId) => {
      const { task, data } = content as Partial<Call>;
      if (task) return this.callApp(phoneId, { task, data, isShown: true });
      return this.pages.showApp(phoneId, { isRunning: true, isShown: true });
    });
  }

  /**
   * For one phone, in its newest window; without an id for the phone that has come last, or comes next. Links are for a
   * window that the user sees.
   */
  deliver(service: string, content: unknown, phoneId = [...this.lines.keys()].at(-1)): void {
    const message = { service, content };
    const window = this.findWindow(phoneId, service === "link");
    if (window) write(window, message);
    else this.waiting.push({ phoneId, message });
  }

  /** For all phones, also those that come later. */
  tellAll(service: string, content: unknown): void {
    this.states.set(service, content);
    for (const line of [...this.lines.values()].flat()) write(line, { service, content });
  }

  /** What the world says to a service of a phone that speaks itself. */
  answer(service: string, reply: (content: unknown, phoneId: string) => unknown): void {
    this.answers.set(service, reply);
  }

  /**
   * Calls the app from outside. An open one hears it over its line. A closed one is started by the phone's page, without a
   * screen if the user isn't to see it. Answers false if there is neither: the phone is off, and the call is lost.
   */
  callApp(phoneId: string, { task, data, isShown = false }: Call): boolean {
    const id = randomUUID();
    const call = { id, phoneId, isShown, message: { service: "task", content: { id, task, data } } };
    if (!this.pass(call)) return false;
    this.calls.push(call);
    setTimeout(() => this.endCall(id), LONGEST_CALL).unref();
    return true;
  }

  private pass(call: RunningCall): boolean {
    const { phoneId, isShown, message } = call;
    const window = this.findWindow(phoneId, isShown);
    if (!window && !this.pages.isOpen(phoneId)) return false;
    call.window = window;
    if (window) write(window, message);
    else this.waiting.push({ phoneId, message, call });
    this.pages.showApp(phoneId, { isRunning: window !== undefined, isShown });
    return true;
  }

  private findWindow = (phoneId = "", isShown: boolean) =>
    this.lines.get(phoneId)?.findLast(({ isHidden }) => !(isShown && isHidden));

  private endCall(id: string): void {
    this.calls = this.calls.filter((call) => call.id !== id);
    this.waiting = this.waiting.filter(({ call }) => call?.id !== id);
  }

  isOpen = (phoneId: string): boolean => this.lines.has(phoneId);
  list = (): string[] => [...this.lines.keys()];

  /** Tells of each phone whose last window has closed. */
  onLeave(listener: (phoneId: string) => void): void {
    this.leaveListeners.push(listener);
  }

  onAdapterChange(listener: (adapter: Adapter) => void): void {
    this.adapterListeners.push(listener);
  }

  private switchAdapter(change: Partial<Adapter>): void {
    this.adapter = { ...this.adapter, ...change };
    this.tellAll("adapter", this.adapter);
    for (const listener of this.adapterListeners) listener(this.adapter);
  }

  followClock(): void {
    this.tellAll("clock", this.clock.read());
  }

  reset(): void {
    this.waiting = [];
    this.calls = [];
    this.pages.reset();
    const isMoved = this.states.size > 0;
    if (isMoved) {
      this.followClock();
      this.tellAll("connection", { isConnected: true, type: "wifi" });
      this.switchAdapter(ADAPTER);
    }
    this.states = new Map();
  }

  readonly routes: Routes = {
    ...this.pages.routes,

    "POST /control/phone": ({ body }) => {
      const { connection, bluetooth, locationServices, network, password, position } = (body ?? {}) as Record<
        string,
        unknown
      >;
      if (typeof network === "string") {
        this.joinNetwork?.(network, password === undefined ? undefined : String(password));
        return;
      }
      if (position !== undefined) {
        this.movePhones?.(position);
        return;
      }
      const adapter = {
        ...(typeof bluetooth === "boolean" && { isOn: bluetooth }),
        ...(typeof locationServices === "boolean" && { hasLocationServices: locationServices }),
      };
      if (Object.keys(adapter).length > 0) {
        this.switchAdapter(adapter);
        if (connection === undefined) return;
      }
      if (!PHONE_CONNECTIONS.includes(String(connection))) {
        throw new Refusal(400, "INVALID", `The connection is one of ${PHONE_CONNECTIONS.join(", ")}`);
      }
      const isConnected = connection === "unknown" ? null : connection !== "none";
      this.tellAll("connection", { isConnected, type: connection });
    },

    "POST /phone/:id": ({ params: { id = "" }, body }) => {
      const { service = "", content } = (body ?? {}) as { service?: string; content?: unknown };
      const reply = this.answers.get(service);
      if (!reply) throw new Refusal(404, "NOT_FOUND", `Nobody answers the service ${service}`);
      return reply(content, id);
    },

    "GET /phone/:id": ({ params: { id = "" }, query }) => {
      const line = new PassThrough();
      const window = { line, isHidden: query.has("hidden") };
      const others = this.lines.get(id) ?? [];
      // Whichever phone came last stands last.
      this.lines.delete(id);
      this.lines.set(id, [...others, window]);
      line.on("close", () => {
        const left = (this.lines.get(id) ?? []).filter((other) => other !== window);
        if (left.length > 0) this.lines.set(id, left);
        else {
          this.lines.delete(id);
          for (const listener of this.leaveListeners) listener(id);
        }
        // The app was closed just as the call came.
        for (const call of this.calls) if (call.window === window) this.pass(call);
      });
      line.write(": connected\n\n");
      for (const service of this.states.keys()) {
        const content = service === "clock" ? this.clock.read() : this.states.get(service);
        write(window, { service, content });
      }
      const isMeant = ({ phoneId = id, message, call }: (typeof this.waiting)[number]) =>
        phoneId === id && !((call?.isShown || message.service === "link") && window.isHidden);
      for (const { message, call } of this.waiting.filter(isMeant)) {
        write(window, message);
        if (call) call.window = window;
      }
      this.waiting = this.waiting.filter((missed) => !isMeant(missed));
      return new Answer(line, { "Content-Type": "text/event-stream", "Cache-Control": "no-cache" });
    },
  };
}
