import { noteChange } from "@/api/open-changes";
import { isInTime, notePress } from "@/api/press";
import { appState } from "@/phone/app-state";
import { onLeave } from "@/phone/on-leave";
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
 * For the next step of a change: waits for an answer for as long as the user is in the app. What hasn't begun by the time that
 * they leave may never be sent. They may come back, so that what has no answer yet can still fail.
 */
export async function untilLeft<T>(answer: Promise<T>): Promise<T | undefined> {
  let unfollow = () => {};
  const leaving = new Promise<undefined>((resolve) => {
    const goOn = () => resolve(undefined);
    if (isPageEnding || appState.get() === "background") goOn();
    else unfollow = onLeave(goOn);
  });
  try {
    return await Promise.race([answer, leaving]);
  } finally {
    unfollow();
  }
}
