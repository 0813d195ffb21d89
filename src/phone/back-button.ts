/**
 * The phone's back button is the browser's. One entry of history always lies in front of the app, so that
 * going back reaches the handler instead of the page before.
 *
 * The handler answers whether it did something. When it didn't, the browser really goes back.
 */
export function handleBackButton(handler: () => boolean): () => void {
  const guard = () => history.pushState({ isBackGuard: true }, "");
  const onPopState = () => {
    if (handler()) guard();
    else history.back();
  };
  guard();
  window.addEventListener("popstate", onPopState);
  return () => window.removeEventListener("popstate", onPopState);
}
