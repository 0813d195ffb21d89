import { useContext } from "react";
import { css } from "@/theme/browser-styles";
import { TextSizeOffset } from "@/theme/text";
import { size } from "@/theme/theme";

/** What a letter takes of the font size, on average. */
const LETTER_WIDTH = 0.56;
/** As wide as a row can be between the margins of a page. */
export const ROW_WIDTH = `100vw - ${2 * size.ss8}px`;

/**
 * One size for all labels of a row whose parts are equally wide: as large as the user wants texts, and no larger than
 * the longest label has room for.
 */
export function useLabelSize(labels: readonly string[], padding: number, width = ROW_WIDTH): object {
  const wanted = size.fs2 + useContext(TextSizeOffset);
  const letters = labels.length * Math.max(...labels.map((label) => label.length));
  const room = `(${width} - ${2 * labels.length * padding}px)`;
  return css({ fontSize: `min(${wanted}px, ${room} / ${(LETTER_WIDTH * letters).toFixed(2)})` });
}
