import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  accountDetails: { id: "account-details.title", defaultMessage: "My details" },
  info: { id: "account-details.info", defaultMessage: "Personal information" },
  name: { id: "account-details.name", defaultMessage: "Name" },
  email: { id: "account-details.email", defaultMessage: "Email" },
  mobile: { id: "account-details.mobile", defaultMessage: "Mobile number" },
  phone: { id: "account-details.phone", defaultMessage: "Landline number" },
  address: { id: "account-details.address", defaultMessage: "Address" },
  addressBook: {
    id: "account-details.address-book",
    defaultMessage: "You can change your address in your **address book**.",
  },
  version: { id: "account-details.version", defaultMessage: "App version {version}" },
  webAccount: { id: "account-details.web-account", defaultMessage: "Go to my web account" },
});

export const securityMessages = defineMessages({
  title: { id: "account-security.title", defaultMessage: "Account security" },
  twoFactor: { id: "account-security.two-factor", defaultMessage: "Two Factor Authentication" },
  explanation: {
    id: "account-security.explanation",
    defaultMessage: "Each time you log in, we'll ask for your password and for a code.",
  },
  recommendation: {
    id: "account-security.recommendation",
    defaultMessage:
      "Cameras and alarms are safest behind two factors. Switch them on to see everything in your home.",
  },
  number: { id: "account-security.number", defaultMessage: "Codes go to" },
});

export const editMessages = defineMessages({
  updateSuccess: { id: "manage-details.update-success", defaultMessage: "The change was successful." },
  emailUpdateSuccess: {
    id: "manage-details.email-update-success",
    defaultMessage:
      "Email/username updated successfully. You will be logged out automatically. Please login using your new email ID and existing password",
  },
  emailMismatch: {
    id: "manage-details.email-mismatch",
    defaultMessage: "Your email addresses entered do not match. Please check and try again.",
  },
  mobileMismatch: {
    id: "manage-details.mobile-mismatch",
    defaultMessage: "The mobile numbers entered do not match. Please check and try again.",
  },
  enterNewLandline: {
    id: "manage-details.enter-new-landline",
    defaultMessage: "Enter new landline number:",
  },
  verificationLabelLandline: {
    id: "manage-details.verification-label-landline",
    defaultMessage: "Re-enter new landline number:",
  },
  enterNewMobile: { id: "manage-details.enter-new-mobile", defaultMessage: "Enter new mobile number:" },
  verificationLabelMobile: {
    id: "manage-details.verification-label-mobile",
    defaultMessage: "Re-enter new mobile number:",
  },
  fieldLabelEmail: { id: "manage-details.field-label-email", defaultMessage: "Enter new email" },
  verificationLabelEmail: {
    id: "manage-details.verification-label-email",
    defaultMessage: "Re-enter new email",
  },
  invalidMobileNumber: {
    id: "manage-details.invalid-mobile-number",
    defaultMessage: "The entry is invalid. Please check and try again.",
  },
  editEmail: { id: "manage-details.edit-email", defaultMessage: "Edit email" },
  editEmailUsernameChange: {
    id: "manage-details.edit-email.prompt",
    defaultMessage: "Updating your email address will change your username.",
  },
  editEmailRelogin: {
    id: "manage-details.edit-email.relogin",
    defaultMessage: "You will be required to log back into the app with your new email address.",
  },
  editMobile: { id: "manage-details.edit-mobile", defaultMessage: "Edit mobile number" },
  editLandline: { id: "manage-details.edit-landline", defaultMessage: "Edit landline" },
  codeNotSent: {
    id: "manage-details.code-not-sent",
    defaultMessage: "We couldn't send a code to {value}.",
  },
  alreadyVerified: { id: "manage-details.already.verified", defaultMessage: "Number already verified." },
  save: { id: "manage-details.save", defaultMessage: "Save" },
  verifyNumber: { id: "manage-details.verify-number", defaultMessage: "Verify your mobile number" },
  verifyNumberExplanation: {
    id: "manage-details.verify-number-explanation",
    defaultMessage: "We'll send a code to this number, now and each time you log in.",
  },
});

export const conflictMessages = defineMessages({
  verifiedNumberConflictTitle: {
    id: "verification-conflict.title",
    defaultMessage: "This number is already registered",
  },
  verifiedNumberConflictBodyTop: {
    id: "verification-conflict.body-top",
    defaultMessage: "{mobile} belongs to another account. You are logged in as:",
  },
  verifiedNumberConflictBodyBottom: {
    id: "verification-conflict.body-bottom",
    defaultMessage: "Log in with the account that {mobile} belongs to, or choose another number.",
  },
  verifiedNumberConflictLogout: { id: "verification-conflict.log-out", defaultMessage: "Log out" },
  verifiedNumberConflictRestart: {
    id: "verification-conflict.restart",
    defaultMessage: "Use another number",
  },
  verifiedNumberConflictTechSupport: {
    id: "verification-conflict.support",
    defaultMessage: "Contact support",
  },
});
