import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  geolocationHelp: { isOpenToLinks: false, load: async () => (await import("./help")).GeolocationHelp },
});
