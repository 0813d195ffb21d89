import type { ComponentType } from "react";
import { screenIds } from "./screen-ids";
import type { ScreenOptions } from "./stack-host";

// biome-ignore lint/suspicious/noExplicitAny: each screen has props of its own
export type Screen = ComponentType<any> & { options?: ScreenOptions };
export type ScreenLoader = () => Promise<Screen>;

/** Every screen by its id. The loaders are the only way to a screen: its code loads when it is first shown. */
export const screens = new Map<string, ScreenLoader>([
  [screenIds.login, async () => (await import("@/screens/login/login-screen")).LoginScreen],
  [screenIds.postAuth, async () => (await import("@/screens/dashboard/dashboard")).Dashboard],
  [
    screenIds.dashboardHeatingControl,
    async () => (await import("@/screens/heating-control/heating-control")).HeatingControl,
  ],
]);
