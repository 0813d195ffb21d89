import type { MessageDescriptor } from "@/texts/messages";
import { messages } from "./messages";

const PENCE_IN_POUND = 100;

/** What an appliance costs an hour, given its watts and the price of a kilowatt-hour in pence. */
export function describeCost(watts: number, average: number): MessageDescriptor {
  const pence = ((watts / 1000) * average).toFixed(1);
  return Number(pence) < PENCE_IN_POUND
    ? { ...messages.smallCost, values: { cost: pence } }
    : { ...messages.largeCost, values: { cost: (Number(pence) / PENCE_IN_POUND).toFixed(2) } };
}
