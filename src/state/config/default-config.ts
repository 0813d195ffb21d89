/*
 * Supplies the base configuration: addresses of pages, phone numbers, polling times, product
 * limits and feature switches. createDefaultConfig first fixes the site through pagesOf and then
 * builds the whole tree with the resulting page function. The values are British where countries
 * differ, so the builders in countries.ts have to replace what doesn't hold abroad. Two things are
 * made once for the module and shared by every tree: the units of time and the week that is always
 * active.
 */
import type { ConfigTree } from "./merge-config";

/**
 * Times built from these units are in milliseconds: the expiry of alerts is 6 * 1000 = 6000. Plain
 * numbers in the tree are not, such as recommendationsHubCacheTTLHours, which counts hours.
 */
const SECOND = 1000;
/**
 * The limits on polling hang together with their intervals. In acquireDevices, 10 minutes at one
 * poll every 5 seconds leave room for about 120 polls; 3 errors in a row take some 15 seconds and
 * 12 about a minute. In installZones, 12 attempts at 5 seconds make a minute and 36 make three.
 * Whoever changes an interval shifts these times too, unless the counts change with it.
 */
const MINUTE = 60 * SECOND;

/**
 * A single entry from the start of the day with nothing after it, so the state holds until the
 * next day. All seven days refer to this same array, and every configuration to the same week:
 * changing one day in place would change them all.
 */
const allDay = [{ start: 0, value: { state: "ARM" } }];
/** An automation with this week is always active. */
const alwaysActive = {
  monday: allDay,
  tuesday: allDay,
  wednesday: allDay,
  thursday: allDay,
  friday: allDay,
  saturday: allDay,
  sunday: allDay,
};

/** The pages for people on a site. */
export const pagesOf =
  (site = "https://www.corvel.example") =>
  (path: string) =>
    `${site}/${path}`;

/**
 * The values that hold until the environment, the country or the platform say otherwise. Pages for people lie on the
 * site of the given address.
 */
export function createDefaultConfig(site?: string): ConfigTree {
  // Without a site, the default of pagesOf applies; an empty string is not replaced and would give
  // addresses that begin with a slash. The slash between site and path is added there, so the site
  // must not end with one and the paths here must not begin with one.
  const page = pagesOf(site);
  // A phone number added under troubleshooting or mixergy also belongs in withoutBritishNumbers in
  // countries.ts, or Ireland and Italy have nothing to set against the British one. Numbers under
  // help are overridden by each of the two countries itself. Britain sets no iconLocaleSuffix of
  // its own and relies on the one here. The address in securityLink ends with an open token
  // parameter, so nothing may be put after it. The entries of webview are bare paths, in the same
  // form as those of accountPages, and must not be wrapped in page.
  return {
    appUrl: page("app"),
    bookEngineerUrl: page("engineer"),
    currencySymbol: "£",
    temperatureUnit: "C",
    iconLocaleSuffix: "UK",
    ssoDomain: site,
    ssoClientId: "rn-corvel-app",
    webviewDomain: site,
    trustedDevicesUrl: page("my/devices"),
    mySubscriptionsURL: page("my/subscriptions"),
    serviceStatusUrl: page("status"),
    whatChangedUrl: page("app/changes"),
    transcodePlatformUrl: page("transcoder"),
    boilerAlertServiceURL: page("boiler-alerts"),
    customerPreferences: {
      staging: page("staging/customer-preferences"),
      production: page("customer-preferences"),
    },
    heatingCostsAPI: page("heating-costs"),
    corvelMeasurementsAPI: page("measurements"),
    insightsQueriesAPI: page("insights"),
    scheduleCostsAPI: page("schedule-costs"),
    weather: { api: page("weather") },
    // Their titles are ids of texts, since everybody may see them.
    boxeverItems: [
      {
        title: "offers.item.bulb",
        link: page("shop/lights"),
        product: ["lights", "bulb", "white"],
        quantity: 1,
      },
      { title: "offers.item.plug", link: page("shop/plugs"), product: ["plugs", "plug", "uk"], quantity: 1 },
      {
        title: "offers.item.valve",
        link: page("shop/radiator-valves"),
        product: ["heating", "valve", "white"],
        quantity: 1,
      },
    ],
    recommendationsHubCacheTTLHours: 24,
    securityLink: { url: page("invitation?token=") },
    shop: { url: page("shop") },
    webshop: { lights: page("shop/lights") },
    carbonSavings: { faqURL: page("help/carbon-savings") },
    alerts: { expiry: 6 * SECOND },
    actions: { templatesVersion: 2, defaultSchedule: alwaysActive },
    acquireDevices: {
      pollInterval: 5 * SECOND,
      patchHubInterval: 20 * SECOND,
      pollExpiry: 10 * MINUTE,
      pollErrorsBeforeWarning: 3,
      pollErrorsBeforeStop: 12,
    },
    installZones: {
      hubPollInterval: 5 * SECOND,
      attemptsBeforeWarning: 12,
      attemptsBeforeTroubleshooting: 36,
    },
    supportLinks: { hubOffline: page("help/hub-offline"), hubOfflineNA: page("na/help/hub-offline") },
    trvInstallLinks: {
      enableHoDLearnMore: page("help/heat-on-demand"),
      moreInformation: page("help/radiator-valves"),
    },
    products: {
      heating: { defaultBoostDuration: 60, defaultBoostTarget: 22, defaultTemp: 20 },
      hotwater: { defaultBoostDuration: 60 },
      bulbs: { minTemperature: 2700, maxTemperature: 6500 },
      leakdetector: {
        deviceRegistrationTimeout: 2 * MINUTE,
        pollDevicePlatformStatusTimeout: 2 * MINUTE,
      },
      offline: { contactOptions: ["email"] },
    },
    features: { globalConfig: false },
    help: {
      accountDetails: { supportNumber: "020 7946 0100" },
      boilerServiceLink: page("help/boiler-service"),
      cadLearnMore: page("help/energy-display"),
      changeBatteriesFAQUrl: page("help/valve-batteries"),
      communityEnabled: false,
      communityUrl: page("community"),
      deviceOfflineTelephoneNumber: "020 7946 0101",
      electricVehicleCharging: page("help/car-charging"),
      evChargerFAQ: page("help/car-charger"),
      findExpertLink: page("experts"),
      geolocationFaq: page("help/location-reminders"),
      helpLink: page("help"),
      homekit: { url: page("help/homekit") },
      homekitTavik1: { url: page("help/homekit-first-hub") },
      hubPlacementGuide: page("help/hub-placement"),
      ifttt: "https://ifttt.com",
      keepwardHomeUrl: page("keepward"),
      keepwardUrl: page("keepward/plans"),
      keepwardVideoUrl: page("keepward/video"),
      liveChat: false,
      mainLink: page("help"),
      mfaFaq: page("help/two-factor"),
      officeHours: {
        message: "Monday to Friday 9am - 5pm",
        weekdays: { start: "09:00", end: "17:00" },
      },
      movingHome: page("help/moving-home"),
      multizoneHeatingHelp: page("help/several-zones"),
      petFriendlyHelpUrl: page("help/pets"),
      privacyLink: page("privacy"),
      radiatorValveCheckSignalGuide: page("help/valve-signal"),
      radiatorValveGuide: page("help/radiator-valves"),
      resetValveFAQUrl: page("help/valve-reset"),
      supportEmail: "help@corvel.example",
      supportTelephoneNumber: "020 7946 0100",
      termsConditionsLink: page("terms"),
      thermostatOfflineFAQLink: page("help/thermostat-offline"),
      trvHeatOnDemand: page("help/heat-on-demand"),
      trvInstallationGuideLink: page("help/valve-installation"),
      trvUserGuideLink: page("help/valve-guide"),
      usefulTipsLink: page("help/tips"),
      webshopAccessoriesUrl: page("shop/accessories"),
      webshopLightsUrl: page("shop/lights"),
      webshopPlugsUrl: page("shop/plugs"),
      webshopSensorsUrl: page("shop/sensors"),
      webshopTRVsUrl: page("shop/radiator-valves"),
      webshopUrl: page("shop"),
    },
    troubleshooting: {
      deviceOfflineSupportNumber: "020 7946 0101",
      engineerNumberZEV: "020 7946 0102",
      engineerNumberQK: "020 7946 0103",
      engineerNumberNonQK: "020 7946 0104",
      engineerUrlNonQK: page("engineer"),
      heatingCostTrackerSupportNumber: "020 7946 0105",
    },
    heatPump: {
      daikinAuthURL: page("heat-pumps/log-in"),
      daikinRegisterDeviceURL: page("heat-pumps/register"),
      residentialControllerURL: page("heat-pumps/controller"),
      learnMoreURL: page("help/heat-pumps"),
      privacyPolicy: page("heat-pumps/privacy"),
      termsConditions: page("heat-pumps/terms"),
    },
    mixergy: {
      authURL: page("tanks/log-in"),
      registerDeviceURL: page("tanks/register"),
      createAccountURL: page("tanks/new-account"),
      contactEmail: "tanks@corvel.example",
      contactPhone: "020 7946 0106",
      userGuide: page("help/hot-water-tank"),
    },
    qvo: {
      microserviceUrl: page("supplier/service"),
      uaaTokenUrl: page("supplier/token"),
      resetPasswordURL: page("supplier/reset-password"),
      termsAndConditionsUrl: page("supplier/terms"),
    },
    webview: {
      addressBookUri: "/my/addresses",
      appointmentsUri: "/my/appointments",
      ordersUri: "/my/orders-and-returns",
      paymentMethodsUri: "/my/payment_methods",
    },
  };
}
