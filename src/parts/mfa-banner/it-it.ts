export default {
  "mfa-banner.title": "Autenticazione a due fattori",
  "mfa-banner.secure-now": "Proteggi ora",
};
