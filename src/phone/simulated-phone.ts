import { moveClock } from "./clock";
import { followLine, openLine } from "./line";
import { type Connection, phoneConnection } from "./network";

/** Has the simulated home decide what the phone's own services tell. Push and links listen for themselves. */
export function simulatePhone(address: string): void {
  followLine("clock", ({ now, speed }: { now: number; speed: number }) => moveClock(now, speed));
  followLine("connection", (connection: Connection) => phoneConnection.set(connection));
  openLine(address);
}
