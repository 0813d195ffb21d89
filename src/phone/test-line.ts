import type { PassThrough } from "node:stream";

// The line of a phone in tests. It leads straight to a simulated home, which has to be mocked into the place of the real one:
// vi.mock("@/phone/line", async () => (await import("@/phone/test-line")).testLine)

type Listener = (content: unknown) => void;
type Answer = (request: never) => unknown;

const listeners = new Map<string, Listener>();
let ask: (service: string, content: object) => Promise<unknown> = async () => undefined;

export const testLine = {
  hasLine: () => true,
  isOfLine: () => false,
  followLine: (service: string, listener: Listener) => {
    listeners.set(service, listener);
    return () => listeners.delete(service);
  },
  askLine: (service: string, content: object) => ask(service, content),
};

/** A request as the routes of the simulated home take it. */
export const requestOfPhone = (body?: unknown, params = {}, query = {}) =>
  ({ body, params: { id: "phone", ...params }, query: new URLSearchParams(query), headers: {} }) as never;

/** Connects the phone with a simulated home. */
export function openTestLine(phones: { routes: Record<string, Answer | undefined>; adapter: unknown }): void {
  const { routes } = phones;
  // Over HTTP, no answer is an empty one.
  ask = async (service, content) =>
    (await routes["POST /phone/:id"]?.(requestOfPhone({ service, content }))) ?? {};
  const opened = routes["GET /phone/:id"]?.(requestOfPhone()) as { body: PassThrough } | undefined;
  opened?.body.on("data", (data) => {
    for (const [, text = ""] of String(data).matchAll(/^data: (.*)$/gm)) {
      const { service, content } = JSON.parse(text);
      listeners.get(service)?.(content);
    }
  });
  listeners.get("adapter")?.(phones.adapter);
}

const grant = async () => "granted" as const;
/** A phone whose user allows everything. */
export const grantingService = { check: grant, request: grant, openSettings: async () => undefined };
