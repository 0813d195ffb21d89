import { closedToLinks, defineScreens } from "@/navigation/screen-table";

type Pages = typeof import("./onboarding/pages");

const onboardingPage = <Name extends keyof Pages>(name: Name) =>
  closedToLinks(async () => (await import("./onboarding/pages"))[name]);

/** What they show is about a monitor, which a link doesn't name. */
const screens = defineScreens({
  dashboardHeatSage: closedToLinks(async () => (await import("./heat-sage")).HeatSage),
  dashboardHeatSageFull: closedToLinks(async () => (await import("./hsgf")).HSGF),
  heatSageFaultSummary: closedToLinks(async () => (await import("./fault-summary")).FaultSummary),
  troubleshootingHeatSageFull: closedToLinks(
    async () => (await import("./troubleshooting/troubleshooting")).Troubleshooting,
  ),
  hsgOnboarding: closedToLinks(async () => (await import("./onboarding/hsg-onboarding")).HSGOnboarding),
  hsgOnboardingIntro1: onboardingPage("IntroHeatSage1"),
  hsgOnboardingIntro2: onboardingPage("IntroHeatSage2"),
  hsgOnboardingIntro3: onboardingPage("IntroHeatSage3"),
  hsgOnboardingControl1: onboardingPage("ControlHeatSage1"),
  hsgOnboardingControl2: onboardingPage("ControlHeatSage2"),
  hsgOnboardingControl3: onboardingPage("ControlHeatSage3"),
  hsgOnboardingNotifications: closedToLinks(
    async () => (await import("@/parts/notification-settings/notifications")).Notifications,
  ),
  hsgOnboardingNotificationsSaved: closedToLinks(
    async () => (await import("./onboarding/notifications-saved")).NotificationsSaved,
  ),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
