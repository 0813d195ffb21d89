/**
 * Holds the Italian texts of the account-linking pages, each under the id of its message. An id
 * has to be the same here as in the message definitions, letter for letter, even where the makers
 * differ: one has "daikin-login.login-button", the other "login.button". Double asterisks mark the
 * passages that are shown in bold or can be pressed, so they must stay in pairs and in the order
 * of their handlers. The name in {number} is a placeholder and must not be translated. Line breaks
 * and bullets are part of the text itself.
 */
export default {
  "account-links.address-failed": "Al momento non possiamo aprire la pagina di accesso. Riprova.",
  "account-links.ask-again": "Riprova",
  "account-links.refused":
    "L'accesso non è stato completato, quindi gli account non sono collegati. Puoi accedere di nuovo.",
  "account-links.call": "Chiama {number}",
  "account-links.cancel-call": "Annulla",

  "install-heat-pump.terms.title": "Prima di collegare la pompa di calore",
  "install-heat-pump.terms.subtitle":
    "Ecco in breve che cosa comporta il collegamento. Trovi tutto nei nostri **termini e condizioni** e nella nostra **informativa sulla privacy**.",
  "install-heat-pump.terms.accept": "Accetta e continua",
  "install-heat-pump.terms.read-title": "Che cosa leggiamo",
  "install-heat-pump.terms.read-energy":
    "Quanta **energia** consuma la pompa di calore e quanto calore ne ricava.",
  "install-heat-pump.terms.read-temperatures": "Le **temperature** che misura dentro e fuori casa.",
  "install-heat-pump.terms.use-title": "Che cosa ne facciamo",
  "install-heat-pump.terms.use-charts":
    "Ti mostriamo quanto rende la pompa di calore, per giorno, settimana e anno. **Non la controlliamo**: continui a farlo tu come prima.",
  "install-heat-pump.terms.need-title": "Che cosa ti serve",
  "install-heat-pump.terms.need-account": "Un **account Daikin** a cui è stata aggiunta la pompa di calore.",
  "install-heat-pump.terms.need-box": "Il **dispositivo di monitoraggio Daikin**, connesso a Internet.",
  "install-heat-pump.terms.need-trial": "Un posto nella **sperimentazione Corvel per le pompe di calore**.",
  "install-heat-pump.terms.people-title": "Chi vede i dati",
  "install-heat-pump.terms.people-home": "Tutti coloro che hanno accesso a questa casa nell'app Corvel.",
  "install-heat-pump.terms.end-title": "Come interrompere il collegamento",
  "install-heat-pump.terms.end-remove":
    "Rimuovi la pompa di calore dalla tua casa nell'app Corvel quando vuoi.",
  "install-heat-pump.terms.end-password":
    "Accedi sulla pagina di Daikin, quindi **non vediamo mai la tua password**.",
  "install-heat-pump.daikin-login.title": "Collega il tuo account Daikin",
  "install-heat-pump.daikin-login.body":
    "Accedi al tuo account Daikin online per collegarlo al tuo account Corvel.\n\nChe cosa ti serve:\n\n• Dispositivo di monitoraggio Daikin\n• Dati di accesso Daikin\n• Partecipare alla sperimentazione Corvel per le pompe di calore\n\nCosì potremo accedere alle tue unità Daikin e mostrarti informazioni sui prodotti e sui consumi.",
  "install-heat-pump.daikin-login.tip":
    "Suggerimento: devi creare un account Daikin e aggiungere i tuoi prodotti con un adattatore LAN Daikin, via Ethernet o Wi-Fi. **Scopri di più**",
  "install-heat-pump.daikin-login.login-button": "Accedi a Daikin",
  "install-heat-pump.daikin-register.title": "Stiamo collegando i tuoi account Daikin e Corvel",
  "install-heat-pump.daikin-register.body": "Potrebbe volerci qualche istante…",
  "install-heat-pump.register-failed.title": "Collegamento non riuscito",
  "install-heat-pump.register-failed.body":
    "Ci dispiace, non siamo riusciti a collegare i tuoi account.\n\nVerifica di aver fatto quanto segue e riprova:\n\n• Aggiunto la pompa di calore all'**app Daikin per il controllo residenziale**\n• Installato il pacchetto di monitoraggio Daikin\n\nSe ancora non riesci a collegare gli account, contatta direttamente il tuo installatore.",
  "install-heat-pump.register-failed.try-again-button": "Riprova",
  "install-heat-pump.register-success.title": "I tuoi account Daikin e Corvel sono ora collegati",
  "install-heat-pump.register-success.body":
    "Ora hai accesso a tutte le informazioni su riscaldamento ed energia dei tuoi prodotti Daikin.",
  "install-heat-pump.register-success.not-there-yet":
    "La pompa di calore non è ancora nell'app Corvel. Se non compare entro oggi, verifica che sia stata aggiunta al tuo account Daikin e collega di nuovo gli account.",

  "install-mixergy.terms.title": "Prima di collegare il serbatoio",
  "install-mixergy.terms.accept": "Accetta e continua",
  "install-mixergy.terms.intro":
    "Con l'account Mixergy collegato gestisci il serbatoio dell'acqua calda dall'app Corvel.",
  "install-mixergy.terms.charge":
    "**Che cosa leggiamo:** quanta acqua calda c'è e quanto è caldo il serbatoio.",
  "install-mixergy.terms.target":
    "**Che cosa cambiamo:** quanta acqua riscalda il serbatoio, e solo quando lo chiedi tu.",
  "install-mixergy.terms.schedule": "**Il tuo programma** resta come l'hai impostato con Mixergy.",
  "install-mixergy.terms.dashboard":
    "**La tua dashboard:** il serbatoio prende il posto dell'acqua calda che c'è ora. Puoi aggiungerla di nuovo.",
  "install-mixergy.terms.people":
    "**Chi vede i dati:** tutti coloro che hanno accesso a questa casa nell'app Corvel.",
  "install-mixergy.terms.password":
    "**La tua password:** accedi sulla pagina di Mixergy, quindi non la vediamo mai.",
  "install-mixergy.terms.maker":
    "**I termini di Mixergy** continuano a valere per il serbatoio e per il tuo account.",
  "install-mixergy.terms.end":
    "**Come interrompere il collegamento:** rimuovi il serbatoio dalla tua casa nell'app Corvel quando vuoi.",
  "install-mixergy.login.title": "Collega il tuo account Mixergy",
  "install-mixergy.login.body":
    "Accedi al tuo account Mixergy online per collegarlo al tuo account Corvel.\n\nChe cosa ti serve:\n\n• Un serbatoio Mixergy\n• Un account Mixergy e i dati di accesso\n• Aver aggiunto il serbatoio al tuo account Mixergy\n\nCosì potremo accedere ai dati del serbatoio Mixergy e potrai controllarlo direttamente dall'app Corvel.",
  "install-mixergy.login.tip": "Suggerimento: se non hai un account Mixergy, **registrati qui**",
  "install-mixergy.login.button": "Accedi a Mixergy",
  "install-mixergy.register.title": "Stiamo collegando i tuoi account Mixergy e Corvel",
  "install-mixergy.register.body": "Potrebbe volerci qualche istante…",
  "install-mixergy.register-failed.title": "Collegamento non riuscito",
  "install-mixergy.register-failed.body":
    "Ci dispiace, non siamo riusciti a collegare i tuoi account. Verifica che il serbatoio sia stato aggiunto al tuo account Mixergy e riprova.",
  "install-mixergy.register-failed.try-again": "Riprova",
  "install-mixergy.register-failed.contact": "Contattaci",
  "install-mixergy.register-failed.call-label": "Parla con la nostra assistenza",
  "install-mixergy.register-success.title": "I tuoi account Mixergy e Corvel sono ora collegati",
  "install-mixergy.register-success.body":
    "Ora puoi vedere il tuo serbatoio dell'acqua calda Mixergy nell'app Corvel.",
  "install-mixergy.register-success.not-there-yet":
    "Il serbatoio non è ancora nell'app Corvel. Se non compare entro oggi, verifica che sia stato aggiunto al tuo account Mixergy e collega di nuovo gli account.",
};
