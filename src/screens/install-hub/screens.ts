import { closedToLinks, defineScreens } from "@/navigation/screen-table";
import { withWorkflows } from "@/state/install/with-workflows";

const load = () => import("./install-hub");
/** A link would open the journey in the middle, or where it can't be closed. */

const screens = defineScreens({
  installHub: closedToLinks(withWorkflows("install-hub", async () => (await load()).InstallHub)),
  installHubIntro: closedToLinks(withWorkflows("install-hub", async () => (await load()).InstallHubIntro)),
  installHubInstructions: closedToLinks(
    withWorkflows("install-hub", async () => (await load()).InstallHubInstructions),
  ),
  installHubConnect: closedToLinks(
    withWorkflows("install-hub", async () => (await load()).InstallHubConnect),
  ),
  installHubSetup: closedToLinks(withWorkflows("install-hub", async () => (await load()).InstallHubIdScreen)),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
