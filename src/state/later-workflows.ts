import { linkSagas } from "./application/link-workflows";
import { authenticationSagas } from "./authentication/workflows";
import { serviceOutageSagas } from "./service-outage/workflows";

/** Workflows that nobody needs before the first screen shows, whether a user is signed in or not. */
export const laterWatcherLists = [authenticationSagas, linkSagas, serviceOutageSagas];
