import type { Routes } from "./router";
import type { SessionRoutes } from "./session";

/** One service of the simulated home. It has what it needs of these. */
export interface Service {
  /** What it answers to users who are signed in. */
  session?: SessionRoutes;
  /** What it answers to anybody: the phones, other pages, and those who steer the home. */
  routes?: Routes;
  /** Back to the first state. */
  reset?(): void;
  /** Does what has fallen due by the home's clock. It is asked every second. */
  live?(): void;
  /** Lets go of its connections. */
  close?(): void;
}
