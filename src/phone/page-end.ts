type Listeners = Set<() => void>;
const ofAnswers: Listeners = new Set();
const ofEnd: Listeners = new Set();
const ofSight: Listeners = new Set();

let isEnding = false;
/** Whether the page has come to its last moment. Only what starts at once still runs, unless the browser brings the page back. */
export const isPageEnding = () => isEnding;

function end(): void {
  // What was pressed before comes before what is handed over only now, such as the value of a dial. One may add others, which
  // then follow.
  for (const send of ofAnswers) send();
  isEnding = true;
  for (const listener of ofEnd) listener();
}

const comeBack = () => {
  isEnding = false;
};

// One for all, so that it comes before whatever rests with the app, such as the live connection.
window.addEventListener("pagehide", end);
window.addEventListener("pageshow", comeBack);

let isLeaving = false;

/** Has what is open sent before the app rests out of sight, and at once what is handed over only as it does. */
export function leaveSight(rest: () => void): void {
  for (const send of ofSight) send();
  isLeaving = true;
  rest();
  isLeaving = false;
}

const follow = (listeners: Listeners, listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Has something sent in the page's last moment, or at once if that has come, until the answer is there. */
export function sendAtPageEnd(send: () => void): () => void {
  if (isEnding) send();
  return follow(ofAnswers, send);
}

/** The same, also as the app leaves sight: phones end it there without another word, and may let nothing run any more. */
export function sendOutOfSight(send: () => void): () => void {
  if (isLeaving) send();
  const unfollow = [sendAtPageEnd(send), follow(ofSight, send)];
  return () => {
    for (const end of unfollow) end();
  };
}

/** Calls back when the page is about to go: closed, loaded anew, or left for another one. */
export const onPageEnd = (listener: () => void) => follow(ofEnd, listener);

/** Has everything sent that a page's last moment would send, for a session that ends before the page does. */
export async function sendAsAtPageEnd(): Promise<void> {
  end();
  await new Promise((resolve) => setTimeout(resolve));
  comeBack();
}
