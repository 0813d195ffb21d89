import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  install: { isOpenToLinks: true, load: async () => (await import("./install")).Install },
  installCorvelActiveHeating: {
    isOpenToLinks: true,
    load: async () => (await import("./install-heating")).InstallCorvelHeating,
  },
});
