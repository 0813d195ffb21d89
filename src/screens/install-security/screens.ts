import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  // It can only be closed as a modal, as can all of these.
  installKeepward: {
    isOpenToLinks: false,
    load: async () => (await import("./keepward/install-keepward")).InstallKeepward,
  },
  installSecurity: {
    isOpenToLinks: false,
    load: async () => (await import("./install-security")).InstallSecurity,
  },
  installSecurityDevices: {
    // It takes what a list has to offer.
    isOpenToLinks: false,
    load: async () => (await import("./install-security-devices")).InstallSecurityDevices,
  },
  // Both tell the page that has opened them how they end.
  installSecurityTavik1ToTavik2: {
    isOpenToLinks: false,
    load: async () =>
      (await import("@/parts/install/security-hub/install-security-tavik1-to-tavik2"))
        .InstallSecurityTavik1ToTavik2,
  },
  installSecurityTavik2: {
    isOpenToLinks: false,
    load: async () =>
      (await import("@/parts/install/security-hub/install-security-tavik2")).InstallSecurityTavik2,
  },
});
