import type { MessageDescriptor } from "@/texts/messages";
import { formatNumber, writeNumber } from "@/texts/numbers";
import { messages } from "./messages";

const PENCE_IN_POUND = 100;

/** What an appliance costs an hour, given its watts and the price of a kilowatt-hour in pence. */
export function describeCost(watts: number, average: number): MessageDescriptor {
  const pence = ((watts / 1000) * average).toFixed(1);
  return Number(pence) < PENCE_IN_POUND
    ? { ...messages.smallCost, values: { cost: writeNumber(pence) } }
    : { ...messages.largeCost, values: { cost: formatNumber(Number(pence) / PENCE_IN_POUND, 2) } };
}
