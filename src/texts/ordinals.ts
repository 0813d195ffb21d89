const endings: Record<number, string> = { 1: "st", 2: "nd", 3: "rd" };
const isTeen = (count: number) => Math.floor((count % 100) / 10) === 1;

/** As English writes it: "1st", "12th". */
export const toOrdinal = (count: number) => `${count}${(!isTeen(count) && endings[count % 10]) || "th"}`;
