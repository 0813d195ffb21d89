/*
 * Registers the four shop pages as screens that links may open. They share one import, so the
 * module loads with the first page asked for and is reused.
 */
import { defineScreens, openToLinks } from "@/navigation/screen-table";

const loadPages = () => import("./pages");

const screens = defineScreens({
  addressBook: openToLinks(async () => (await loadPages()).AddressBook),
  appointments: openToLinks(async () => (await loadPages()).Appointments),
  orders: openToLinks(async () => (await loadPages()).Orders),
  paymentDetails: openToLinks(async () => (await loadPages()).PaymentDetails),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
