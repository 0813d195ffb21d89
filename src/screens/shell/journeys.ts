import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { stackHost } from "@/navigation/stack-host";

// A journey opens pages behind which only it can go back. To close such a page alone would leave the journey a step ahead of
// what shows.

const optionsOf = (screenId: string) => stackHost.getScreens().find(({ id }) => id === screenId)?.options;

export const isOfJourney = (screenId: string): boolean =>
  screenId !== screenIds.enterPin && optionsOf(screenId)?.isDismissable === false;

/** Has the journey go one step back. Some of its pages have none behind them. */
export const findStepBack = (screenId: string) => optionsOf(screenId)?.getWayBack?.();

/** The journey ends as its pages go. */
export const leaveJourney = (): void => void corvelNavigate.pushOrPopToRoute(screenIds.postAuth);
