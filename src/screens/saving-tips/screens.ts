import { defineScreens } from "@/navigation/screen-table";
import { withSettings } from "@/parts/device-settings/setting-table";

export default defineScreens({
  heatingSavingTips: {
    isOpenToLinks: true,
    load: withSettings(async () => (await import("./saving-tips")).SavingTips),
  },
  heatingSetScheduleTips: {
    isOpenToLinks: true,
    load: async () => (await import("./insight-tips")).SetScheduleTips,
  },
  heatingReduceTempTips: {
    isOpenToLinks: true,
    load: async () => (await import("./insight-tips")).ReduceTemperatureTip,
  },
});
