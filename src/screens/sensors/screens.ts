import { defineScreens } from "@/navigation/screen-table";

/** A link names no sensor. */
export default defineScreens({
  dashboardContactSensor: {
    isOpenToLinks: false,
    load: async () => (await import("./contact-sensor")).ContactSensor,
  },
  dashboardMotionSensor: {
    isOpenToLinks: false,
    load: async () => (await import("./motion-sensor")).MotionSensor,
  },
});
