/**
 * Maps message ids to Italian texts as one flat object. The savings target ids match those in
 * savings-messages.ts, where the same text stands in English, so an id changed on one side no
 * longer finds its partner. Names in braces, {value} and {savingPercentage}, must stay
 * untranslated, because target-choice.tsx fills them by name: a percentage of 15 gives "Ora è
 * selezionato 15%". The slider texts repeat its limits, 0 to 20 in steps of 5, and have to change
 * with the constants there. Line breaks belong to the texts: modal-description2 holds its own
 * blank line, while sub-title and sub-title2 are joined by savings-target.tsx.
 */
export default {
  "qv.account.link.enter-unit-rate": "Inserisci il prezzo unitario del gas",
  "qv.account.link.check-unit-rate": "Controlla il prezzo unitario del gas",
  "qv.account.link.non-zero-body-1": "Per continuare inserisci un valore diverso da zero.",
  "qv.account.link.non-zero-body-2": "Un valore zero si presenta così\n(ad es. 0 o 000 o 0,000)",
  "qv.account.link.ok": "OK",
  "qv.account.link.low-unit-rate-body-1":
    "Il numero inserito sembra basso.\nDi solito il prezzo unitario del gas è compreso tra 1p e 50p.",
  "qv.account.link.low-unit-rate-body-2":
    "Controlla di aver inserito il valore corretto e il punto decimale.",
  "qv.account.link.change-number": "Cambia numero",
  "qv.account.link.number-correct": "Il numero è corretto",
  "qv.account.link.high-unit-rate-body-1":
    "Il numero inserito sembra alto.\nDi solito il prezzo unitario del gas è compreso tra 1p e 50p.",
  "qv.account.link.high-unit-rate-body-2":
    "Controlla di aver inserito il valore corretto e il punto decimale.",
  "qv.account.link.enter-standing-charge": "Inserisci la quota fissa",
  "qv.account.link.check-standing-charge": "Controlla la quota fissa",
  "qv.account.link.low-standing-charge-body-1":
    "Il numero inserito sembra basso.\nDi solito la quota fissa è compresa tra 9p e 99p",
  "qv.account.link.low-standing-charge-body-2": "Controlla di aver inserito il valore corretto.",
  "qv.account.link.high-standing-charge-body-1":
    "Il numero inserito sembra alto.\nDi solito la quota fissa è compresa tra 9p e 99p",
  "qv.account.link.high-standing-charge-body-2": "Controlla di aver inserito il valore corretto.",
  "qv.account.link.enter-annual-consumption": "Inserisci il consumo annuo",
  "qv.account.link.check-annual-consumption": "Controlla il consumo annuo",
  "qv.account.link.low-annual-consumption-body-1":
    "Il numero inserito sembra basso.\nPer la maggior parte delle case il consumo annuo va da 4000 kWh a 60000 kWh.",
  "qv.account.link.low-annual-consumption-body-2": "Controlla di aver inserito il valore corretto.",
  "qv.account.link.high-annual-consumption-body-1":
    "Il numero inserito sembra alto.\nPer la maggior parte delle case il consumo annuo va da 4000 kWh a 60000 kWh.",
  "qv.account.link.high-annual-consumption-body-2": "Controlla di aver inserito il valore corretto.",

  "gas-tariff.supplier.title": "Chi ti fornisce il gas?",
  "gas-tariff.supplier.body-1":
    "Calcoliamo i costi del riscaldamento dalla tua tariffa del gas e da quanto gas usi.",
  "gas-tariff.supplier.body-2":
    "Se il tuo gas è di Kelvane Energy, puoi prima accedere al tuo account. Poi servono tre numeri dell'ultima bolletta.",
  "gas-tariff.supplier.kelvane": "Kelvane Energy",
  "gas-tariff.supplier.other": "Un altro fornitore",

  "gas-tariff.intro.title": "Aggiungi la tariffa del gas",
  "gas-tariff.intro.body": "Per dirti quanto costa il riscaldamento ci servono tre numeri:",
  "gas-tariff.intro.item-1": "il prezzo unitario del gas, in pence per kWh",
  "gas-tariff.intro.item-2": "la quota fissa, in pence al giorno",
  "gas-tariff.intro.item-3": "quanto gas usi in un anno, in kWh",
  "gas-tariff.intro.where": "Li trovi nell'ultima bolletta del gas o nell'app del tuo fornitore.",
  "gas-tariff.intro.tip": "La bolletta può chiamare l'uso annuo “consumo annuo stimato”.",
  "gas-tariff.intro.later": "Se i prezzi cambiano, puoi aggiornarli nelle impostazioni di Spendmark.",

  "gas-tariff.unit-rate.title": "Prezzo unitario del gas",
  "gas-tariff.unit-rate.body":
    "Quanto paghi per ogni kWh di gas? La bolletta lo riporta in pence, ad esempio 7,42.",
  "gas-tariff.unit-rate.label": "Prezzo unitario in pence per kWh",
  "gas-tariff.standing-charge.title": "Quota fissa",
  "gas-tariff.standing-charge.body":
    "Quanto paghi ogni giorno, a prescindere dal gas che usi? La bolletta lo riporta in pence.",
  "gas-tariff.standing-charge.label": "Quota fissa in pence al giorno",
  "gas-tariff.standing-charge.none": "Nessuna quota fissa",
  "gas-tariff.consumption.title": "Uso annuo di gas",
  "gas-tariff.consumption.body": "Quanto gas usa la tua casa in un anno?",
  "gas-tariff.consumption.label": "Uso annuo in kWh",
  "gas-tariff.no-number": "Usa solo cifre, e una virgola per i decimali, ad esempio 12,5.",
  "gas-tariff.save": "Salva",

  "gas-tariff.completed.title": "Tariffa aggiunta",
  "gas-tariff.completed.detail": "Grazie. Ora calcoliamo quanto costerà il tuo riscaldamento.",

  "heating-savings-target-onboarding.title": "Imposta un obiettivo di risparmio",
  "heating-savings-target-onboarding.sub-title":
    "Per aiutarti a risparmiare, ti invieremo consigli per scaldare la casa nel modo più efficiente possibile. Continua così e raggiungeremo i tuoi obiettivi.",
  "heating-savings-target-onboarding.sub-title.a11.hint":
    "Tocca due volte per impostare l'obiettivo di risparmio tra 0% e 20%",
  "heating-savings-target-onboarding.slider.title": "Obiettivo di risparmio",
  "heating-savings-target-onboarding.slider.sub-title": "Imposta quanto vuoi risparmiare",
  "heating-savings-target-onboarding.total.label": "Il tuo risparmio in 12 mesi",
  "heating-savings-target-onboarding.information":
    "Ora guarda come può variare ogni mese il budget per il riscaldamento.",
  "heating-savings-target-onboarding.budget.btn": "Vedi i miei budget mensili",
  "heating-savings-target-onboarding.modal.title": "Sei sicuro di non voler risparmiare?",
  "heating-savings-target-onboarding.modal.sub-title":
    "Il livello di risparmio attuale è 0%. Sei sicuro di non voler provare a risparmiare sul riscaldamento?",
  "heating-savings-target-onboarding.modal.yes.btn": "Sì",
  "heating-savings-target-onboarding.modal.adjust.btn": "Cambia livello di risparmio",
  "heating-savings-target-onboarding.modal.ok.btn": "OK",
  "heating-savings-target-onboarding.substantial.modal.title": "Pronto a cambiare qualcosa?",
  "heating-savings-target-onboarding.substantial.modal.sub-title":
    "Risparmiare così tanto è possibile, ma richiede cambiamenti notevoli nel modo in cui scaldi la casa. Noi però ti aiuteremo.",
  "heating-savings-target-onboarding.substantial.modal.sub-title2":
    "Che si tratti di modificare il programma o di abbassare un po' la temperatura, ti daremo i consigli più efficaci.",

  "hct-savings-target-settings.title": "Obiettivo di risparmio",
  "hct-savings-target-settings.sub-title":
    "Cambia la percentuale di risparmio per aggiornare il budget di questo mese e dei prossimi. Ti invieremo consigli per aiutarti a raggiungere l'obiettivo.",
  "hct-savings-target-settings.slider.title": "Obiettivo di risparmio",
  "hct-savings-target-settings.slider-sub-title": "Imposta quanto vuoi risparmiare.",
  "hct-savings-target-settings.total-label": "Il tuo risparmio in 12 mesi",
  "hct-savings-target-settings.budget-button": "Aggiorna i budget mensili",
  "hct-savings-target-settings.currency-symbol": "£{value}",
  "hct-savings-target-settings.modal-title": "Sei sicuro di non voler risparmiare?",
  "hct-savings-target-settings.modal-description":
    "Il livello di risparmio attuale è 0%. Sei sicuro di non voler provare a risparmiare sul riscaldamento?",
  "hct-savings-target-settings.modal-title2": "Pronto a cambiare qualcosa?",
  "hct-savings-target-settings.modal-description2":
    "Risparmiare così tanto è possibile, ma richiede cambiamenti notevoli nel modo in cui scaldi la casa. Noi però ti aiuteremo.\n\nChe si tratti di modificare il programma o di abbassare un po' la temperatura, ti daremo i consigli più efficaci.",
  "hct-savings-target-settings.modal-yes-button": "Sì",
  "hct-savings-target-settings.modal-cancel-button": "Annulla",
  "hct-savings-target-settings.modal-ok-button": "OK",
  "hct-savings-target-settings.a11y.value-selector":
    "Cursore dell'obiettivo di risparmio. Le opzioni sono 0, 5, 10, 15 e 20 %. Ora è selezionato {savingPercentage}%.",

  "heating-onboarding.forecast-error.title": "Non possiamo ancora calcolare i tuoi budget",
  "heating-onboarding.forecast-error.description":
    "Il tuo obiettivo di risparmio è salvato. La previsione dei costi può richiedere un po' di tempo: torna più tardi. Se ancora non c'è, chiamaci.",
  "heating-onboarding.forecast-error.call-us": "Chiamaci",
  "heating-onboarding.forecast-error.not-now": "Non ora",
  "heating-onboarding.monthly-budgets.header": "I tuoi budget mensili",
  "heating-onboarding.monthly-budgets.text":
    "Il riscaldamento costa di più d'inverno che d'estate, e il tuo budget segue le stagioni. Puoi cambiare il budget di ogni mese in Spendmark.",
  "heating-onboarding.monthly-budgets.done": "Fatto",
  "heating-onboarding.monthly-budgets.budget": "Fino a ",

  "heating-alerts-onboarding.title": "Heating Warmtrace",
  "heating-alerts-onboarding.body":
    "Controlleremo la tua casa 24 ore su 24 per capire con quanta efficienza si scalda.",
  "heating-alerts-onboarding.item1": "Ti avviseremo se la casa non si scalda con la solita rapidità.",
  "heating-alerts-onboarding.item2": "Alcune semplici domande ti aiuteranno a capire perché.",
  "heating-alerts-onboarding.item3": "Ti daremo consigli per rimediare e migliorare. ",
};
