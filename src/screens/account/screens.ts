import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  accountDetails: {
    isOpenToLinks: true,
    load: async () => (await import("./account-details")).AccountDetails,
  },
  accountSecurity: {
    isOpenToLinks: true,
    load: async () => (await import("./account-security")).AccountSecurity,
  },
  accountEditEmail: { isOpenToLinks: true, load: async () => (await import("./edit-contact")).EditEmail },
  accountEditNumber: { isOpenToLinks: true, load: async () => (await import("./edit-contact")).EditNumber },
  editDetailsVerificationCode: {
    isOpenToLinks: false,
    load: async () => (await import("./edit-details-verification-code")).EditDetailsVerificationCode,
  },
  trustedDevice: {
    isOpenToLinks: false,
    load: async () => (await import("./trusted-device")).TrustedDevice,
  },
  trustedDevices: {
    isOpenToLinks: true,
    load: async () => (await import("./trusted-device-list")).TrustedDeviceList,
  },
  verificationSuccess: {
    isOpenToLinks: false,
    load: async () => (await import("./verification-success")).VerificationSuccess,
  },
  accountVerifyNumber: {
    isOpenToLinks: true,
    load: async () => (await import("./verify-number")).VerifyNumber,
  },
});
