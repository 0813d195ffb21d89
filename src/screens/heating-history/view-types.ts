import { viewMessages as messages } from "@/parts/history/messages";
import { viewTypes } from "@/state/heating-history/constants";

/** The views, in the order of their switch. */
export const selectorViewTypes = [
  { label: messages.dayShort, name: messages.day, value: viewTypes.DAYS },
  { label: messages.weekShort, name: messages.week, value: viewTypes.WEEKS },
  { label: messages.yearShort, name: messages.year, value: viewTypes.YEARS },
] as const;
