// What the analytics call the pages. Each journey has names of its own.

export const screenIds = {
  qvIntro: "QT.linkQVaccount",
  qvLogin: "QT.linkQVaccount.login",
  qvSuccess: "QT.linkQVaccount.succesful",
  qvUnSuccess: "QT.linkQVaccount.unsuccesful",
  qvLocked: "QT.linkQVaccount.locked",
  qvAddress: "QT.linkQVaccount.address",
  qvLinkingError: "QT.linkQVaccount.qv-linking-error",
} as const;

export const CADScreenIds = {
  qvIntro: "CAD.install.QV-account.intro",
  qvLogin: "CAD.install.QV-account.login",
  qvSuccess: "CAD.install.QV-account.success",
  qvUnSuccess: "CAD.install.QV-account.unsuccessful",
  qvLocked: "CAD.install.QV-account.locked",
  qvAddress: "CAD.install.QV-account.address",
  qvLinkingError: "CAD.install.QV-account.multi-zone-error",
} as const;

/** Whether the account is linked for the energy display, and not for the costs of heating. */
export interface JourneyProps {
  isCADJourney?: boolean;
}
export const getQVScreenIds = ({ isCADJourney = false }: JourneyProps) =>
  isCADJourney ? CADScreenIds : screenIds;

export const eventIds = {
  loginFailed: "loginFailed",
  forgotPassword: "forgotPassword",
  callUs: "tapCall-Us",
  notNow: "tapNot-Now",
  tryAgain: "tapTry-Again",
  backButton: "clickedBack-arrow",
} as const;
