/**
 * Holds the Italian texts as one flat table from message id to text. The keys have to equal the
 * ids in the message definitions letter for letter, odd spellings such as "home-hit-title",
 * "homeHit-description" and "phillips-hue-title" included, so a key can't be tidied here alone.
 * Ids joined by a hyphen, such as "works-with.alexa-title", belong to the rows of the menu, while
 * a further dot, as in "works-with.alexa.title", marks the longer explanation of a service. There
 * the numbered keys follow the order of the steps, so a step put in between shifts the texts after
 * it. The values are plain strings without placeholders.
 */
export default {
  "works-with.title": "Funziona con",
  "works-with.description":
    "Vogliamo che la tua casa intelligente sia il più semplice possibile da usare. Per questo abbiamo aperto la nostra piattaforma, così tutta la tua tecnologia lavora insieme.",
  "works-with.alexa-title": "Amazon Alexa",
  "works-with.alexa-description":
    "Collega Amazon Echo al tuo Hub Corvel e inizia a controllare la casa con la voce.",
  "works-with.home-hit-title": "Apple HomeKit",
  "works-with.homeHit-description":
    "Controlla luci, prese e riscaldamento chiedendo a Siri o con l'app Casa.",
  "works-with.google-assistant-title": "Google Assistant",
  "works-with.google-assistant-description":
    "Con Google Assistant accendi, spegni e regoli le luci Corvel. Tutto con la voce.",
  "works-with.siri-title": "Siri",
  "works-with.siri-description":
    "Controlla i dispositivi Corvel e guarda cosa vede la tua Corvel Sightra con una frase a tua scelta, grazie ai Comandi rapidi di Siri.",
  "works-with.phillips-hue-title": "Philips Hue",
  "works-with.phillips-hue-description":
    "Far lavorare insieme le luci Philips Hue e le luci Corvel nell'app Corvel è facile. Puoi anche usarle con le Azioni Corvel.",
  "works-with.ifttt-title": "IFTTT",
  "works-with.ifttt-description":
    "IFTTT mette in contatto Corvel con tutte le altre app e i dispositivi che preferisci. E la vita è un po' più semplice.",
  "works-with.already-linked": "Già collegato",
  "works-with.mixergy-title": "Mixergy",
  "works-with.mixergy-description":
    "Controlla il tuo serbatoio di acqua calda Mixergy direttamente dall'app Corvel.",

  "works-with.alexa.title": "Amazon Alexa",
  "works-with.alexa.description":
    "Corvel funziona con Alexa, l'assistente di Amazon. Collega i dispositivi Corvel al tuo Echo e controlla la casa con la voce. Basta chiedere ad Alexa.",
  "works-with.alexa.list-title": "Per iniziare",
  "works-with.alexa.list-content1": "Nell'app Alexa tocca “Altro”, poi “Skill e giochi”, e cerca Corvel.",
  "works-with.alexa.list-content2":
    "Inserisci il nome utente e la password di Corvel e segui le istruzioni sullo schermo.",
  "works-with.alexa.list-content3":
    "Una volta attivata la skill Corvel, Alexa deve trovare i tuoi dispositivi, se non l'ha già fatto. Puoi dire “Alexa, trova i dispositivi”.",
  "works-with.alexa.list-content4": "Ora viene il bello: chiedi ad Alexa di controllare Corvel.",

  "works-with.google-assistance.title": "Google Assistant",
  "works-with.google-assistance.description":
    "Corvel funziona con Google Assistant e con gli altoparlanti Google Home. Collega i dispositivi Corvel all'app Google Home e il gioco è fatto.",
  "works-with.google-assistance.list-title": "Per iniziare",
  "works-with.google-assistance.list-content1": "Apri l'app Google Home",
  "works-with.google-assistance.list-content2": "Apri “Impostazioni”, poi “Compatibile con Google”",
  "works-with.google-assistance.list-content3": "Cerca “Corvel”",
  "works-with.google-assistance.list-content4": "Inserisci i dati del tuo account Corvel",
  "works-with.google-assistance.list-content5":
    "Google Assistant si mette al lavoro. Prima sincronizza i dispositivi Corvel, poi puoi ordinarli per stanza, o semplicemente controllarli con Google Assistant.",

  "works-with.siri.title": "Comandi rapidi di Siri",
  "works-with.siri.description1":
    "Con i Comandi rapidi controlli Corvel semplicemente chiedendo a Siri su iPhone, iPad, Apple Watch o HomePod.",
  "works-with.siri.description2": "Corvel offre due tipi di comandi rapidi",
  "works-with.siri.short-cut-title1": "Comandi rapidi per Corvel Sightra",
  "works-with.siri.short-cut-description1":
    "Guarda dal vivo la tua Sightra in un attimo, chiedendo a Siri con una frase a tua scelta. Funziona su iPhone e iPad.",
  "works-with.siri.short-cut-title2": "Comandi rapidi per le Azioni rapide",
  "works-with.siri.short-cut-description2":
    "Avvia le Azioni rapide senza usare le mani, chiedendo a Siri con un nome o una frase a tua scelta. Funziona su iPhone, iPad, Apple Watch e HomePod.",
  "works-with.siri.list-title": "Per iniziare",
  "works-with.siri.list-content1":
    "Vai alle impostazioni dell'Azione rapida o della telecamera Corvel Sightra che vuoi usare con Siri.",
  "works-with.siri.list-content2":
    "Tocca “Aggiungi a Siri” (per Sightra, tocca “Comandi rapidi di Siri” e poi “Aggiungi a Siri”) e scegli una frase.",

  "works-with.ifttt.title": "IFTTT",
  "works-with.ifttt.description":
    "IFTTT sta per “If This, Then That”: se succede questo, allora fai quello. È una piattaforma che mette in contatto app e dispositivi diversi e rende la vita ancora più semplice.",
  "works-with.ifttt.list-title": "Per iniziare",
  "works-with.ifttt.list-content": "Crea un account IFTTT sul loro sito, poi cerca Corvel.",
  "works-with.ifttt.learn-more": "Scopri di più",
};
