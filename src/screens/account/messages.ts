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
  unprovedNumber: {
    id: "account-security.unproved-number",
    defaultMessage: "We don't know yet whether this number is yours. **Verify your mobile number**",
  },
  missingNumber: {
    id: "account-security.missing-number",
    defaultMessage: "We have no number yet to which codes can go. **Add your mobile number**",
  },
  trustedDevices: { id: "account-security.trusted-devices", defaultMessage: "Trusted devices" },
  trustedDevicesHint: {
    id: "account-security.trusted-devices-hint",
    defaultMessage: "No code is asked for on these",
  },
});

export const trustedDeviceMessages = defineMessages({
  title: { id: "trusted-device.title", defaultMessage: "Great, this is now a trusted device." },
  subtitle: {
    id: "trusted-device.subtitle",
    defaultMessage:
      "Logins from this device are now automatically authenticated. You can manage your trusted devices through **Account Security** in the menu.",
  },
  done: { id: "trusted-device.done", defaultMessage: "Done" },
});

export const trustedDeviceListMessages = defineMessages({
  title: { id: "trusted-device-list.title", defaultMessage: "Your trusted devices" },
  content: {
    id: "trusted-device-list.content",
    defaultMessage:
      "These personal devices are recognised as trusted, making it quicker and easier to log in. **Learn more**",
  },
  thisDeviceTitle: { id: "trusted-device-list.this-device", defaultMessage: "This device" },
  othersTitle: { id: "trusted-device-list.others", defaultMessage: "Others" },
  lastSeen: {
    id: "trusted-device-list.last-seen",
    defaultMessage: "Last seen: {formattedDate}\nip: {ip}",
  },
  unknownDeviceName: { id: "trusted-device-list.unknown-device-name", defaultMessage: "unknown" },
  confirmTitle: { id: "trusted-device-list.confirm.title", defaultMessage: "Confirm" },
  areYouSure: {
    id: "trusted-device-list.are-you-sure",
    defaultMessage: "Are you sure you want to remove device: {name}?",
  },
  notRead: {
    id: "trusted-device-list.not-read",
    defaultMessage: "Your trusted devices couldn't be read.",
  },
  noDeviceTitle: { id: "trusted-device-list.no-device.title", defaultMessage: "No trusted devices" },
  noDeviceContent: {
    id: "trusted-device-list.no-device.content",
    defaultMessage:
      " You have no trusted devices at the moment. Devices become trusted after logging in with Two Factor Authentication.",
  },
});

export const verificationSuccessMessages = defineMessages({
  title: { id: "verification-success.title", defaultMessage: "Your mobile number is verified" },
  number: { id: "verification-success.number", defaultMessage: "Mobile number" },
  recommendation: {
    id: "verification-success.recommendation",
    defaultMessage: "Your home is safest when nobody can log in with your password alone.",
  },
  switchedOn: {
    id: "verification-success.switched-on",
    defaultMessage: "Two Factor Authentication is on",
  },
  questionTitle: {
    id: "verification-success.question.title",
    defaultMessage: "Leave without Two Factor Authentication?",
  },
  question: {
    id: "verification-success.question",
    defaultMessage: "With it, whoever learns your password still can't get into your home.",
  },
  switchOn: { id: "verification-success.switch-on", defaultMessage: "Switch it on" },
  notNow: { id: "verification-success.not-now", defaultMessage: "Not now" },
});

export const editMessages = defineMessages({
  updateSuccess: { id: "manage-details.update-success", defaultMessage: "The change was successful." },
  emailUpdateSuccess: {
    id: "manage-details.email-update-success",
    defaultMessage:
      "Email/username updated successfully. You will be logged out automatically. Please log in using your new email ID and existing password",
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
  codeUnknown: {
    id: "manage-details.code-unknown",
    defaultMessage: "We don't know yet whether a code is on its way to {value}.",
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
