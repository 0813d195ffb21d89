export default {
  "siri-shortcuts.add-to-screen.title": "Aggiungere ai Comandi rapidi di Siri?",
  "siri-shortcuts.add-to-screen.text":
    "Se registri una frase per questa azione rapida, potrai usarla con Siri e la tua voce. È facoltativo: puoi farlo anche più tardi.",
  "siri-shortcuts.add-to-screen.finish": "Fine",
  "siri-shortcuts.splash.ok": "OK",
  "siri-shortcuts.splash.announcing": "Novità",
  "siri-shortcuts.splash.title": "Comandi rapidi di Siri",
  "siri-shortcuts.splash.subtitle": "Novità",
  "siri-shortcuts.splash.text":
    "Registra una frase per usare le azioni rapide o guardare la telecamera Sightra con Siri.\n\nPer iniziare, apri le azioni rapide o le impostazioni della telecamera Sightra.",
  "siri-shortcut.unknow-camera.title":
    "Questa telecamera non sembra esistere più. L'hai disinstallata? In caso contrario, prova a creare di nuovo questo comando rapido",
  "siri-shortcut.error-running-shortcut.title": "Qualcosa è andato storto.",
  "siri-shortcut.camera.prompt":
    "Registra una frase per guardare subito la diretta della telecamera con Siri.",
  "a11y.finish-adding-to-siri": "Tocca due volte per aggiungere a Siri",
  "siri.permission-alert.title": "I comandi rapidi di Siri sono disattivati.",
  "siri.permission-alert.body":
    "Per usare i comandi vocali, attiva l'impostazione sulla privacy nell'app Comandi Rapidi.",
  "siri.go-to-shortcuts-app": "Vai all'app Comandi Rapidi",
  "siri.go-to-corvel-app-settings": "Vai alle impostazioni dell'app Corvel",
  "siri.not-now": "Non ora",
};
