import { defineScreens } from "@/navigation/screen-table";

/** Steps that need what came of an earlier one can't be opened by a link. */
export default defineScreens({
  qvAccountLink: { isOpenToLinks: true, load: async () => (await import("./intro")).Intro },
  qvAccountLogin: { isOpenToLinks: true, load: async () => (await import("./login")).Login },
  qvAccountAddressSelection: {
    isOpenToLinks: false,
    load: async () => (await import("./address-selection")).AddressSelection,
  },
  qvAccountSuccess: { isOpenToLinks: false, load: async () => (await import("./success")).Success },
  qvAccountMultizoneError: {
    isOpenToLinks: true,
    load: async () => (await import("./multizone-error")).MultizoneError,
  },
});
