import { closedToLinks, defineScreens } from "@/navigation/screen-table";

/** A link names no sensor. */
const screens = defineScreens({
  dashboardContactSensor: closedToLinks(async () => (await import("./contact-sensor")).ContactSensor),
  dashboardMotionSensor: closedToLinks(async () => (await import("./motion-sensor")).MotionSensor),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
