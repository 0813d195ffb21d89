import type { UsageItem } from "./insights";

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

/** For how long water has flowed. */
export interface FlowTime {
  hrs: number;
  mins: number;
}

/** Of items in milliseconds. Those that nobody knows don't count. */
const fold =
  (next: (result: number, value: number, count: number) => number) =>
  (items: readonly Pick<UsageItem, "value">[]): FlowTime => {
    const values = items.map(({ value }) => value).filter((value) => !Number.isNaN(value));
    const result = values.reduce((sum, value) => next(sum, value, values.length), 0);
    return { hrs: Math.floor(result / HOUR), mins: Math.round((result % HOUR) / MINUTE) };
  };

export const formatTotal = fold((sum, value) => sum + value);
export const formatAvg = fold((mean, value, count) => mean + value / count);
export const longestFlow = fold((longest, value) => Math.max(longest, value));
