import { useContext } from "react";
import { css } from "@/theme/browser-styles";
import { TextSizeOffset } from "@/theme/text";
import { size } from "@/theme/theme";

/** What a letter takes of the font size, on average. */
const LETTER_WIDTH = 0.56;
/** As wide as a row can be between the margins of a page. */
const ROW_WIDTH = `100vw - ${2 * size.ss8}px`;

/** What keeps labels apart, in letters. */
const GAP = 2;

const useWantedSize = () => size.fs2 + useContext(TextSizeOffset);

/**
 * The same for a row that gives longer labels more room, with a gap beside each. Tells the share of each part, too.
 */
export function useFittedLabels(labels: readonly string[], width: string) {
  const wanted = useWantedSize();
  const letters = labels.map((label) => label.length + GAP);
  const total = letters.reduce((sum, count) => sum + count, 0);
  return {
    labelSize: css({ fontSize: `min(${wanted}px, (${width}) / ${(LETTER_WIDTH * total).toFixed(2)})` }),
    shares: letters.map((count) => count / total),
  };
}

/**
 * One size for all labels of a row whose parts are equally wide: as large as the user wants texts, and no larger than
 * the longest label has room for.
 */
export function useLabelSize(labels: readonly string[], padding: number, width = ROW_WIDTH): object {
  const wanted = useWantedSize();
  const letters = labels.length * Math.max(...labels.map((label) => label.length));
  const room = `(${width} - ${2 * labels.length * padding}px)`;
  return css({ fontSize: `min(${wanted}px, ${room} / ${(LETTER_WIDTH * letters).toFixed(2)})` });
}
