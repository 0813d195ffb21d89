import { moveClock } from "./clock";
import { followLine, openLine } from "./line";
import { type Connection, setConnection } from "./network";
import { watchTraffic } from "./traffic";

/** Has the simulated home decide what the phone's own services tell. Push and links listen for themselves. */
export function simulatePhone(address: string): void {
  followLine("clock", ({ now, speed }: { now: number; speed: number }) => moveClock(now, speed));
  followLine("connection", (connection: Connection) => setConnection(connection));
  openLine(address);
  watchTraffic();
}
