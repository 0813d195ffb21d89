import { defineScreens } from "@/navigation/screen-table";

const loadPages = () => import("./pages");

export default defineScreens({
  addressBook: { isOpenToLinks: true, load: async () => (await loadPages()).AddressBook },
  appointments: { isOpenToLinks: true, load: async () => (await loadPages()).Appointments },
  orders: { isOpenToLinks: true, load: async () => (await loadPages()).Orders },
  paymentDetails: { isOpenToLinks: true, load: async () => (await loadPages()).PaymentDetails },
});
