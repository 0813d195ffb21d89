/*
 * Maps each heating status to the message, icon and colour that stand for it. The table is a
 * `Record` over `HeatingStatus`, so a status added to that type does not compile until it has an
 * entry here.
 */
import type { IconType } from "@/icons/glyphs";
import type { HeatingStatus } from "@/state/heating-control/constants";
import { messages } from "@/state/heating-control/messages";
import type { MessageDescriptor } from "@/texts/messages";
import { theme } from "@/theme/theme";

export interface StatusType {
  message: MessageDescriptor;
  icon: IconType;
  fill: string;
}

const { frost, orange, evening } = theme.colors;

/**
 * Shared by OFF and FROST, so a change here shows for both.
 */
const protects: StatusType = { message: messages.infoProtect, icon: "FROST_PROTECTION", fill: frost };
const heats: StatusType = { message: messages.infoHeating, icon: "HEATING", fill: orange };

/** How a zone's status is shown. */
export const statusTypes: Record<HeatingStatus, StatusType> = {
  OFF: protects,
  FROST: protects,
  PREHEATING: heats,
  HEATING: heats,
  HEATING_REACHED: { message: messages.infoReached, icon: "TICK_SIMPLE", fill: evening },
};
