/** "5b" counts as 50: the first run of other characters stands for a zero. */
const toNumber = (piece: string) => Number.parseInt(piece.replace(/\D+/, "0"), 10);

/** Orders two firmware versions: -1, 0 or 1. Of two that begin alike, the longer one is the newer. */
export function compareVersions(a = "", b = ""): number {
  const [left, right] = [a, b].map((version) => version.replaceAll("-", ".").split(".")) as [
    string[],
    string[],
  ];
  for (let place = 0; place < Math.min(left.length, right.length); place += 1) {
    const difference = toNumber(left[place] ?? "") - toNumber(right[place] ?? "");
    if (difference) return Math.sign(difference);
  }
  return Math.sign(left.length - right.length);
}
