import { handleApi } from "./request";
import { fetchGet } from "./vantrel";

/** A configuration that the platform keeps for all apps. It needs no session. */
export const getAppConfig = handleApi<[app: string, name: string], Record<string, unknown>>((app, name) =>
  fetchGet(`apps/${app}/${name}`, { authenticate: false, useGlobalEndpoint: true }),
);
