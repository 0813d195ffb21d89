import { onPageEnd } from "@/phone/page-end";

/** Each sends something that nobody has answered yet, in the last moment of the page. */
const unanswered = new Set<() => void>();
onPageEnd(() => {
  // One may add others, which then follow.
  for (const send of unanswered) send();
});

export async function orAtPageEnd<T>(answer: Promise<T>, sendAtOnce: () => void): Promise<T> {
  unanswered.add(sendAtOnce);
  try {
    return await answer;
  } finally {
    unanswered.delete(sendAtOnce);
  }
}
