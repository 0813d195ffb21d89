/*
 * Registers the beta labs screen with a dynamic import, and merges its props into the shared
 * ScreenProps interface.
 */
import { defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  betaLabs: openToLinks(async () => (await import("./beta-labs")).BetaLabs),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
