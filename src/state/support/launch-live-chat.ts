import uniq from "lodash/uniq";
import { type PreChatForm, RNSalesforceChat } from "@/phone/live-chat";
import { getEnv, getEnvironmentName } from "@/state/config/environments";
import { DEFAULT_LOCALE } from "@/texts/locale";
import { getChatEquipment, getChatProduct, getChatProductVersion } from "./desk-words";

/** What a chat is about. */
export interface ChatOptions {
  /** Of the device, or a word for another subject, such as "MFA". */
  type?: string;
  model?: string;
  /** Whether there is still something that the user can try. */
  canTSBeDone?: boolean;
  /** One of `pointOfUserJourneys`. */
  pointOfUserJourney?: string;
  /** What the user has tried, for the agent. */
  transcript?: string;
  botMessage?: string;
  /** In place of the one for the user's language. */
  buttonId?: string;
}

/** Parts of a user's details. */
export interface ChatUser {
  firstName?: string;
  lastName?: string;
  email?: string;
  countryCode?: string;
  locale?: string;
}

type Region = readonly [origin: string, locale: string, currency: string];

/** As the desk files them. Spain and Canada are filed in dollars. */
const regions: Readonly<Partial<Record<string, Region>>> = {
  GB: ["GBR", "en_GB", "GBP"],
  IE: ["IRL", "", "EUR"],
  US: ["USA", "en_US", "USD"],
  ES: ["ESP", "es_ES", "USD"],
  CA: ["CAN", "en_CA", "USD"],
  FR: ["FRA", "fr_FR", "EUR"],
  IT: ["ITA", "it_IT", "EUR"],
};
const ELSEWHERE: Region = ["Unknown", "en_GB", "GBP"];

/** What the chat is about, in one line. */
export const getChatSubject = ({ type = "", model, pointOfUserJourney }: ChatOptions): string =>
  uniq([getChatProduct(type) || type, getChatEquipment(model), pointOfUserJourney].filter(Boolean)).join(
    " - ",
  );

export function createChatForm(options: ChatOptions, { countryCode = "" }: ChatUser): PreChatForm {
  const [origin, locale, currencyISOCode] = regions[countryCode] ?? ELSEWHERE;
  return {
    subject: getChatSubject(options),
    origin: `App Self Service - ${origin}`,
    currencyISOCode,
    status: "Open",
    contactType: "Customer",
    locale,
    product: getChatProduct(options.type),
    equipment: getChatEquipment(options.model),
    version: getChatProductVersion(options.model),
    canTSBeDone: options.canTSBeDone ? "Yes" : "No",
    pointOfUserJourney: options.pointOfUserJourney ?? "",
    additionalInformation: options.transcript ?? "",
    botMessage: options.botMessage ?? "",
  };
}

interface Deployment {
  orgId?: string;
  deploymentId?: string;
  liveAgentPod?: string;
  /** By the user's locale; those for troubleshooting by locale, "-ts-" and environment. */
  buttonId?: Readonly<Record<string, string>>;
}

const readDeployment = () => (getEnv()?.liveChat ?? {}) as Deployment;
const localeOf = ({ locale }: ChatUser) => locale || DEFAULT_LOCALE;

/** Leads to the agents for devices that don't work, where the desk has any for the user's language. */
export function getTroubleshootingButtonId(user: ChatUser): string | undefined {
  const environment = getEnv()?.environment ?? getEnvironmentName();
  return readDeployment().buttonId?.[`${localeOf(user)}-ts-${environment}`];
}

/** Opens a chat with the support desk over the app. Calls back when nobody can take it. */
export function launchLiveChat(options: ChatOptions, user: ChatUser, onUnavailable: () => void): void {
  const { orgId = "", deploymentId = "", liveAgentPod = "", buttonId } = readDeployment();
  const { firstName = "", lastName = "", email = "", countryCode } = user;
  const button = options.buttonId ?? buttonId?.[localeOf(user)] ?? "";
  RNSalesforceChat.configLaunch(createChatForm(options, user), {
    email,
    name: `${firstName} ${lastName}`,
    countryCode,
  });
  RNSalesforceChat.configChat(orgId, deploymentId, button, liveAgentPod, firstName);
  RNSalesforceChat.launch(onUnavailable);
}
