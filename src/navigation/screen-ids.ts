/** The names under which screens are registered. Links and notifications name screens by these values. */
export const screenIds = {
  /** The sign-in screen, root of the signed-out app. */
  login: "Corvel-login",
  /** The home's dashboard, root of the signed-in app. */
  postAuth: "Corvel-post-auth",
  dashboardHeatingControl: "Corvel-dashboard-heating-control",
} as const;
