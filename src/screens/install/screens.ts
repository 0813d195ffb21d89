/*
 * Maps two install screens to loaders that import their page on demand, and adds their props to
 * the shared ScreenProps type.
 */
import { defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  install: openToLinks(async () => (await import("./install")).Install),
  installCorvelActiveHeating: openToLinks(
    async () => (await import("./install-heating")).InstallCorvelHeating,
  ),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
