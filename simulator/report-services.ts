import { randomUUID } from "node:crypto";
import type { Routes } from "./router";
import type { SessionRoutes } from "./session";

/** What the app reports to. `GET /control/log` shows what has come. */
export const reportRoutes: Routes = {
  "POST /crash-reports": () => undefined,
  "POST /analytics": () => undefined,
  "GET /personalisation/browser/create": () => ({ ref: randomUUID() }),
  "POST /personalisation/events/identity": () => ({ ref: randomUUID() }),
  "POST /personalisation/events/view": () => ({ status: "OK" }),
};

export const customerRoutes: SessionRoutes = {
  "GET /customers/customer": ({ id, firstName, lastName, email, mobile, locale }) => ({
    ...{ id, firstName, lastName, email, mobile, locale },
    customerReference: `customer-${id}`,
  }),
};
