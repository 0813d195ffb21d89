import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  about: { isOpenToLinks: true, load: async () => (await import("./about")).About },
  faq: { isOpenToLinks: true, load: async () => (await import("./faq")).FAQ },
  serviceStatus: { isOpenToLinks: true, load: async () => (await import("./service-status")).ServiceStatus },
});
