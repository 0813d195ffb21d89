import { handleApi, impatientFetch } from "./request";
import { getSetting, sessionHeader } from "./session-access";

/** The app, as the single sign-on service knows it. */
const SSO_CLIENT_ID = "rn-corvel-app";

/** A session for the user's visit to the service's web pages. */
export const fetchAuthSession = handleApi<[], { session?: string }>(() =>
  impatientFetch(`${getSetting("ssoDomain")}/auth/session?client=${SSO_CLIENT_ID}`, {
    headers: sessionHeader(),
  }),
);
