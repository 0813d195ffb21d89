import { defineScreens } from "@/navigation/screen-table";

const load = () => import("./install-hub");
/** A link would open the journey in the middle, or where it can't be closed. */
const isOpenToLinks = false;

export default defineScreens({
  installHub: { isOpenToLinks, load: async () => (await load()).InstallHub },
  installHubIntro: { isOpenToLinks, load: async () => (await load()).InstallHubIntro },
  installHubInstructions: { isOpenToLinks, load: async () => (await load()).InstallHubInstructions },
  installHubConnect: { isOpenToLinks, load: async () => (await load()).InstallHubConnect },
  installHubSetup: { isOpenToLinks, load: async () => (await load()).InstallHubIdScreen },
});
