import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  accountDetails: openToLinks(async () => (await import("./account-details")).AccountDetails),
  accountSecurity: openToLinks(async () => (await import("./account-security")).AccountSecurity),
  accountEditEmail: openToLinks(async () => (await import("./edit-contact")).EditEmail),
  accountEditNumber: openToLinks(async () => (await import("./edit-contact")).EditNumber),
  editDetailsVerificationCode: closedToLinks(
    async () => (await import("./edit-details-verification-code")).EditDetailsVerificationCode,
  ),
  trustedDevice: closedToLinks(async () => (await import("./trusted-device")).TrustedDevice),
  trustedDevices: openToLinks(async () => (await import("./trusted-device-list")).TrustedDeviceList),
  verificationSuccess: closedToLinks(
    async () => (await import("./verification-success")).VerificationSuccess,
  ),
  accountVerifyNumber: openToLinks(async () => (await import("./verify-number")).VerifyNumber),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
