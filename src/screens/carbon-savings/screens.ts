/*
 * Registers the carbon savings screen as hctCarbonSavings, imports its code on demand and adds its
 * props to ScreenProps.
 */
import { defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  hctCarbonSavings: openToLinks(async () => (await import("./carbon-savings")).CarbonSavings),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
