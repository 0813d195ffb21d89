import { getIsUserTypeFamily } from "@/state/homes/selectors";
import { getClosedReason } from "@/state/permissions/closed-reason";
import type { RootState } from "@/state/root-reducer";
import type { MessageDescriptor } from "@/texts/messages";
import { monitoringMessages } from "./messages";

/** Why a camera can't be told now to watch, or not to; nothing when it can. */
export const getMonitoringClosedReason = (state: RootState, id: string): MessageDescriptor | undefined =>
  getClosedReason(state, id) ?? (getIsUserTypeFamily(state) ? monitoringMessages.notForFamily : undefined);
