const VISIBLE = /[\p{L}\p{N}\p{P}\p{S}]/u;
// A phone takes long to load these rules, so they wait for the first name.
let segmenter: Intl.Segmenter | undefined;

/** The first character that can be seen, whole: a letter with its accents, or an emoji of several parts. */
export function initialOf(name = ""): string | undefined {
  segmenter ??= new Intl.Segmenter();
  for (const { segment } of segmenter.segment(name)) {
    if (VISIBLE.test(segment)) return segment.toUpperCase();
  }
}
