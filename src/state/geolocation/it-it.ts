/**
 * Holds the Italian texts of the heating reminders, by message id. The ids are those of the
 * English defaults in messages.ts, so an id that changes there has to change here too. Names in
 * braces are filled in when a text is shown and must stay as they are, though the words around
 * them may move: {value} takes the reason of a failed activation, {zone} a zone's name and
 * {temperature, number} a number written in the manner of the language. The texts for leaving
 * speak of lowering the heating and those for arriving of raising it, so the two sets can't be
 * exchanged.
 */
export default {
  "heating-geolocation.turn-on": "Attiva la posizione",
  "heating-geolocation.card-body": "Ti avviseremo se sei uscito lasciando acceso il riscaldamento",
  "heating-geolocation.card-body-full":
    "Una casa vuota non ha bisogno di essere calda. Fai sapere all'app quando esci e quando stai tornando: ti ricorderemo di abbassare il riscaldamento, o di alzarlo in tempo.\n\nUsiamo la tua posizione solo per questo, e puoi disattivarla quando vuoi.",
  "heating-geolocation.set-up": "Configura",
  "geolocation.activation":
    "Possiamo ricordarti di abbassare il riscaldamento quando esci di casa, e di alzarlo quando stai tornando.{break}Per attivare i promemoria devi essere a casa: il telefono ricorda dove si trova e avvisa quando superi le distanze che scegli.",
  "geolocation.activate": "Attiva i promemoria",
  "geolocation.permission-denied":
    "Il telefono non permette a Corvel di sapere dove ti trovi, quindi non possiamo ricordarti il riscaldamento quando esci o quando torni.{break}Puoi cambiarlo nelle impostazioni del telefono: permetti a Corvel di usare la tua posizione in ogni momento.",
  "geolocation.help": "Come si fa",
  "geolocation.a11y-help": "Apre la nostra pagina di aiuto nel browser",
  "geolocation.distance": "Distanza da casa",
  "geolocation.activation-error": "Non è stato possibile attivare i promemoria del riscaldamento. ({value})",
  "geolocation.enable-permission":
    "Per ricevere i promemoria del riscaldamento, permetti a Corvel di usare la tua posizione nelle impostazioni del telefono.",
  "geolocation.enable-location-services":
    "I servizi di localizzazione del telefono sono disattivati. Attivali e riprova.",
  "geolocation.always-allow":
    "Possiamo avvisarti quando esci o quando torni solo se Corvel può usare la tua posizione in ogni momento. Puoi permetterlo nelle impostazioni del telefono.",
  "geolocation.pick-again": "Apri le impostazioni",
  "geolocation.change-heating-generic": "Vuoi cambiare il riscaldamento?",
  "geolocation.arriving-title": "Stai tornando a casa?",
  "geolocation.leaving-title": "Stai uscendo?",
  "geolocation.changeHeating": "Il riscaldamento è impostato su {temperature, number}°. Tocca per cambiarlo.",
  "geolocation.changeZoneHeating":
    "{zone}: la temperatura impostata è {temperature, number}°. Tocca per cambiarla.",
  "geolocation.changeMultiZoneHeatingLeaving":
    "Più zone sono impostate su una temperatura superiore a {temperature, number}°. Tocca per abbassarla.",
  "geolocation.changeMultiZoneHeatingArriving":
    "Più zone sono impostate su una temperatura inferiore a {temperature, number}°. Tocca per alzarla.",
  "geolocation.arriving-body": "Vuoi alzare il riscaldamento?",
  "geolocation.leaving-body": "Vuoi abbassare il riscaldamento?",
  "geolocation.changeZoneHeatingLeaving":
    "{zone}: la temperatura impostata è {temperature, number}°. Tocca per abbassarla.",
  "geolocation.changeZoneHeatingArriving":
    "{zone}: la temperatura impostata è {temperature, number}°. Tocca per alzarla.",
};
