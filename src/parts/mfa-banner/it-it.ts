/**
 * Holds the Italian texts for the ids defined in mfa-banner.tsx.
 */
export default {
  "mfa-banner.title": "Autenticazione a due fattori",
  "mfa-banner.secure-now": "Proteggi ora",
  "mfa-banner.reason": "Tiene fuori gli altri, anche se conoscono la tua password.",
};
