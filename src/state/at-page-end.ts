import { eventChannel } from "redux-saga";
import { type FixedTask, join, race, type SagaGenerator, take } from "typed-redux-saga";
import { noteChange } from "@/api/open-changes";
import { isInTime, notePress } from "@/api/press";
import { appState } from "@/phone/app-state";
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
export async function orAtPageEnd<T>(
  answer: Promise<T>,
  sendAtOnce: () => void,
  press = notePress(),
): Promise<T> {
  const sendInTime = () => {
    if (isInTime(press)) sendAtOnce();
  };
  unanswered.add(sendInTime);
  // A dial or a run of keys hands its value over only as the user leaves.
  if (isPageEnding) sendInTime();
  try {
    return await noteChange(answer);
  } finally {
    unanswered.delete(sendInTime);
  }
}

/**
 * Waits for a task of a workflow, at most until the page ends or the app is out of sight, where phones end it without a word:
 * what hasn't begun by then may never be sent. Its result is there if it has ended. The user may come back, so that it can
 * still fail.
 */
export function* untilPageEnd<T>(task: FixedTask<T>): SagaGenerator<T | undefined> {
  const ending = eventChannel<true>((emit) => {
    const goOn = () => emit(true);
    unanswered.add(goOn);
    const unfollow = appState.subscribe((state) => state === "background" && goOn());
    return () => {
      unanswered.delete(goOn);
      unfollow();
    };
  });
  try {
    if (!isPageEnding && appState.get() === "active") yield* race([join(task), take(ending)]);
    return task.result();
  } finally {
    ending.close();
  }
}
