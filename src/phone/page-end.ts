type Listeners = Set<() => void>;
const ofEnd: Listeners = new Set();
const ofReturn: Listeners = new Set();

const tell = (listeners: Listeners) => {
  for (const listener of listeners) listener();
};
// One for all, so that it comes before whatever rests with the app, such as the live connection.
window.addEventListener("pagehide", () => tell(ofEnd));
window.addEventListener("pageshow", () => tell(ofReturn));

const follow = (listeners: Listeners, listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Calls back when the page is about to go: closed, loaded anew, or left for another one. Only what starts at once still runs. */
export const onPageEnd = (listener: () => void) => follow(ofEnd, listener);

/** Calls back when the browser shows the page, also one that it has kept after its end. */
export const onPageReturn = (listener: () => void) => follow(ofReturn, listener);

/** Has everything sent that a page's last moment would send, for a session that ends before the page does. */
export async function sendAsAtPageEnd(): Promise<void> {
  tell(ofEnd);
  await new Promise((resolve) => setTimeout(resolve));
  tell(ofReturn);
}
