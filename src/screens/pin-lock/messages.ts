import { defineMessages } from "@/texts/messages";

const PIN_LENGTH_HELP = "PIN must consist of 4 numbers";
const MISMATCH = "Your new PIN codes don't match. Please check and try again.";
const WRONG_PIN = "Incorrect PIN code. Please try again.";

export const enterPinMessages = defineMessages({
  enterPin: { id: "enter-pin.title", defaultMessage: "Enter PIN" },
  forgotPin: { id: "enter-pin.forgot-pin", defaultMessage: "Forgot PIN?" },
  error: { id: "enter-pin.error", defaultMessage: WRONG_PIN },
  scanFingerprint: { id: "enter-pin.scan-fingerprint", defaultMessage: "Scan Fingerprint" },
  tryAgain: { id: "enter-pin.try-again", defaultMessage: "Try Again" },
  useScanner: {
    id: "enter-pin.use-scanner",
    defaultMessage: "Use the fingerprint scanner on your device to unlock.",
  },
  scanFace: { id: "enter-pin.scan-face", defaultMessage: "Use Face ID" },
  lookAtPhone: { id: "enter-pin.look-at-phone", defaultMessage: "Look at your phone to unlock." },
  usePinInstead: { id: "enter-pin.use-pin-instead", defaultMessage: "Use PIN instead" },
  unlock: { id: "enter-pin.unlock", defaultMessage: "Unlock Corvel" },
  waitForNetwork: {
    id: "enter-pin.wait-for-network",
    defaultMessage: "Too many wrong attempts. You'll be logged out as soon as your phone is online.",
  },
});

export const forgotPinMessages = defineMessages({
  forgotPin: { id: "forgot-pin.forgot-pin", defaultMessage: "Forgot PIN" },
  forgotText: {
    id: "forgot-pin.text",
    defaultMessage:
      "If you have forgotten your PIN, you will need to **log out** and log back in with your email and password. From there, you can change your PIN from the Settings menu.",
  },
});

export const pinLockMessages = defineMessages({
  pinLock: { id: "pin-lock.pin-lock", defaultMessage: "PIN lock" },
  choosePin: { id: "pin-lock.choose-pin", defaultMessage: "Choose a PIN" },
  reEnterPin: { id: "pin-lock.re-enter-pin", defaultMessage: "Re-enter PIN" },
  helper: { id: "pin-lock.helper", defaultMessage: PIN_LENGTH_HELP },
  confirmedPinError: { id: "pin-lock.confirm-pin-error", defaultMessage: MISMATCH },
  savePin: { id: "pin-lock.save", defaultMessage: "Save" },
});

/** The switch for each way in which phones recognise their user. */
export const biometryMessages = defineMessages({
  "Touch ID": { id: "pin-lock.touch-id", defaultMessage: "Enable Touch ID" },
  "Face ID": { id: "pin-lock.face-id", defaultMessage: "Enable Face ID" },
  Fingerprint: { id: "pin-lock.fingerprint", defaultMessage: "Enable Fingerprint" },
});

export const changePinMessages = defineMessages({
  enterNew: { id: "change-pin.enter-new", defaultMessage: "Enter new PIN" },
  fourDigits: { id: "change-pin.four-digits", defaultMessage: "Please enter 4 digits" },
  reEnterNew: { id: "change-pin.re-enter-new", defaultMessage: "Re-enter new PIN" },
  required: { id: "change-pin.required", defaultMessage: "Required" },
  save: { id: "change-pin.save", defaultMessage: "Save" },
  title: { id: "change-pin.title", defaultMessage: "Change your mobile PIN" },
  changePin: { id: "change-pin.change-pin", defaultMessage: "Change PIN" },
  changeKeypadPin: { id: "change-pin.change-keypad-pin", defaultMessage: "Change Keypad PIN" },
  enterPin: { id: "change-pin.enter-pin", defaultMessage: "Enter PIN" },
  enterOldError: { id: "change-pin.enter-old-error", defaultMessage: WRONG_PIN },
  enterNewError: {
    id: "change-pin.enter-new-error",
    defaultMessage: "New PIN cannot be the same as your old PIN, please select a different number.",
  },
  reEnterNewError: { id: "change-pin.renter-new-error", defaultMessage: MISMATCH },
  a11yChangePin: { id: "change-pin.a11y-change-pin", defaultMessage: "Double tap to change PIN" },
});
