import type { Fault } from "../types";
import type { PhoneEnd } from "./radio";

/** As long as devices need for what they do. */
export const wait = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));

/** What a fault does to a device that has something to say. Answers whether it says it. */
export async function meetFault(fault: Fault | undefined, phone: PhoneEnd): Promise<boolean> {
  if (fault?.delayMs) await wait(fault.delayMs);
  if (fault?.drop) phone.drop();
  return !fault?.drop && !fault?.silent;
}
