import { getConfig, getConfigText } from "@/state/config/selectors";
import { getDeviceModel } from "@/state/devices/field-selectors";
import type { RootState } from "@/state/root-reducer";
import type { ChatOptions } from "@/state/support/launch-live-chat";
import { getUser } from "@/state/user/selectors";
import type { OfficeHours } from "./office-hours";
import { getOfflineScreenId } from "./offline-item";

/** Ways to the support, by the words of the configuration. */
export const contactOptions = { LIVE_CHAT: "livechat", PHONE: "phone", EMAIL: "email" } as const;
export type ContactOption = (typeof contactOptions)[keyof typeof contactOptions];

/** How the support can be reached, and what it will hear. */
export interface Contact extends Pick<ChatOptions, "type" | "model" | "pointOfUserJourney"> {
  /** In the order in which they are offered. */
  contactOptions: readonly ContactOption[];
  phoneNumber: string;
  emailAddress: string;
  communityEnabled: boolean;
  communityUrl: string;
  liveChatEnabled: boolean;
  officeHours?: OfficeHours;
  user: ReturnType<typeof getUser>;
  /** The screen for which reports take the talk. */
  screenId?: string;
}

/** What a screen wants otherwise than the configuration has it. */
export interface ContactWishes
  extends Pick<Contact, "contactOptions" | "type" | "model" | "pointOfUserJourney" | "screenId"> {
  /** Of the device. */
  deviceId?: string;
  phoneNumber?: string;
  emailAddress?: string;
  communityEnabled?: boolean;
  disableLiveChat?: boolean;
}

const readShared = (state: RootState) => ({
  emailAddress: getConfigText(state, "help:supportEmail"),
  communityEnabled: getConfig(state, "help:communityEnabled") === true,
  communityUrl: getConfigText(state, "help:communityUrl"),
  liveChatEnabled: getConfig(state, "help:liveChat") === true,
  officeHours: getConfig(state, "help:officeHours") as OfficeHours | undefined,
  user: getUser(state),
});

/** The ways that are there: those without a number or an address are left out, and so is a chat that is switched off. */
export function getOpenWays(contact: Contact): ContactOption[] {
  const isThere: Record<ContactOption, boolean> = {
    livechat: contact.liveChatEnabled,
    phone: contact.phoneNumber !== "",
    email: contact.emailAddress !== "",
  };
  return contact.contactOptions.filter((way) => isThere[way]);
}

export function getContact(state: RootState, wishes: ContactWishes): Contact {
  const { deviceId, disableLiveChat = false, model, ...others } = wishes;
  const shared = readShared(state);
  const contact: Contact = {
    ...others,
    ...shared,
    model: model || (deviceId && getDeviceModel(state, { id: deviceId })) || undefined,
    phoneNumber: wishes.phoneNumber || getConfigText(state, "help:accountDetails:supportNumber"),
    emailAddress: wishes.emailAddress || shared.emailAddress,
    communityEnabled: wishes.communityEnabled ?? shared.communityEnabled,
    liveChatEnabled: shared.liveChatEnabled && !disableLiveChat,
  };
  if (getOpenWays(contact).length > 0) return contact;
  // Whoever asks for help in a country without that way gets another one.
  return { ...contact, contactOptions: [contactOptions.PHONE, contactOptions.EMAIL] };
}

interface OfflineDevice {
  type: string;
  deviceId?: string;
}

/** The same for a device that can't be reached. Some types have a number of their own. */
export function getOfflineContact(state: RootState, { type, deviceId = "" }: OfflineDevice): Contact {
  const custom = (getConfig(state, `help:customOfflineConfig:${type}`) ?? {}) as Partial<Contact>;
  const general = getConfig(state, "products:offline:contactOptions") as ContactOption[] | undefined;
  return {
    ...readShared(state),
    type,
    model: getDeviceModel(state, { id: deviceId }),
    contactOptions: custom.contactOptions ?? general ?? [],
    phoneNumber: custom.phoneNumber ?? getConfigText(state, "help:deviceOfflineTelephoneNumber"),
    screenId: getOfflineScreenId(type),
  };
}
