import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  betaLabs: { isOpenToLinks: true, load: async () => (await import("./beta-labs")).BetaLabs },
});
