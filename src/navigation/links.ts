import { createEvent, log } from "@/log/log";
import { corvelNavigate } from "./corvel-navigate";
import { screenIds } from "./screen-ids";

const ROUTE_PREFIX = "Corvel-";

/** Opens the screen that a path names. Without a session every path leads to the sign-in screen. */
export function goToPath(path: string, isSignedIn: boolean): Promise<void> {
  if (!isSignedIn) return corvelNavigate.goToAuth();
  const route = path.replace("/", ROUTE_PREFIX);
  if (route === ROUTE_PREFIX) return corvelNavigate.setRoot(screenIds.postAuth);
  if (Object.values<string>(screenIds).includes(route)) return corvelNavigate.pushOrPopToRoute(route);
  log.event(
    createEvent(new Error(`Attempted to set initial path to unknown route "${route}"`), {
      formattedRoute: route,
      originalRoute: path,
    }),
  );
  return corvelNavigate.setRoot(screenIds.postAuth);
}
