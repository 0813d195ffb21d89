import { noteChange } from "@/api/open-changes";
import { isInTime, notePress } from "@/api/press";
import { appState } from "@/phone/app-state";
import { onLeave } from "@/phone/on-leave";
import { isPageEnding, sendAtPageEnd } from "@/phone/page-end";

/** Has something sent at once if the page ends before it is answered, or has done so already. `follow` may say when else. */
export async function orAtPageEnd<T>(
  answer: Promise<T>,
  sendAtOnce: () => void,
  press = notePress(),
  follow = sendAtPageEnd,
): Promise<T> {
  // A dial or a run of keys hands its value over only as the user leaves.
  const unfollow = follow(() => {
    if (isInTime(press)) sendAtOnce();
  });
  try {
    return await noteChange(answer);
  } finally {
    unfollow();
  }
}

/**
 * For the next step of a change: waits for an answer for as long as the user is in the app, and gives `whenLeft` once they
 * aren't. What hasn't begun by then may never be sent. They may come back, so that what has no answer yet can still fail.
 */
export async function untilLeft<T, Left>(answer: Promise<T>, whenLeft: Left): Promise<T | Left> {
  let unfollow = () => {};
  const leaving = new Promise<Left>((resolve) => {
    const goOn = () => resolve(whenLeft);
    if (isPageEnding() || appState.get() === "background") goOn();
    else unfollow = onLeave(goOn);
  });
  try {
    return await Promise.race([answer, leaving]);
  } finally {
    unfollow();
  }
}
