/*
 * Maps screen names to loaders, whose import() fetches a page's module when the loader is called.
 */
import { defineScreens, openToLinks } from "@/navigation/screen-table";
import { withSettings } from "@/parts/device-settings/setting-table";

const screens = defineScreens({
  heatingSavingTips: openToLinks(withSettings(async () => (await import("./saving-tips")).SavingTips)),
  heatingSetScheduleTips: openToLinks(async () => (await import("./insight-tips")).SetScheduleTips),
  heatingReduceTempTips: openToLinks(async () => (await import("./insight-tips")).ReduceTemperatureTip),
});

export default screens;

/**
 * Merges the props derived from this table into ScreenProps, so both stay in step.
 */
declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
