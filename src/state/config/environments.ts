import type { IdentityPool } from "@/api/identity/identity-client";
import { devConsole, TAGS } from "@/log/dev-console";
import { CookieStore } from "@/storage/cookie-store";
import { type ConfigTree, mergeConfig } from "./merge-config";

/** Addresses and keys of the real services, by environment, from the settings file that the build reads. */
declare const __ENVIRONMENT_SETTINGS__: Record<string, ConfigTree>;
declare const __DEFAULT_ENVIRONMENT__: string;
/** A build for a real service knows nothing of the simulated home. */
declare const __IS_FOR_SERVICE__: boolean;
/** Where the simulated home answers on this machine. */
declare const __HOME_PORT__: number;

export const DEFAULT_ENVIRONMENT = __DEFAULT_ENVIRONMENT__;

const simulatedHome = () => `${location.protocol}//${location.hostname}:${__HOME_PORT__}`;

const switchOn = (...names: string[]) => Object.fromEntries(names.map((name) => [name, true]));

const always = ["heatSageV2", "heatSageWifi"];
const security = ["securityUser", "installSecurity"];
const STAGING_CERTIFICATES = { lqc: { certStatusEndpoint: "acs-staging/csr" } };

/** What each account of the simulated home shows. */
const describeAccounts = () =>
  Object.entries({
    owner: "three homes",
    guest: "a home that others run",
    sms: "signs in with an SMS",
    authenticator: "signs in with an authenticator app",
    code: "signs in with a code by e-mail",
    italy: "another country",
    new: "a home without devices",
  }).map(([name, description]) => ({
    username: `${name}@example.com`,
    password: "simulated-home",
    description,
  }));

/** Ids such as those of the video service. */
const nameVideos = () =>
  Object.fromEntries(
    [
      "settingUpWhenInSleepAndAwayMode",
      "settingUpThenInSleepAndAwayMode",
      "corvelKeepwardCorvel",
      "settingUpHomeMode",
      "whatIsMultiTriggerInModeSettings",
      "addingExistingDevicesToYourKeepward",
      "installingYourCorvelSiren",
      "installingYourCorvelKeypad",
      "howToUseYourCorvelKeypad",
      "invitingFamilyFriendsToYourKeepward",
      "adjustTheCountdown",
      "howToGetStarted",
      "howToSetupModes",
    ].map((name, place) => [name, `simulated${String(place).padStart(2, "0")}`]),
  );

/** The desk has one group of agents for each language, and others for devices that don't work. */
const nameChatButtons = () =>
  Object.fromEntries(
    ["en-GB", "en-IE", "ie-IE", "it-IT"].flatMap((locale, place) => [
      [locale, `573SIMULATED${String(place).padStart(3, "0")}`],
      [`${locale}-ts-local`, `573SIMULATEDT${String(place).padStart(2, "0")}`],
    ]),
  );

/** The simulated home on the developer's own machine. Its keys open nothing else. */
const local = (): ConfigTree => ({
  ...STAGING_CERTIFICATES,
  api: `${simulatedHome()}/1.0/`,
  webAccount: simulatedHome(),
  ssoDomain: simulatedHome(),
  platformIncidentMessagesUrl: `${simulatedHome()}/incidents/`,
  appRatingApi: `${simulatedHome()}/dev/config.json`,
  homeService: `${simulatedHome()}/homes/`,
  cameraGateway: `${simulatedHome()}/camera`,
  scheduleCostsAPI: `${simulatedHome()}/schedule-costs`,
  cameraPairing: { user: "simulated-app", password: "simulated-pairing" },
  ...(import.meta.env.DEV && { testAccounts: describeAccounts() }),
  videos: {
    player: `${simulatedHome()}/player/`,
    watch: `${simulatedHome()}/watch`,
    stills: simulatedHome(),
    ids: nameVideos(),
  },
  phoneUrl: `${simulatedHome()}/phone/`,
  LEAK_ACCESS_POINT_PASSWORD: "LEAKSENS01",
  betaFeedbackUrl: `${simulatedHome()}/beta-feedback`,
  crashReportUrl: `${simulatedHome()}/crash-reports`,
  liveChat: {
    orgId: "00DSIMULATED001",
    deploymentId: "572SIMULATED001",
    liveAgentPod: "desk.corvel.example",
    buttonId: nameChatButtons(),
  },
  analyticsUrl: `${simulatedHome()}/analytics`,
  inAppOffersApi: `${simulatedHome()}/offers/config-v3.json`,
  inAppOfferImagesApi: `${simulatedHome()}/offers/images.json`,
  boxever: { api: `${simulatedHome()}/personalisation/`, clientKey: "simulated-home" },
  contentful: {
    api: `${simulatedHome()}/content`,
    space: "simulatedhome",
    environment: "local",
    accessToken: "simulated-home",
  },
  oneCorvel: { url: `${simulatedHome()}/account/`, apiKey: "simulated-home" },
  qvo: { clientApiKey: "simulated-home", uaaBasicToken: "simulated-home" },
  features: switchOn(
    ...always,
    "addressBook",
    "appointments",
    "cameraEventThumbnailExpansion",
    "cameraWebrtcDiagnostics",
    "evChargerTroubleshooting",
    "globalConfig",
    "installAddZone",
    "installCamera",
    "paymentMethods",
    "stopSoundWhenStreamStops",
    "trvHolidayMode",
  ),
  platformConfigs: {
    local: {
      vantrelEndpoint: `${simulatedHome()}/1.0/`,
      mordellEndpoint: `${simulatedHome()}/mordell`,
      cameraEndpoint: "cameras.corvel.example",
    },
  },
  awsCognito: {
    Auth: {
      region: "local",
      userPoolId: "local_SimulatedHome",
      userPoolWebClientId: "simulated-home-app",
      endpoint: `${simulatedHome()}/identity/`,
    },
  },
});

/** What each environment is known for. Its addresses and keys come with the build. */
const ownSettings: Record<string, () => ConfigTree> = {
  development: () => ({
    ...STAGING_CERTIFICATES,
    features: switchOn(...always, "addressBook", "paymentDetails", "evChargerTroubleshooting"),
  }),
  intprod: () => ({ environment: "intprod" }),
  bk4: () => ({
    environment: "bk4",
    lqc: { certStatusEndpoint: "acs/csr" },
    features: switchOn(...always, ...security),
  }),
  "local-dev": () => ({
    ...STAGING_CERTIFICATES,
    environment: "dev",
    features: switchOn(
      ...always,
      "evChargerTroubleshooting",
      "heatingOfflineTroubleshootingEnabled",
      "hubOfflineTroubleshootingEnabled",
    ),
  }),
  ...(!__IS_FOR_SERVICE__ && { local }),
  production: () => ({ environment: "prod" }),
  staging: () => ({
    ...STAGING_CERTIFICATES,
    environment: "staging",
    features: switchOn(
      ...always,
      ...security,
      "alexaGuardEvents",
      "evChargerTestIds",
      "evChargerTroubleshooting",
      "hfmStatus",
      "invalidState",
      "keepwardMimic",
      "partnerCanChangeCameraNotifications",
      "securePasswordEnabled",
      "showWaterUsageInsightsBanner",
      "sirenBlueStatusLight",
      "sosButton",
      "ssoEnabled",
      "useUpdatedLogicForAppRatingPrompt",
    ),
  }),
};

/** In the order in which developers choose among them. A built app has only its own. */
export const environments = Object.entries(ownSettings)
  .filter(([title]) => import.meta.env.DEV || title === DEFAULT_ENVIRONMENT)
  .map(([title, own]) => ({
    title,
    settings: () => mergeConfig([own(), __ENVIRONMENT_SETTINGS__.shared, __ENVIRONMENT_SETTINGS__[title]]),
  }));

export const getEnvironmentName = () =>
  (import.meta.env.DEV && CookieStore.get("environment")) || DEFAULT_ENVIRONMENT;

/** The settings of the named environment, else of the one in force. */
export function getEnv(name = getEnvironmentName()): ConfigTree | undefined {
  const environment = environments.find(({ title }) => title === name);
  if (!environment) devConsole.error(TAGS.APP_STARTUP, `Unsupported env: ${name}`);
  return environment?.settings();
}

/** The app's name at the identity service of the environment in force, if that has one. */
export const getIdentityClientId = () => findPool(getEnv())?.userPoolWebClientId ?? "";

const findPool = (environment: ConfigTree | undefined) =>
  (environment?.awsCognito as { Auth?: IdentityPool } | undefined)?.Auth;

/** The identity service's user pool of an environment. */
export function identityPoolOf(environment: ConfigTree | undefined): IdentityPool {
  const pool = findPool(environment);
  if (!pool) throw new Error("The environment has no user pool");
  return pool;
}
