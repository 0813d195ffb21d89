/*
 * Builds the settings in which Britain, Ireland and Italy differ from the defaults. findCountry
 * picks a builder by country code and hands it the function that turns a path into an address, so
 * the same country can be built for different sites. Britain and Ireland share features and office
 * hours, while Italy writes out its own.
 */
import type { ConfigTree } from "./merge-config";

/** The address of a page for people on the service's own site. */
type PageAddress = (path: string) => string;

/**
 * Reaches Britain and Ireland through britishFeatures. Italy sets the same two flags to false
 * itself, so a flag added here needs a decision there too.
 */
const troubleshooting = {
  heatingOfflineTroubleshootingEnabled: true,
  hubOfflineTroubleshootingEnabled: true,
};
/**
 * Ireland uses this very object as well: a change here applies to both countries, and nobody may
 * modify it in place.
 */
const britishFeatures = { textControl: true, ...troubleshooting, homekitEnabled: true };

/**
 * The message is for people and the times are for code, so they have to be changed together.
 * Sunday has no entry, as in the message.
 */
const britishHours = {
  message: "Monday to Friday 9am - 7pm, Saturday 9am - 5pm",
  weekdays: { start: "09:00", end: "19:00" },
  saturday: { start: "09:00", end: "17:00" },
};

/**
 * These are paths without a site, unlike what page returns. An empty prefix gives
 * /my/orders-and-returns, and /ie gives /ie/my/orders-and-returns.
 */
const accountPages = (prefix: string) => ({
  paymentMethodsUri: `${prefix}/my/payment_methods`,
  appointmentsUri: `${prefix}/my/appointments`,
  ordersUri: `${prefix}/my/orders-and-returns`,
  addressBookUri: `${prefix}/my/addresses`,
});

/** The categories of questions in their order, each with a page of its own. */
const faqLinks = (page: PageAddress) =>
  Object.fromEntries(
    [
      ["heating", "heating"],
      ["hubs", "hubs"],
      ["lights", "lights"],
      ["plugs", "plugs"],
      ["sensors", "sensors"],
      ["cameras", "cameras"],
      ["keepward", "keepward"],
      ["leak", "leak-sensor"],
      ["evCharging", "car-charging"],
      ["accessories", "accessories"],
      ["general", "general"],
    ].map(([category, path], order) => [category, { order, url: page(`help/questions/${path}`) }]),
  );

/**
 * The pattern for mobile numbers is a string, hence the doubled backslashes. It takes 07700 900100
 * as 07700, 900 and 100, and +44 7700 900100 with +44 7700 as its first part; a number that starts
 * with 0044 fails. tellaroFaqLinks is an object by category here but a single address in the other
 * countries, so its readers must cope with both. In it, leak gets order 7 and the page
 * leak-sensor: the order is the place in the list, counted from 0.
 */
const gb = (page: PageAddress): ConfigTree => ({
  currencySymbol: "£",
  features: britishFeatures,
  help: {
    liveChat: true,
    officeHours: britishHours,
    accountDetails: { supportNumber: "020 7946 0100" },
    supportTelephoneNumber: "020 7946 0100",
    deviceOfflineTelephoneNumber: "020 7946 0101",
    offers: { supportNumber: "020 7946 0110", fraudCap: 1000 },
    heatSage: { appointmentNumber: "020 7946 0111" },
    leakSensor: { appointmentNumber: "020 7946 0112" },
    jobAppointment: { supportNumber: "020 7946 0113" },
    customOfflineConfig: {
      heatsage: { phoneNumber: "020 7946 0111" },
      corvelcamera: { phoneNumber: "020 7946 0114" },
    },
    supportEmail: "help@corvel.example",
    privacyLink: page("privacy"),
    communityUrl: page("community"),
    communityEnabled: true,
  },
  products: {
    offline: { contactOptions: ["livechat"] },
    leakdetector: {
      contact: {
        contactHours: "08:00 - 21:00, seven days a week",
        installation: { phone: "020 7946 0112" },
        offline: { phone: "020 7946 0112", livechat: true },
        troubleshooting: { phone: "020 7946 0112" },
      },
    },
  },
  recipes: { notifications: { sms: true } },
  textControl: {
    internationalNumber: "+44 7700 900100",
    localNumber: "07700 900100",
    supportNumber: "020 7946 0100",
    mobileRegex: "^(\\+44\\s?7\\d{3}|\\(?07\\d{3}\\)?)\\s?\\d{3}\\s?\\d{3}$",
  },
  mimic: { salesNumber: "020 7946 0115" },
  troubleshooting: {
    plumberNumberQK: "020 7946 0116",
    plumberNumberNonQK: "020 7946 0117",
    plumberUrlNonQK: page("plumbers"),
  },
  myAccount: { countryPrefix: "+44", phonePlaceholder: "e.g. 07XXXXXXXXX" },
  webview: accountPages(""),
  shop: { url: page("shop") },
  whatChangedUrl: page("app/changes"),
  tellaroFaqLinks: faqLinks(page),
});

/** What other countries must not take over from the values that hold everywhere else. */
const withoutBritishNumbers = (supportNumber?: string): ConfigTree => ({
  mixergy: { contactPhone: supportNumber },
  troubleshooting: {
    deviceOfflineSupportNumber: supportNumber,
    engineerNumberZEV: supportNumber,
    engineerNumberQK: supportNumber,
    engineerNumberNonQK: supportNumber,
    heatingCostTrackerSupportNumber: supportNumber,
  },
});

/**
 * The spread puts one Irish number into all six entries of withoutBritishNumbers. It fills the
 * whole mixergy and troubleshooting keys, so a troubleshooting key written further down would
 * replace those numbers instead of adding to them. The mobile pattern accepts 085 555 0100 as well
 * as the forms with 353, +353 and 00353; numberPrefix has to agree with it.
 */
const ie = (page: PageAddress): ConfigTree => ({
  ...withoutBritishNumbers("+353 20 915 0100"),
  currencySymbol: "€",
  iconLocaleSuffix: "UK",
  features: britishFeatures,
  help: {
    liveChat: true,
    officeHours: britishHours,
    accountDetails: { supportNumber: "+353 20 915 0100" },
    supportTelephoneNumber: "+353 20 915 0100",
    deviceOfflineTelephoneNumber: "+353 20 915 0101",
    supportEmail: "help.ie@corvel.example",
    termsConditionsLink: page("ie/terms"),
    privacyLink: page("ie/privacy"),
  },
  products: { offline: { contactOptions: ["livechat"] } },
  recipes: { notifications: { sms: true } },
  textControl: {
    internationalNumber: "+353 85 555 0100",
    localNumber: "085 555 0100",
    supportNumber: "+353 20 915 0100",
    mobileRegex: "(^00353\\s?8\\d{1}|^\\+?353\\s?8\\d{1}|^\\(?08\\d{1}\\)?)\\s?\\d{3}\\s?\\d{4}",
    numberPrefix: { local: "08", international: "+3538" },
  },
  myAccount: { countryPrefix: "+353", phonePlaceholder: "e.g. 08XXXXXXXX" },
  webview: accountPages("/ie"),
  shop: { url: page("ie/shop") },
  whatChangedUrl: page("ie/app/changes"),
  tellaroFaqLinks: page("ie/help/questions"),
  uservoice: { subdomain: "corvel-ie" },
});

/**
 * Called without a number, withoutBritishNumbers still yields its keys, each undefined. The phone
 * numbers under help are written as undefined for the same reason: leaving a key out would not say
 * that Italy has no such number. The features are likewise set to false rather than omitted. With
 * liveChat off, email is the one contact option.
 */
const it = (page: PageAddress): ConfigTree => ({
  ...withoutBritishNumbers(),
  currencySymbol: "€",
  iconLocaleSuffix: "EU",
  features: {
    mimicMode: false,
    mimicModeFirstTimeModal: false,
    setPin: false,
    heatingOfflineTroubleshootingEnabled: false,
    hubOfflineTroubleshootingEnabled: false,
  },
  help: {
    liveChat: false,
    officeHours: {
      message: "dal lunedì al venerdì, dalle 9 alle 17",
      weekdays: { start: "09:00", end: "17:00" },
    },
    supportEmail: "aiuto@corvel.example",
    supportTelephoneNumber: undefined,
    deviceOfflineTelephoneNumber: undefined,
    accountDetails: { supportNumber: undefined, supportEmail: "aiuto@corvel.example" },
    termsConditionsLink: page("it/condizioni"),
    privacyLink: page("it/privacy"),
    amazonAppstoreLink: page("it/app/amazon"),
    trvHeatOnDemand: page("it/help/calore-su-richiesta"),
    trvCalibrationFAQ: page("it/help/calibrazione"),
  },
  products: { offline: { contactOptions: ["email"] } },
  myAccount: { countryPrefix: "+39", phonePlaceholder: "+39 3XXXXXXXX" },
  shop: { url: page("it/shop") },
  whatChangedUrl: page("it/app/changes"),
  tellaroFaqLinks: page("it/help/domande"),
  uservoice: { subdomain: "corvel-it" },
  supportLinks: {
    thermostatOffline: page("it/help/termostato"),
    hubOffline: page("it/help/hub"),
  },
});

/**
 * Keys must be in lower case, because findCountry lowers the code first: GB finds gb. A code
 * without an entry, such as FR, gives undefined instead of an error.
 */
const countries: Record<string, typeof gb | undefined> = { gb, ie, it };

/** What differs from country to country. */
export const findCountry = (code: string, page: PageAddress) => countries[code.toLowerCase()]?.(page);
