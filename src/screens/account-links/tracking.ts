// What the analytics call the pages of each link.

export const heatPumpScreens = {
  TERMS_SCREEN: "heatpump.install.terms",
  LINK_ACCOUNT_SCREEN: "heatpump.install.linkaccount",
  SYNCING_SCREEN: "heatpump.install.syncing",
  SYNCING_SUCCESS_SCREEN: "heatpump.install.syncing.success",
  SYNCING_FAILED_SCREEN: "heatpump.install.syncing.failed",
  CHECKINGDATA_SCREEN: "heatpump.install.checkingdata",
  SUCCESS_SCREEN: "heatpump.install.success",
  FAILURE_SCREEN: "heatpump.install.failure",
} as const;

export const tankScreens = {
  TERMS_SCREEN: "mixergy.onboarding.terms",
  LINK_ACCOUNT_SCREEN: "mixergy.onboarding.login",
  SYNCING_SCREEN: "mixergy.install.syncing",
  SYNCING_SUCCESS_SCREEN: "mixergy.onboarding.success",
  SYNCING_FAILED_SCREEN: "mixergy.onboarding.fail",
} as const;

export const eventActions = { TAP_LOGIN: "tapLogin", CONTACT_CORVEL: "contactCorvel" } as const;
