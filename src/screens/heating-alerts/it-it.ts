export default {
  "hfm.info.title": "Efficienza del riscaldamento: tutto ok",
  "hfm.info.body":
    "Uno dei modi in cui valutiamo l'efficienza del riscaldamento è capire quanto tempo passa dall'accensione prima che la temperatura della casa cominci a salire. Meno tempo ci vuole, più la tua casa è efficiente\u200B",
  "hfm.info.last-period": "Ultimo periodo di riscaldamento significativo:",
  "hfm.info.last-period.time": "{date}",
  "hfm.info.heating-time": "La tua casa ha cominciato a scaldarsi in {value} min!",
  "hfm.info.heating-time.body":
    "In base all'uso recente del riscaldamento, ci aspettiamo che questo cominci entro **{value} minuti** dall'accensione, quindi puoi stare tranquillo.",
  "hfm.info.learn-more": "Scopri di più",
  "hfm.info.no-data": "Nessun dato disponibile",
  "hfm.info.a11y-graph": "Temperatura della stanza, da {first}° alle {start} a {last}° alle {end}",
  "hfm.learn-more.title": "Che cosa succede quando accendi il riscaldamento?",
  "hfm.learn-more.body":
    "Quando si accende il riscaldamento, la casa non si scalda subito: la caldaia ha bisogno di tempo per scaldare i termosifoni, e il calore per scaldare la casa. Quanto ci vuole dipende da molti fattori, come l'ora del giorno, la qualità dell'isolamento e da quanto tempo il riscaldamento era spento.\n\nAnche altri fattori, come i depositi nei termosifoni o porte e finestre lasciate aperte, influiscono su quanto la casa resta calda. ",
  "hfm.learn-more.body-end":
    "La tecnologia brevettata Heating Warmtraces controlla di continuo i dati del tuo impianto tenendo conto di questi fattori, e ti dice se nota qualcosa di insolito.",
  "hfm.learn-more.a11y-drawing": "Il riscaldamento si accende, e dopo un po' la stanza comincia a scaldarsi",

  "heating-alerts-onboarding.settings.title": "Preferenze di notifica",
  "heating-alerts-onboarding.settings.body":
    "Come vuoi essere avvisato se la tua casa non si scalda con la solita rapidità?",
};
