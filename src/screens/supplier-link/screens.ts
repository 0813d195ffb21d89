import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";

/** Steps that need what came of an earlier one can't be opened by a link. */
const screens = defineScreens({
  qvAccountLink: openToLinks(async () => (await import("./intro")).Intro),
  qvAccountLogin: openToLinks(async () => (await import("./login")).Login),
  qvAccountAddressSelection: closedToLinks(
    async () => (await import("./address-selection")).AddressSelection,
  ),
  qvAccountSuccess: closedToLinks(async () => (await import("./success")).Success),
  qvAccountMultizoneError: openToLinks(async () => (await import("./multizone-error")).MultizoneError),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
