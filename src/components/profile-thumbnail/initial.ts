const VISIBLE = /[\p{L}\p{N}\p{P}\p{S}]/u;
const segmenter = new Intl.Segmenter();

/** The first character that can be seen, whole: a letter with its accents, or an emoji of several parts. */
export function initialOf(name = ""): string | undefined {
  for (const { segment } of segmenter.segment(name)) {
    if (VISIBLE.test(segment)) return segment.toUpperCase();
  }
}
