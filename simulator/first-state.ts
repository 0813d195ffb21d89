import type { Circle } from "@/api/home-service";
import { CLEANER } from "./alarm/devices";
import type { Automation } from "./automations/record";
import type { Device } from "./device";
import { everyKindOfDevice, fewDevices, harbourDevices } from "./families";
import { withFirstHub } from "./hub/devices";
import type { Verifier } from "./password-proof";

/** What a user is in a home. A guest sees it and changes nothing. */
const userTypes = ["OWNER", "PARTNER", "FAMILY", "GUEST"] as const;
export type UserType = (typeof userTypes)[number];
export const isUserType = (type: unknown): type is UserType => userTypes.some((known) => known === type);

/** What the identity service asks for besides the password, or in its place. */
export type Challenge =
  "SMS_MFA" | "SOFTWARE_TOKEN_MFA" | "MFA_SETUP" | "NEW_PASSWORD_REQUIRED" | "EMAIL_CODE";

/** A phone that needs no second factor any more. It proves itself with a password that only it knows. */
export interface TrustedPhone {
  key: string;
  groupKey: string;
  name: string;
  verifier: Verifier;
  /** In seconds. */
  createdAt: number;
  signedInAt: number;
}

export interface Account {
  id: string;
  /** Only of those who chose one. For all others it is their e-mail address. */
  username?: string;
  email: string;
  mobile: string;
  /** Whether a code has shown that the number is the user's. */
  isMobileProved: boolean;
  phone: string;
  firstName: string;
  lastName: string;
  locale: string;
  password: string;
  pin: string;
  challenge?: Challenge;
  /** Whether the service proves new contact details with a code. */
  isVerifying: boolean;
  /** What the user is in each home, by the home's id. */
  homes: Record<string, UserType>;
  /** It stays the same when the user leaves it. */
  primaryHomeId?: string;
  /** The home that the app has read last. */
  currentHomeId?: string;
  alerts: Record<string, unknown>;
  media: { allowAnalyticsSharing: boolean };
  /** What the app keeps with the account, by name. */
  attributes: Map<string, unknown>;
  trustedPhones: TrustedPhone[];
  picture?: Picture;
}

/** Somebody who uses the keypad and has no account. */
interface ExternalUser {
  id: string;
  nickname: string;
  email?: string;
  mobile?: string;
}

export interface Invitation {
  id: string;
  /** What its link holds. */
  token: string;
  recipient: string;
  userType: string;
  /** In milliseconds. */
  createdAt: number;
  accepted?: boolean;
}

export interface Picture {
  bytes: Buffer;
  etag: string;
}

export interface Home {
  id: string;
  name: string;
  address: string;
  location: { country: string; latitude: number; longitude: number; timeZone: string };
  hubId?: string;
  devices: Device[];
  /** For how long its devices have been there. */
  monthsInUse: number;
  /** Once somebody has asked for them. */
  automations?: Automation[];
  /** Whom the alarm calls in each mode. */
  circles: Record<string, Circle[]>;
  externalUsers: ExternalUser[];
  invitations: Invitation[];
  /** The keypad's PINs by user id. */
  pins: Record<string, string>;
  /** Those that the keypad doesn't know yet. */
  newPins: Record<string, string>;
  profile: Record<string, unknown>;
  picture?: Picture;
  /** How this home shows its people, by their ids. */
  portraits: Record<string, { picture?: Picture }>;
}

export const PASSWORD = "simulated-home";
/** The code in every message that the services send. */
export const CODE = "123456";

const account = (
  name: string,
  firstName: string,
  lastName: string,
  homes: Account["homes"],
  rest: Partial<Account> = {},
): Account => ({
  id: `user-${name}`,
  email: `${name}@example.com`,
  mobile: "07700900123",
  isMobileProved: true,
  phone: "02079460123",
  firstName,
  lastName,
  locale: "en-GB",
  password: PASSWORD,
  pin: "",
  isVerifying: true,
  homes,
  primaryHomeId: Object.keys(homes)[0],
  alerts: {},
  media: { allowAnalyticsSharing: false },
  attributes: new Map(),
  trustedPhones: [],
  ...rest,
});

/** Settings of somebody who has used the app for long, so that no news covers the home. */
const hasSeenNews = (): Partial<Account> => ({
  attributes: new Map([
    [
      "app-settings:",
      {
        "seen-water-usage-insights": true,
        "seen-keepward-lite": true,
        "first-time-mimic-mode-modal": true,
        HCT_ONBOARDING_COMPLETE: true,
        "HFA_ONBOARDING_COMPLETE-elm-road": true,
      },
    ],
  ]),
});

export const firstAccounts = (): Account[] => [
  account(
    "owner",
    "Olivia",
    "Marsh",
    { "elm-road": "OWNER", "harbour-view": "PARTNER", "oak-farm": "FAMILY" },
    { username: "Olivia77", ...hasSeenNews() },
  ),
  account("guest", "George", "Finch", { "elm-road": "GUEST" }, { mobile: "07700900124", ...hasSeenNews() }),
  account("sms", "Sara", "Marsh", { "elm-road": "PARTNER" }, { mobile: "07700900125", challenge: "SMS_MFA" }),
  account(
    "authenticator",
    "Adam",
    "Marsh",
    { "elm-road": "FAMILY" },
    { mobile: "07700900126", challenge: "SOFTWARE_TOKEN_MFA" },
  ),
  account(
    "code",
    "Clara",
    "Marsh",
    { "elm-road": "FAMILY" },
    { mobile: "07700900127", challenge: "EMAIL_CODE" },
  ),
  account(
    "italy",
    "Ilaria",
    "Conti",
    { "via-verdi": "OWNER" },
    { locale: "it-IT", isVerifying: false, mobile: "+393331234567", phone: "+390212345678" },
  ),
  account("new", "Noah", "Reed", { "mill-lane": "OWNER" }, { mobile: "07700900128", isMobileProved: false }),
];

const LONDON = { country: "GB", latitude: 51.5, longitude: -0.1, timeZone: "Europe/London" };
const MILAN = { country: "IT", latitude: 45.5, longitude: 9.2, timeZone: "Europe/Rome" };

export const home = (id: string, name: string, address: string, rest: Partial<Home> = {}): Home => ({
  id,
  name,
  address,
  location: LONDON,
  devices: [],
  monthsInUse: 0,
  circles: { sos: [], asleep: [], away: [] },
  externalUsers: [],
  invitations: [],
  pins: {},
  newPins: {},
  profile: {},
  portraits: {},
  ...rest,
});

const withHub = (hubId: string, devicesOf: (hubId: string) => Device[]) => ({
  hubId,
  devices: devicesOf(hubId),
});

export const firstHomes = (now: number): Home[] => [
  home("elm-road", "Elm Road", "12 Elm Road\nLondon\nN1 1AA", {
    ...withHub("elm-road-hub", everyKindOfDevice),
    monthsInUse: 26,
    profile: {
      type: "SEMI_DETACHED",
      bedrooms: "THREE",
      occupants: "FOUR",
      age: "1919_TO_1944",
      heatingFuel: ["GAS"],
      hotWaterFuel: ["GAS"],
      cookingFuel: ["ELECTRICITY"],
      // The app doesn't know it.
      loftInsulation: "FULL",
    },
    pins: { "user-owner": "1357", "user-authenticator": "8642", [CLEANER]: "5050" },
    externalUsers: [{ id: CLEANER, nickname: "Rosa", mobile: "07700900129" }],
    invitations: [
      {
        ...{ id: "invitation-of-ines", token: "invitation-of-ines-to-elm-road" },
        ...{ recipient: "Ines", userType: "FAMILY", createdAt: now },
      },
    ],
  }),
  home("harbour-view", "Harbour View", "3 Harbour View\nFalmouth", {
    ...withHub("harbour-view-hub", (hubId) => withFirstHub(hubId, harbourDevices(hubId))),
    monthsInUse: 5,
  }),
  home("oak-farm", "Oak Farm", "Oak Farm\nHay-on-Wye", withHub("oak-farm-hub", fewDevices)),
  home("via-verdi", "Via Verdi", "Via Verdi 8\nMilano", { location: MILAN }),
  home("mill-lane", "Mill Lane", "40 Mill Lane\nLeeds"),
];

export const firstFlags = () => ({
  RealTimeHubEnabled: true,
  BoilerServiceOffer: true,
  BetaLabs: true,
  BetaLabsFeatureDashboardEvolution: true,
  CADBudget: true,
  heatingCostCalculator: true,
  heatingHistory: true,
  HeatingMultizoneHistoryEnabled: true,
  HeatingEfficiencyAlerts: true,
  HeatingOnboarding: true,
  TRVOnboardingV2: true,
  EVCharging: true,
  EVSafeChargeEnabled: true,
  InstallMixergy: true,
  ShowCADInstallPoC: true,
});

export const firstGlobalConfig = () => ({
  features: {
    evChargerTroubleshooting: true,
    globalConfig: true,
    securityReportDownloadAll: true,
    sirenBlueStatusLight: true,
    ssoEnabled: true,
  },
});
