/**
 * Holds the Italian texts for the account pages, each under the id that messages.ts gives to the
 * English default. The keys have to match those ids letter for letter, and nothing in this
 * object's type would tell of a missing or misspelt one. Where an id ends in "-cad", the text
 * speaks of the energy display, while its twin without the ending speaks of the gas tariff. Ids
 * with "a11y" are spoken labels: "intro-button" shows "Collega account", and "intro-button-a11y"
 * adds the supplier's name. Change a visible text and its spoken twin together, so that both keep
 * saying the same.
 */
export default {
  "qv.account.link.intro-title": "Collega il tuo account energia",
  "qv.account.link.intro-subtitle": "Per i clienti di Kelvane Energy",
  "qv.account.link.intro-description-cad":
    "Accedi con l'indirizzo email e la password del tuo account online Kelvane Energy. Il display energia potrà così leggere i tuoi contatori.",
  "qv.account.link.intro-description":
    "Accedi con l'indirizzo email e la password del tuo account online Kelvane Energy. Poi ti chiederemo la tariffa del gas.",
  "qv.account.link.intro-container-a11y-cad":
    "Collega il tuo account Kelvane Energy. Accedi con l'indirizzo email e la password del tuo account online, così il display energia potrà leggere i tuoi contatori.",
  "qv.account.link.intro-container-a11y":
    "Collega il tuo account Kelvane Energy. Accedi con l'indirizzo email e la password del tuo account online. Poi ti chiederemo la tariffa del gas.",
  "qv.account.link.account-note":
    "Non hai un account online? Tocca qui per aggiungere la tariffa del gas senza account.",
  "qv.account.link.intro-button": "Collega account",
  "qv.account.link.intro-button-a11y": "Collega account Kelvane Energy",
  "qv.account.link.login-title": "Accedi a Kelvane Energy",
  "qv.account.link.login-email": "Email",
  "qv.account.link.login-password": "Password",
  "qv.account.link.login-email-error": "Inserisci l'indirizzo email del tuo account.",
  "qv.account.link.login-forgot-password": "Password dimenticata?",
  "qv.account.link.login-button": "Accedi",
  "qv.account.link.login-system-error-toast":
    "Al momento il tuo account Kelvane Energy non è raggiungibile. Riprova più tardi.",
  "qv.account.link.login-credentials-error-toast": "L'indirizzo email o la password non è corretta. Riprova.",
  "qv.account.link.address-title": "Scegli il tuo indirizzo",
  "qv.account.link.address-body":
    "Il tuo account ha più indirizzi. In quale abitazione si trova il display energia?",
  "qv.account.link.success-title": "Account collegato",
  "qv.account.link.success-description":
    "Il tuo account Kelvane Energy è collegato. Ora configuriamo il display energia.",
  "qv.account.link.success-button": "Continua",
  "qv.account.link.success-button-a11y": "Continua con il display energia",
  "qv.account.link.signed-in-title": "Hai effettuato l'accesso",
  "qv.account.link.signed-in-description":
    "Ora manca solo la tariffa del gas. La trovi sulla tua ultima bolletta.",
  "qv.account.link.signed-in-button": "Aggiungi tariffa del gas",
  "qv.account.link.multizone-title": "Più zone di riscaldamento",
  "qv.account.link.multizone-body":
    "Kelvane Energy non può ancora dire quanto costa riscaldare una casa con più zone. Ci dispiace.",
  "qv.account.link.error-modal.account-unavailable-title": "Account non disponibile",
  "qv.account.link.error-modal.account-unavailable-body":
    "Siamo davvero spiacenti. Al momento non possiamo accedere al tuo account Kelvane Energy. Riprova più tardi. Grazie per la pazienza.",
  "qv.account.link.error-modal.okay": "OK",
  "qv.account.link.error-modal.account-locked-title": "Account bloccato",
  "qv.account.link.error-modal.account-locked-body":
    "Il tuo account Kelvane Energy è temporaneamente bloccato dopo troppi tentativi non riusciti. Puoi aspettare qualche ora e riprovare, oppure richiedere un link per reimpostare la password.",
  "qv.account.link.error-modal.reset-password": "Reimposta password",
  "qv.account.link.error-modal.try-with-different-email": "Prova con un'altra email",
  "qv.account.link.error-modal.linking-title": "Collegamento non riuscito",
  "qv.account.link.error-modal.linking-body":
    "Siamo spiacenti, non siamo riusciti a collegare il tuo account Kelvane Energy.",
  "qv.account.link.error-modal.try-again": "Riprova",
  "qv.account.link.error-modal.call-us": "Chiamaci",
  "qv.account.link.error-modal.start-live-chat": "Avvia la chat",
  "qv.account.link.error-modal.cancel": "Annulla",
};
