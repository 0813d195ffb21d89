import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { stackHost } from "@/navigation/stack-host";

// A journey opens pages behind which only it can go back. Where such a page doesn't show, the way left is out of the journey,
// which ends as its pages go. To close that page alone would leave the journey a step ahead of what shows.

export const isOfJourney = (screenId: string): boolean =>
  screenId !== screenIds.enterPin &&
  stackHost.getScreens().some(({ id, options }) => id === screenId && options.isDismissable === false);

export const leaveJourney = (): void => void corvelNavigate.pushOrPopToRoute(screenIds.postAuth);
