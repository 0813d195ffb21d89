/*
 * Defines the English texts of the tank's linking pages, grouped by page. The login, register and
 * success groups are passed whole into tankLink, so their key names have to match what AccountLink
 * asks for. The ids tie each text to its translation, and the Italian list has an entry for every
 * one of them. Changing an id here alone would part a text from its translation.
 */
import { defineMessages } from "@/texts/messages";

/**
 * Only the title and the button are here, under the same two keys that the heat pump's terms page
 * reads from its own messages; the text between them is in paragraphMessages.
 */
export const termsMessages = defineMessages({
  title: { id: "install-mixergy.terms.title", defaultMessage: "Before you link your tank" },
  accept: { id: "install-mixergy.terms.accept", defaultMessage: "Accept and continue" },
});

/** In the order in which they are read. */
export const paragraphMessages = defineMessages({
  intro: {
    id: "install-mixergy.terms.intro",
    defaultMessage: "With your Mixergy account linked, you run your hot-water tank from the Corvel app.",
  },
  charge: {
    id: "install-mixergy.terms.charge",
    defaultMessage: "**What we read:** how much hot water there is, and how warm the tank is.",
  },
  target: {
    id: "install-mixergy.terms.target",
    defaultMessage: "**What we change:** how much water the tank heats, and only when you ask for it.",
  },
  schedule: {
    id: "install-mixergy.terms.schedule",
    defaultMessage: "**Your schedule** stays as you have set it with Mixergy.",
  },
  dashboard: {
    id: "install-mixergy.terms.dashboard",
    defaultMessage:
      "**Your dashboard:** the tank takes the place of the hot water that is there now. You can add that again.",
  },
  people: {
    id: "install-mixergy.terms.people",
    defaultMessage: "**Who sees it:** everybody who has access to this home in the Corvel app.",
  },
  password: {
    id: "install-mixergy.terms.password",
    defaultMessage: "**Your password:** you sign in on Mixergy’s own page, so we never see it.",
  },
  maker: {
    id: "install-mixergy.terms.maker",
    defaultMessage: "**Mixergy’s own terms** go on applying to your tank and your account there.",
  },
  end: {
    id: "install-mixergy.terms.end",
    defaultMessage: "**How you end it:** remove the tank from your home in the Corvel app whenever you like.",
  },
});

/**
 * The passage between asterisks in the tip is the part that can be pressed. The sign-in page
 * passes exactly one handler for it, which opens the setting named by tipAddress, so a translation
 * should mark one passage too. The body is a single message, with its list made of line breaks and
 * bullets inside the string.
 */
export const loginMessages = defineMessages({
  title: { id: "install-mixergy.login.title", defaultMessage: "Link your Mixergy account" },
  body: {
    id: "install-mixergy.login.body",
    defaultMessage:
      "Please log into your Mixergy online account to link it with your Corvel Account.\n\nWhat you’ll need:\n\n• A Mixergy tank\n• A Mixergy account and login details\n• To have added your tank to your Mixergy account\n\nThis will allow us to access your Mixergy tank data so you can control it directly from the Corvel app.",
  },
  tip: {
    id: "install-mixergy.login.tip",
    defaultMessage: "Tip: If you don't have a Mixergy account then please **register here**",
  },
  loginButton: { id: "install-mixergy.login.button", defaultMessage: "Log in to Mixergy" },
});

/**
 * Shown for as long as the register page is open. The text stays the same while the request runs
 * and after it, as only the status indicator changes.
 */
export const registerMessages = defineMessages({
  title: {
    id: "install-mixergy.register.title",
    defaultMessage: "Linking your Mixergy and Corvel accounts",
  },
  body: { id: "install-mixergy.register.body", defaultMessage: "This might take a few moments…" },
});

/**
 * Goes beyond the three texts that the heat pump's failure page reads: contact and callLabel are
 * for reaching the support team. These are not part of AccountLink, so no shared page depends on
 * their names.
 */
export const failureMessages = defineMessages({
  title: { id: "install-mixergy.register-failed.title", defaultMessage: "Linking unsuccessful" },
  body: {
    id: "install-mixergy.register-failed.body",
    defaultMessage:
      "We’re sorry, we haven’t been able to link your accounts. Please check that your tank has been added to your Mixergy account, and try again.",
  },
  tryAgainButton: { id: "install-mixergy.register-failed.try-again", defaultMessage: "Try again" },
  contact: { id: "install-mixergy.register-failed.contact", defaultMessage: "Contact us" },
  callLabel: { id: "install-mixergy.register-failed.call-label", defaultMessage: "Talk to our support team" },
});

/**
 * The title is shown in both cases, since the accounts are linked either way. Below it stands body
 * if the tank is already among the home's products, or else notThereYet.
 */
export const successMessages = defineMessages({
  title: {
    id: "install-mixergy.register-success.title",
    defaultMessage: "Your Mixergy and Corvel accounts are now linked",
  },
  body: {
    id: "install-mixergy.register-success.body",
    defaultMessage: "You can now view your Mixergy hot water tank in the Corvel app.",
  },
  notThereYet: {
    id: "install-mixergy.register-success.not-there-yet",
    defaultMessage:
      "Your tank isn’t in the Corvel app yet. If it doesn’t appear today, check that it has been added to your Mixergy account, and link the accounts again.",
  },
});
