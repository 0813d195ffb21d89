import { defineMessages } from "@/texts/messages";

export const keypadMessages = defineMessages({
  title: { id: "security.people.keypad.title", defaultMessage: "Set PIN" },
  pinTitleDefault: {
    id: "security.people.keypad.pin-title-default",
    defaultMessage: "What **unique** PIN would you like to assign to {name}?",
  },
  pinTitleConfirm: {
    id: "security.people.keypad.pin-title-confirm",
    defaultMessage: "Confirm New PIN",
  },
  enterUniqPin: {
    id: "security.people.keypad.enter-uniq-pin",
    defaultMessage: "What **unique** PIN would you like to assign to {name}?",
  },
  enterUniqPinConfirm: {
    id: "security.people.keypad.enter-uniq-pin-confirm",
    defaultMessage: "Confirm **unique** PIN of {name}!",
  },
  pinErrorDoesNotMach: {
    id: "security.people.keypad.pin-error-does-not-match",
    defaultMessage: "PIN doesn't match",
  },
  chooseAnother: {
    id: "security.people.keypad.choose-another",
    defaultMessage: "Choose another PIN",
  },
  buttonTitleNext: { id: "security.people.keypad.button-next", defaultMessage: "Next" },
  buttonTitleDone: { id: "security.people.keypad.button-done", defaultMessage: "Done" },
  sendInvite: { id: "security.people.keypad.send-invite", defaultMessage: "Send invite" },
  smsCopy: {
    id: "security.people.keypad.sms-copy",
    defaultMessage:
      "Hi {recipient},\n\nI'd like to invite you to join my home with Corvel.\n\nTo get started you need to create your own Corvel account to gain access.\n\n1. Get the Corvel app: {appUrl}\n\n2. If you don't have a Corvel account, create one in the Corvel app. You'll receive an email afterwards to activate your account.\n\n3. Then accept the invite here:",
  },
});
