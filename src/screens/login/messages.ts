/*
 * Holds the texts of the sign-in form, its links and the forgotten password sheet, each with an id
 * and a default wording. Several come in pairs, one to be seen and one for the screen reader.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The screen's tests find the fields and the button by the default wording, so a change to
 * "Password" or "Login" must be made there too. "1 of 2" is fixed text and doesn't follow the
 * number of options in the sheet.
 */
export const messages = defineMessages({
  title: { id: "login.title", defaultMessage: "Enter your login details" },
  usernameLabel: { id: "login.username-label", defaultMessage: "Username / email" },
  voiceoverEmailInput: { id: "login.voiceover-email-input", defaultMessage: "Enter username / email" },
  passwordLabel: { id: "login.password-label", defaultMessage: "Password" },
  voiceoverPasswordInput: { id: "login.voiceover-password-input", defaultMessage: "Enter password" },
  login: { id: "login.login", defaultMessage: "Login" },
  voiceoverLoginButton: {
    id: "login.voiceover-login-button",
    defaultMessage: "enter email and password to enable",
  },
  createAccount: { id: "login.create-account", defaultMessage: "Create Account" },
  forgotYourPassword: { id: "login.forgot-your-password", defaultMessage: "Forgotten password?" },
  forgottenPassword: { id: "login.forgotten-password", defaultMessage: "Forgotten Password" },
  voiceoverForgottenPassword: {
    id: "login.voiceover-forgotten-password-button",
    defaultMessage: "Forgotten password, 1 of 2.",
  },
  startDemo: { id: "login.start-demo", defaultMessage: "Start demo mode" },
});
