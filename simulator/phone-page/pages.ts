import { PassThrough } from "node:stream";
import { Answer, type HomeRequest, Refusal, type Routes } from "../router";
import { phonePage } from "./page";

/** What a service of the phone shows outside of the app, and what a person can do with it there. */
export interface OutsideService {
  /** Its part of `GET /control/phones`, which its section of the page gets, too. */
  describe(phoneId: string): unknown;
  act?(wish: unknown, phoneId: string): unknown;
}

const LOOK_PAUSE = 200;

/** The pages on which people see the outside of their phones. They also start the app while it is closed. */
export class PhonePages {
  private readonly services = new Map<string, OutsideService>();
  /** The newest page of a phone is the last. */
  private readonly lines = new Map<string, PassThrough[]>();
  private known = new Set<string>();

  constructor(private readonly isAppBusy: (phoneId: string) => boolean) {}

  addService(name: string, service: OutsideService): void {
    this.services.set(name, service);
  }

  isOpen = (phoneId: string): boolean => this.lines.has(phoneId);
  /** The phones that have had a page since the last reset. */
  list = (): string[] => [...this.known];

  reset(): void {
    this.known = new Set(this.lines.keys());
  }

  describe(phoneId: string): Record<string, unknown> {
    return Object.fromEntries([...this.services].map(([name, service]) => [name, service.describe(phoneId)]));
  }

  /** Has the page start the app if it is closed, and bring it to the front if the user is to see it. */
  showApp(phoneId: string, app: { isRunning: boolean; isShown: boolean }): void {
    this.tell(this.lines.get(phoneId)?.at(-1), { app });
  }

  private tell(line: PassThrough | undefined, news: object): void {
    line?.write(`data: ${JSON.stringify(news)}\n\n`);
  }

  /** Tells the page all that changes outside of the app, for as long as it is open. */
  private follow({ params: { id = "" } }: HomeRequest): Answer {
    const line = new PassThrough();
    this.known.add(id);
    this.lines.set(id, [...(this.lines.get(id) ?? []), line]);
    let last = "";
    const look = () => {
      const phone = { isAppBusy: this.isAppBusy(id), services: this.describe(id) };
      const text = JSON.stringify(phone);
      if (text !== last) this.tell(line, { phone });
      last = text;
    };
    look();
    const timer = setInterval(look, LOOK_PAUSE);
    line.on("close", () => {
      clearInterval(timer);
      const others = (this.lines.get(id) ?? []).filter((other) => other !== line);
      if (others.length > 0) this.lines.set(id, others);
      else this.lines.delete(id);
    });
    return new Answer(line, { "Content-Type": "text/event-stream", "Cache-Control": "no-cache" });
  }

  readonly routes: Routes = {
    "GET /phone": ({ query, headers }) =>
      new Answer(phonePage(query.get("phone"), headers["user-agent"]), {
        "Content-Type": "text/html; charset=utf-8",
      }),

    "GET /control/phones/:id/news": (request) => this.follow(request),

    "POST /control/phones/:id/:service": ({ params: { id = "", service = "" }, body }) => {
      const act = this.services.get(service)?.act;
      if (!act) throw new Refusal(404, "NOT_FOUND", `Nobody can do anything with ${service}`);
      return act(body, id);
    },
  };
}
