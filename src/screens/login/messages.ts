import { defineMessages } from "@/texts/messages";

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
});
