export default {
  "my-actions.no-actions-title": "Crea la tua prima azione",
  "my-actions.no-actions-description-bottom": "Tocca + per iniziare.",
  "my-actions.voiceover-discover-actions-button": "Aggiungi un'azione",
  "my-actions.remove": "Rimuovi {name}",
  "my-actions.remove-title": "Rimuovere “{name}”?",
  "my-actions.remove-text": "La tua casa non la eseguirà più da sola.",
  "my-actions.remove-quick-action-text": "Sparisce anche dalla tua dashboard.",
  "my-actions.no-hub": "Per le azioni serve un hub, che la tua casa non ha ancora.",
  "my-actions.hub-too-old":
    "Il tuo hub non permette di modificare questa azione. Puoi attivarla, disattivarla o rimuoverla.",
  "my-actions.app-too-old":
    "Aggiorna l'app per modificare questa azione. Puoi attivarla, disattivarla o rimuoverla.",
  "my-actions.no-heating-actions":
    "Abbassa il riscaldamento quando una finestra è aperta, o dagli un boost con un tocco.",
  "my-actions.no-hot-water-actions":
    "Scalda l'acqua con un tocco, o falla scaldare quando qualcuno torna a casa.",
  "my-actions.no-trv-actions":
    "Abbassa questo radiatore quando una finestra è aperta, o scalda la stanza con un tocco.",
  "my-actions.no-plug-actions":
    "Fai accendere o spegnere questa presa da sola, al tramonto o quando si apre una porta.",
  "my-actions.no-light-actions": "Fai accendere questa luce da sola, quando fa buio o quando entra qualcuno.",
  "my-actions.no-motion-sensor-actions":
    "Fai accendere le luci quando qualcuno passa di qui, o ricevi un avviso sul telefono.",
  "my-actions.no-contact-sensor-actions":
    "Fai accendere le luci quando si apre, o ricevi un avviso sul telefono.",
  "my-actions.no-view-actions":
    "Fai accendere le luci quando questa telecamera vede muoversi qualcosa, o falla sorvegliare solo di notte.",
};
