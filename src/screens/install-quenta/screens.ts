import { defineScreens } from "@/navigation/screen-table";
import { hasBluetooth } from "@/phone/has-bluetooth";

const screen = {
  isOpenToLinks: false,
  load: async () => (await import("./install-quenta")).InstallQuenta,
};

/** Their doors stay shut on a phone that can't reach the hub. */
export default defineScreens(hasBluetooth ? { installQuenta: screen, wifiUpdateQuenta: screen } : {});
