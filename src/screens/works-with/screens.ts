import { defineScreens } from "@/navigation/screen-table";

const explainers = () => import("./explainers");

export default defineScreens({
  worksWithMenu: { isOpenToLinks: true, load: async () => (await import("./works-with")).WorksWith },
  worksWithAlexa: { isOpenToLinks: true, load: async () => (await explainers()).WorksWithAlexa },
  worksWithGoogleAssistance: {
    isOpenToLinks: true,
    load: async () => (await explainers()).WorksWithGoogleAssistance,
  },
  worksWithSiri: { isOpenToLinks: true, load: async () => (await explainers()).WorksWithSiri },
  worksWithIFTTT: { isOpenToLinks: true, load: async () => (await explainers()).WorksWithIFTTT },
});
