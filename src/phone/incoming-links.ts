import { followLine } from "./line";

type Listener = (link: string) => void;

/** A link comes behind the app's own address: "#link=" and the link. */
export const readLink = () => new URLSearchParams(location.hash.slice(1)).get("link");

/** Hands over the link that has started the app, and each one that comes later, also from the simulated home. */
export function followLinks(listener: Listener): void {
  followLine("link", ({ url }: { url: string }) => listener(url));

  const take = () => {
    const link = readLink();
    if (!link) return;
    // A reload is no new link.
    history.replaceState(history.state, "", location.pathname + location.search);
    listener(link);
  };
  window.addEventListener("hashchange", take);
  take();
}
