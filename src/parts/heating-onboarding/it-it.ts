export default {
  "heating.onboarding.banner": "Configura Corvel Warm Wise",

  "heating.onboarding.sheet.title": "Corvel Warm Wise",
  "heating.onboarding.sheet.body": "Per iniziare con Corvel Warm Wise ci serve qualcosa da te",
  "heating.onboarding.sheet.start": "Inizia",
  "heating.onboarding.sheet.later": "Lo farò più tardi",

  "heating.onboarding.get-started": "Inizia con Corvel Warm Wise",
  "heating.onboarding.get-started-body": "Per iniziare con Corvel Warm Wise ci serve qualcosa da te.",
  "heating.onboarding.not-read": "Non siamo riusciti a sapere che cosa hai già fatto.",
  "heating.onboarding.gas-tariff": "Tariffa e consumo di gas",
  "heating.onboarding.gas-tariff-body": "Aggiungi la tariffa e il consumo annuo",
  "heating.onboarding.gas-tariff-body-complete": "Tariffa aggiunta",
  "heating.onboarding.a11y-link-account":
    "Collega il tuo account. Tocca due volte per collegare il tuo account Kelvane Energy.",
  "heating.onboarding.home-profile": "Profilo della casa",
  "heating.onboarding.home-profile-body": "Parlaci della tua casa",
  "heating.onboarding.home-profile-body-complete": "Profilo della casa completato",
  "heating.onboarding.a11y-home-profile": "Profilo della casa. Tocca due volte per parlarci della tua casa.",
  "heating.onboarding.heating-alerts": "Warmtrace",
  "heating.onboarding.heating-alerts-body": "Configura gli avvisi sul riscaldamento",
  "heating.onboarding.a11y-heating-alerts":
    "Avvisi sull'efficienza del riscaldamento. Tocca due volte per configurarli.",
  "heating.onboarding.sms": "SMS",
  "heating.onboarding.push": "notifiche dell'app",
  "heating.onboarding.email": "email",
  "heating.onboarding.cost-tracker": "Spendmark",
  "heating.onboarding.cost-tracker-body": "Imposta il tuo obiettivo di risparmio",
  "heating.onboarding.cost-tracker-body-complete": "Obiettivo di risparmio: {savingsPercentage}%",
  "heating.onboarding.a11y-cost-tracker": "Spendmark. Tocca due volte per calcolare il tuo budget mensile.",
  "heating.onboarding.a11y-done": "Fatto. Tocca due volte per iniziare a usare Spendmark",
};
