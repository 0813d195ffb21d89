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
  accountVerifyNumber: {
    isOpenToLinks: true,
    load: async () => (await import("./verify-number")).VerifyNumber,
  },
});
