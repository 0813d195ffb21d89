/**
 * Gives the Italian wording for both hub journeys, the setup of a new hub and the replacement of
 * an old one. The keys are the message ids from messages.ts in this folder, and the two tables
 * cover the same ids, so an id renamed there has to be renamed here too. Steps that both journeys
 * share, such as the place, the power and the end, appear once under the ids of the new hub's
 * journey; the introduction has a wording for each. The {name} in the first troubleshooting
 * balloon is a placeholder and must keep its exact spelling, while the words around it may move
 * freely.
 */
export const hubsTexts = {
  "keepward.install-tavik2.intro.title": "Dai vita alla tua casa",
  "keepward.install-tavik2.intro.help-text":
    "Collega i tuoi prodotti Corvel e controllali a distanza con l'app su telefono, tablet o portatile.",
  "keepward.install-tavik2.intro.get-started": "Inizia",
  "keepward.install-tavik2.intro.learn-more": "Scopri di più",
  "keepward.install-tavik2.location-tips.title": "Dove metterlo",
  "keepward.install-tavik2.location-tips.help-text":
    "Scegli uno spazio aperto vicino al router, a circa un metro da terra, non in un armadio o in un altro spazio chiuso.",
  "keepward.install-tavik2.location-tips.next": "Avanti",
  "keepward.install-tavik2.power.title": "Collega l'hub alla corrente e poi al router",
  "keepward.install-tavik2.power.help-text":
    "Quando è acceso, vedrai una luce verde lampeggiante sopra l'hub.",
  "keepward.install-tavik2.power.next": "Avanti",
  "keepward.install-tavik2.power.no-lights": "Nessuna luce",
  "keepward.install-hubs.shared.hub-id.title": "Inserisci il tuo ID hub",
  "keepward.install-hubs.shared.hub-id.help-text":
    "L'ID hub è formato dai 6 caratteri che trovi sotto l'hub.",
  "keepward.install-hubs.shared.hub-id.next": "Avanti",
  "keepward.install-tavik2.hub-id-fail.title": "L'ID hub non è valido",
  "keepward.install-tavik2.hub-id-fail.help-text":
    "Riprova, e controlla di aver inserito l'ID che trovi sul retro dell'hub.",
  "keepward.install-tavik2.hub-id-fail.try-again": "Riprova",
  "keepward.install-tavik2.hub-id-fail.help": "Aiuto",
  "keepward.install-tavik2.complete.title": "Configurazione di Corvel Tavik 2 Hub completata",
  "keepward.install-tavik2.complete.help-text":
    "Ora puoi configurare altri dispositivi Corvel che hanno bisogno di un hub.",
  "keepward.install-tavik2.complete.install-another-device": "Installa un altro dispositivo",
  "keepward.install-tavik2.complete.exit": "Esci dalla configurazione di Keepward",
  "keepward.install-tavik2.troubleshooting.title": "Assistenza",
  "keepward.install-tavik2.troubleshooting.balloon-1":
    "Ciao {name}, troviamo il problema con qualche semplice passo",
  "keepward.install-tavik2.troubleshooting.balloon-2": "L'interruttore a muro è acceso?",
  "keepward.install-tavik2.troubleshooting.balloon-3": "Spegni e riaccendi l'interruttore a muro",
  "keepward.install-tavik2.troubleshooting.balloon-4": "Vedi una luce verde sopra l'hub?",
  "keepward.install-tavik2.troubleshooting.yes": "Sì",
  "keepward.install-tavik2.troubleshooting.no": "No",
  "keepward.install-tavik1-to-tavik2.intro.title": "Dai vita alla tua casa",
  "keepward.install-tavik1-to-tavik2.intro.help-text": "Stai passando al nostro hub più avanzato.",
  "keepward.install-tavik1-to-tavik2.intro.warning":
    "Durante la sostituzione lascia entrambi gli hub accesi e connessi a Internet",
  "keepward.install-tavik1-to-tavik2.intro.get-started": "Inizia",
  "keepward.install-tavik1-to-tavik2.intro.learn-more": "Scopri di più",
  "keepward.install-tavik1-to-tavik2.migrating.title": "Sostituzione dell'hub",
  "keepward.install-tavik1-to-tavik2.migrating.help-text":
    "Ci vorranno circa 20 minuti. Ti avviseremo quando avremo finito. Puoi lasciare l'app mentre prepariamo tutto, ma lascia entrambi gli hub accesi e connessi a Internet.",
  "keepward.install-tavik1-to-tavik2.migration-failed.title": "Sostituzione dell'hub non riuscita",
  "keepward.install-tavik1-to-tavik2.migration-failed.help-text": "Contatta la nostra assistenza clienti.",
  "keepward.install-tavik1-to-tavik2.migration-failed.try-again": "Riprova",
  "keepward.install-tavik1-to-tavik2.migration-failed.help": "Aiuto",
};
