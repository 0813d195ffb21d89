import { setTimeout as wait } from "node:timers/promises";
import { Refusal } from "../router";
import type { HomeAccess } from "../types";

/** Lets a request to one of a phone's own services meet the fault that is there for it. */
export async function meetPhoneFault(home: HomeAccess, operation: string): Promise<void> {
  const fault = home.takeFault("phone", operation);
  if (fault?.delayMs) await wait(fault.delayMs);
  if (fault?.silent) await new Promise(() => undefined);
  if (fault?.refuse || fault?.status || fault?.drop) throw new Refusal(fault.status ?? 409, "FAILED");
}
