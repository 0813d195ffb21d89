import { closedToLinks, defineScreens } from "@/navigation/screen-table";

const load = () => import("./install-hub");
/** A link would open the journey in the middle, or where it can't be closed. */

const screens = defineScreens({
  installHub: closedToLinks(async () => (await load()).InstallHub),
  installHubIntro: closedToLinks(async () => (await load()).InstallHubIntro),
  installHubInstructions: closedToLinks(async () => (await load()).InstallHubInstructions),
  installHubConnect: closedToLinks(async () => (await load()).InstallHubConnect),
  installHubSetup: closedToLinks(async () => (await load()).InstallHubIdScreen),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
