import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  myHome: { isOpenToLinks: true, load: async () => (await import("./my-home")).MyHome },
});
