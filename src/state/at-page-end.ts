import { eventChannel } from "redux-saga";
import { call, race, type SagaGenerator, take } from "typed-redux-saga";
import { onPageEnd, onPageReturn } from "@/phone/page-end";

/** Each sends something that nobody has answered yet, in the last moment of the page. */
const unanswered = new Set<() => void>();
/** From its last moment until the browser brings the page back. */
let isPageEnding = false;
onPageEnd(() => {
  // One may add others, which then follow.
  for (const send of unanswered) send();
  isPageEnding = true;
});
onPageReturn(() => {
  isPageEnding = false;
});

/** Has something sent at once if the page ends before it is answered, or has done so already. */
export async function orAtPageEnd<T>(answer: Promise<T>, sendAtOnce: () => void): Promise<T> {
  unanswered.add(sendAtOnce);
  // A dial or a run of keys hands its value over only as the user leaves.
  if (isPageEnding) sendAtOnce();
  try {
    return await answer;
  } finally {
    unanswered.delete(sendAtOnce);
  }
}

/** A step of a workflow that goes on at once if the page ends. It answers nothing then. */
export function* untilPageEnd<T>(step: () => SagaGenerator<T>): SagaGenerator<T | undefined> {
  const ending = eventChannel<true>((emit) => {
    const goOn = () => emit(true);
    unanswered.add(goOn);
    return () => void unanswered.delete(goOn);
  });
  try {
    const { answer } = yield* race({ answer: call(step), isEnding: take(ending) });
    return answer as T | undefined;
  } finally {
    ending.close();
  }
}
