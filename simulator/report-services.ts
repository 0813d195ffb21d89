import type { Routes } from "./router";

/** What the app reports to. `GET /control/log` shows what has come. */
export const reportRoutes: Routes = {
  "POST /crash-reports": () => undefined,
  "POST /analytics": () => undefined,
};
