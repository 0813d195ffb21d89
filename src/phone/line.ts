import { phoneId } from "./phone-id";
import { isWithoutScreen } from "./without-screen";

// A phone hears of much that isn't an answer to a request: notifications, links, its network, things nearby. The simulated
// home tells all of it over one line, since a browser holds only a few connections to a host. A build for a real service
// has no line; there the phone's own services speak for themselves.

// biome-ignore lint/suspicious/noExplicitAny: each service knows what it is told
type Listener = (content: any) => void;

const listeners = new Map<string, Set<Listener>>();
/** What came before its service had started. */
const early = new Map<string, unknown[]>();
let line: EventSource | undefined;

export function openLine(address: string): void {
  if (line || typeof EventSource === "undefined") return;
  line = new EventSource(`${address}${phoneId}${isWithoutScreen ? "?hidden" : ""}`);
  line.onmessage = ({ data }) => {
    const { service, content } = JSON.parse(data) as { service: string; content: unknown };
    const own = listeners.get(service);
    if (own?.size) for (const listener of [...own]) listener(content);
    else early.set(service, [...(early.get(service) ?? []), content]);
  };
}

export const hasLine = (): boolean => line !== undefined;
/** Whether a request goes over the line itself, which no network of the phone can cut. */
export const isOfLine = (address: string): boolean => line !== undefined && address.startsWith(line.url);

/** Where a person uses the rest of this phone. */
export const phonePage = (): string => new URL(`/phone${location.search}`, line?.url).href;

/** Hears what a service of the phone is told. */
export function followLine(service: string, listener: Listener): () => void {
  const own = listeners.get(service) ?? new Set();
  listeners.set(service, own.add(listener));
  const missed = early.get(service) ?? [];
  early.delete(service);
  for (const content of missed) listener(content);
  return () => own.delete(listener);
}

/** Tells the simulated home what a service of the phone does, and answers what it says to that. */
export async function askLine(service: string, content: object): Promise<unknown> {
  if (!line) throw new Error("The phone has no line");
  const response = await fetch(line.url, {
    method: "POST",
    headers: { "Content-Type": "application/json" },
    body: JSON.stringify({ service, content }),
    // The last word may come as the page closes.
    keepalive: true,
  });
  if (!response.ok) throw new Error(`The simulated home answered ${response.status}`);
  return response.json();
}
