/** The names under which analytics know the screens around the account. */
export const screenIds = {
  emailVerificationEditEmail: "emailVerification.EditEmail",
  emailVerificationVerificationCode: "emailVerification.VerificationCode",
  mfaLoginVerificationCode: "mfaLogin.VerificationCode",
  mfaSetupMfaOnOff: "mfaSetup.mfaOnOff",
  mfaSetupNumberAlreadyRegistered: "mfaSetup.NumberAlreadyRegistered",
  mfaSetupVerificationCode: "mfaSetup.VerificationCode",
  mfaSetupVerifyNumber: "mfaSetup.VerifyNumber",
  info: "accountDetails.info",
  accountMenu: "account.Menu",
  changePassword: "account.ChangePassword",
} as const;

export const eventIds = {
  tapLaunchLiveChat: "tapLaunchLiveChat",
  tapMFAToggle: "tapMFAToggle",
  tapNeedHelp: "tapNeedHelp",
  tapResendCode: "tapResendCode",
  tapResendInWaitLimit: "tapResendInWaitLimit",
  tapAccountDetails: "tapAccountDetails",
  tapChangePassword: "tapChangePassword",
  tapReferFriend: "tapReferFriend",
  newPasswordSubmitted: "newPasswordSubmitted",
} as const;

/** Where the set-up of a second factor was started. */
export const mfaJourneyEntries = {
  camera: "cameraOnboarding",
  keepward: "kwOnboarding",
  accountInfo: "accountInfo",
} as const;

export const loginScreenName = "login";
export const createAccountActionName = "createAccount";
