import type { UsageItem } from "./insights";

const MINUTE = 60_000;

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
    // Rounded first, so that no hour has 60 of them.
    const minutes = Math.round(result / MINUTE);
    return { hrs: Math.floor(minutes / 60), mins: minutes % 60 };
  };

export const formatTotal = fold((sum, value) => sum + value);
export const formatAvg = fold((mean, value, count) => mean + value / count);
export const longestFlow = fold((longest, value) => Math.max(longest, value));
