import { defineMessages } from "@/texts/messages";

export const peopleMessages = defineMessages({
  title: { id: "security.people.title", defaultMessage: "People" },
  inviteButtonTitle: { id: "security.people.invite-button-title", defaultMessage: "Invite" },
  userTypeOwner: { id: "security.people.user-type.owner", defaultMessage: "Owner" },
  userTypePartner: { id: "security.people.user-type.partner", defaultMessage: "Partner" },
  userTypeFamily: { id: "security.people.user-type.family", defaultMessage: "Family" },
  userTypeGuest: { id: "security.people.user-type.guest", defaultMessage: "Guest" },
  invitePending: { id: "security.people.invite-pending", defaultMessage: "Invite pending..." },
  notRead: {
    id: "security.people.not-read",
    defaultMessage: "The people of your home couldn't be read.",
  },
  pinsNotRead: {
    id: "security.people.pins-not-read",
    defaultMessage: "Your PIN couldn't be read.",
  },
});

export const profileMessages = defineMessages({
  securityAccess: {
    id: "security.people.profile.security-access",
    defaultMessage: "Security Access",
  },
  removeAccess: { id: "security.people.profile.remove-access", defaultMessage: "Remove Access" },
  leaveHome: { id: "security.people.profile.leave-home", defaultMessage: "Leave Home" },
  removeAccessContent: {
    id: "security.people.profile.remove-access.content",
    defaultMessage: "Are you sure you want to remove this user?",
  },
  leaveAccessContent: {
    id: "security.people.profile.leave-access.content",
    defaultMessage:
      "Are you sure you want to leave this home? You will no longer have access to this home’s Keepward service.",
  },
  leaveAccessClassicContent: {
    id: "security.people.profile.leave-access-classic.content",
    defaultMessage: "Are you sure you want to leave this home?",
  },
  keepwardPin: { id: "security.people.profile.keepward-pin", defaultMessage: "Keepward PIN" },
  timedAccess: { id: "security.people.profile.timed-access", defaultMessage: "Timed Access" },
  permissions: { id: "security.people.profile.permissions", defaultMessage: "Permissions" },
  invitePendingExpireText: {
    id: "security.people.profile.invitation-pending-expire",
    defaultMessage:
      "We're still waiting for the invite to be accepted. This invite will expire after 48 hours.",
  },
  invitedTwice: {
    id: "security.people.profile.invited-twice",
    defaultMessage:
      "{name} has another open invite. If you don't know whose link was sent, leave both: what isn't accepted ends by itself.",
  },
  cancelInvitationButtonText: {
    id: "security.people.profile.invitation-cancel",
    defaultMessage: "Cancel Invite",
  },
  changePhoto: { id: "security.people.profile.change-photo", defaultMessage: "Change photo" },
  mfaWarning: {
    id: "security.people.profile.mfa-warning",
    defaultMessage:
      "Note: We recommend asking your invited People to enable Two Factor Authentication via their Corvel app, and to keep their app updated.",
  },
  changeUserPhotoTitle: {
    id: "security.people.profile.change-user-photo-title",
    defaultMessage: "Change photo",
  },
  changeUserPhotoDescription: {
    id: "security.people.profile.change-user-photo-description",
    defaultMessage: "Change your profile photo",
  },
  changeRole: {
    id: "security.people.profile.change-role",
    defaultMessage: "Choose what {name} is in your home.",
  },
  aboutGuests: {
    id: "security.people.profile.about-guests",
    defaultMessage:
      "Guests only use the keypad. Whoever stops being a guest gets an invitation to the app, and loses their timed access.",
  },
  waitForRole: {
    id: "security.people.profile.wait-for-role",
    defaultMessage: "Please wait until the permissions have changed.",
  },
  notHere: {
    id: "security.people.profile.not-here",
    defaultMessage: "This person has no access to your home.",
  },
  hasCome: {
    id: "security.people.profile.has-come",
    defaultMessage: "The invite has been accepted. You'll find them in the list of people now.",
  },
  isSet: { id: "security.people.profile.pin-set", defaultMessage: "Set" },
  isNotSet: { id: "security.people.profile.pin-not-set", defaultMessage: "Not set" },
  on: { id: "security.people.profile.timed-access-on", defaultMessage: "On" },
  off: { id: "security.people.profile.timed-access-off", defaultMessage: "Off" },
});

export const inviteMessages = defineMessages({
  roleTitle: { id: "security.people.invite.role.title", defaultMessage: "Who would you like to add?" },
  detailsTitle: { id: "security.people.invite.details.title", defaultMessage: "Their details" },
  next: { id: "security.people.invite.next", defaultMessage: "Next" },
  name: { id: "security.people.invite.name", defaultMessage: "Name" },
  email: { id: "security.people.invite.email", defaultMessage: "E-mail address (optional)" },
  mobile: { id: "security.people.invite.mobile", defaultMessage: "Mobile number (optional)" },
  invalidEmail: {
    id: "security.people.invite.invalid-email",
    defaultMessage: "Please enter a valid e-mail address",
  },
  invalidMobile: {
    id: "security.people.invite.invalid-mobile",
    defaultMessage: "Please enter a valid mobile number",
  },
  useApp: { id: "security.people.can.use-app", defaultMessage: "See and control the home in the app" },
  useKeypad: { id: "security.people.can.use-keypad", defaultMessage: "Disarm the alarm with a PIN" },
  changeAlarm: { id: "security.people.can.change-alarm", defaultMessage: "Change what the alarm does" },
  managePeople: { id: "security.people.can.manage-people", defaultMessage: "Invite and manage people" },
  can: { id: "security.people.can", defaultMessage: "Can: {what}" },
  cannot: { id: "security.people.cannot", defaultMessage: "Can't: {what}" },
});

export const timedAccessMessages = defineMessages({
  title: { id: "security.people.timed-access.title", defaultMessage: "Timed Access" },
  setTimedAccess: {
    id: "security.people.timed-access.set-timed-access.title",
    defaultMessage: "Set timed access",
  },
  allDay: { id: "security.people.timed-access.all-day.title", defaultMessage: "All day" },
  setDayTitle: { id: "security.people.timed-access.set-day.title", defaultMessage: "Set days" },
  everyDaySelected: {
    id: "security.people.timed-access.set-day-value.ever-day-selected",
    defaultMessage: "Everyday",
  },
  endDateTitle: { id: "security.people.timed-access.end-date.title", defaultMessage: "End date" },
  startTitle: { id: "security.people.timed-access.start.title", defaultMessage: "Start" },
  endTitle: { id: "security.people.timed-access.end.title", defaultMessage: "End" },
  explanation: {
    id: "security.people.timed-access.explanation",
    defaultMessage: "Outside of these times, the PIN doesn't disarm the alarm.",
  },
  isOver: {
    id: "security.people.timed-access.is-over",
    defaultMessage: "The end date has passed: the PIN doesn't disarm the alarm any more.",
  },
  noEndDate: { id: "security.people.timed-access.no-end-date", defaultMessage: "None" },
  removeEndDate: { id: "security.people.timed-access.remove-end-date", defaultMessage: "Remove end date" },
  nextDay: { id: "security.people.timed-access.next-day", defaultMessage: "{time}, next day" },
  save: { id: "security.people.timed-access.save", defaultMessage: "Save" },
});

export const pinMessages = defineMessages({
  title: { id: "security-settings.my-keypad-pin.title", defaultMessage: "My keypad PIN" },
  myKeypadPINNotAvailable: {
    id: "security-settings.my-keypad-pin.not-available",
    defaultMessage: "You don't have a keypad PIN yet",
  },
  pinHidden: { id: "security-settings.my-keypad-pin.hidden", defaultMessage: "Your PIN is hidden" },
  show: { id: "security-settings.my-keypad-pin.show", defaultMessage: "Show" },
  hide: { id: "security-settings.my-keypad-pin.hide", defaultMessage: "Hide" },
  change: { id: "security-settings.my-keypad-pin.change", defaultMessage: "Change" },
  set: { id: "security-settings.my-keypad-pin.set", defaultMessage: "Set my PIN" },
});
