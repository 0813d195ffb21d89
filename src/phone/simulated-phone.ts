import { moveClock } from "./clock";
import { followLine, openLine } from "./line";
import { type Connection, setConnection } from "./network";
import { phoneId } from "./phone-id";
import { watchTraffic } from "./traffic";

/** The page that shows the phone's outside comes from another port, but cookies are the same for all ports. */
function tellPhonePage(address: string): void {
  const phone = encodeURIComponent(JSON.stringify({ id: phoneId, app: location.origin }));
  // biome-ignore lint/suspicious/noDocumentCookie: not every browser has another way
  document.cookie = `corvel-phone-${new URL(address).port}=${phone}; path=/; max-age=31536000; samesite=lax`;
}

/** Has the simulated home decide what the phone's own services tell. Push and links listen for themselves. */
export function simulatePhone(address: string): void {
  followLine("clock", ({ now, speed }: { now: number; speed: number }) => moveClock(now, speed));
  followLine("connection", (connection: Connection) => setConnection(connection));
  openLine(address);
  tellPhonePage(address);
  watchTraffic();
}
