import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  postAuth: { isOpenToLinks: true, load: async () => (await import("./dashboard")).PostAuth },
});
