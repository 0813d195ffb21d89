export default {
  "permission-error.alert.title": "Ulteriori informazioni di sicurezza",
  "permission-error.alert.body":
    "Per proteggere al meglio il tuo account, vorremmo accedere ad alcune informazioni del tuo dispositivo. L'autorizzazione per le telefonate ci permette di leggere il tuo numero e i dati del tuo operatore, così sappiamo che nessun altro sta cercando di accedere al tuo account. Non la useremo per fare o gestire telefonate. Se la neghi potrai comunque usare l'app Corvel, ma il tuo account sarà un po' meno sicuro.",
  "permission-error.alert.denied.title": "Non concessa",
  "permission-error.alert.denied.body":
    "Dato che in passato hai negato questa autorizzazione, per rendere più sicuro il tuo account devi concederla nelle impostazioni del telefono: Impostazioni => App => Corvel => Autorizzazioni => Telefono => Consenti.",
  "permission-error.grant-permission": "Concedi l'ulteriore autorizzazione di sicurezza",
  "permission-error.take-me-to-settings": "Impostazioni",
  "permission-error.continue": "Continua",
  "camera.permissions.open-settings": "Apri le impostazioni",
  "camera.permissions.photos-restricted": "Questo telefono non permette alle app di usare le sue foto.",
  "camera.permissions.microphone-denied":
    "Per parlare attraverso la telecamera, permetti a Corvel di usare il microfono nelle impostazioni del telefono.",
};
