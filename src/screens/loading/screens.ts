import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  loadingData: { isOpenToLinks: false, load: async () => (await import("./loading-data")).LoadingDataScreen },
});
