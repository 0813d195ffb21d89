/*
 * Registers the hub replacement as a screen that links can't open, loading its code on demand and
 * wrapping it with the “hub-migration” workflows.
 */
import { closedToLinks, defineScreens } from "@/navigation/screen-table";
import { withWorkflows } from "@/state/install/with-workflows";

const screens = defineScreens({
  // It can only be closed as a modal.
  replaceHub: closedToLinks(
    withWorkflows("hub-migration", async () => (await import("./replace-hub")).ReplaceHub),
  ),
});

export default screens;

/**
 * Merges this list's props into the shared ScreenProps, so that startingInstallStage is
 * type-checked when the screen is opened.
 */
declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
