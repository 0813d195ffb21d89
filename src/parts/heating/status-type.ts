/*
 * Looks up the message, icon and icon colour that present a zone's heating status. The status is
 * read from the store and used as the key of a fixed table, whose Record type makes the compiler
 * ask for an entry for each possible status.
 */
import type { IconType } from "@/icons/glyphs";
import type { HeatingStatus } from "@/state/heating-control/constants";
import { messages } from "@/state/heating-control/messages";
import { getHeatingStatus } from "@/state/heating-control/readers";
import type { RootState } from "@/state/root-reducer";
import type { MessageDescriptor } from "@/texts/messages";
import { selectors, type Theme } from "@/theme/theme";

export interface StatusType {
  message: MessageDescriptor;
  icon: IconType;
  /** The colour of the icon. */
  fill: (theme: Theme) => string;
}

const { frost, orange, evening } = selectors;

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

/**
 * Gives undefined when the zone has no status, so callers need a case for showing nothing.
 * Otherwise the same status yields the same shared object.
 */
export const getStatusType = (state: RootState, { id }: { id: string }): StatusType | undefined => {
  const status = getHeatingStatus(state, id);
  return status && statusTypes[status];
};
