import { defineScreens, type Screen } from "@/navigation/screen-table";

type Pages = typeof import("./onboarding/pages");

/** What they show is about a monitor, which a link doesn't name. */
const page = (load: () => Promise<Screen>) => ({ isOpenToLinks: false, load });
const onboardingPage = (name: keyof Pages) => page(async () => (await import("./onboarding/pages"))[name]);

export default defineScreens({
  dashboardHeatSage: page(async () => (await import("./heat-sage")).HeatSage),
  dashboardHeatSageFull: page(async () => (await import("./hsgf")).HSGF),
  heatSageFaultSummary: page(async () => (await import("./fault-summary")).FaultSummary),
  troubleshootingHeatSageFull: page(
    async () => (await import("./troubleshooting/troubleshooting")).Troubleshooting,
  ),
  hsgOnboarding: page(async () => (await import("./onboarding/hsg-onboarding")).HSGOnboarding),
  hsgOnboardingIntro1: onboardingPage("IntroHeatSage1"),
  hsgOnboardingIntro2: onboardingPage("IntroHeatSage2"),
  hsgOnboardingIntro3: onboardingPage("IntroHeatSage3"),
  hsgOnboardingControl1: onboardingPage("ControlHeatSage1"),
  hsgOnboardingControl2: onboardingPage("ControlHeatSage2"),
  hsgOnboardingControl3: onboardingPage("ControlHeatSage3"),
  hsgOnboardingNotifications: page(
    async () => (await import("@/parts/notification-settings/notifications")).Notifications,
  ),
  hsgOnboardingNotificationsSaved: page(
    async () => (await import("./onboarding/notifications-saved")).NotificationsSaved,
  ),
});
