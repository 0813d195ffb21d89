import { STATUS_TYPES, type StatusType } from "@/components/status/status-types";
import {
  LEAK_STATUS_HIGH,
  LEAK_STATUS_LOW,
  LEAK_STATUS_USER_OVERRIDE_HIGH,
  LEAK_STATUS_USER_OVERRIDE_LOW,
} from "@/nodes/sensors/leak-statuses";
import type { MessageDescriptor } from "@/texts/messages";
import { leakSensorMessages as messages } from "./messages";

interface Shown {
  type: StatusType;
  message: MessageDescriptor;
}

const allOk: Shown = { type: STATUS_TYPES.NORMAL, message: messages.allOk };
const steadyDrip: Shown = { type: STATUS_TYPES.WARNING, message: messages.steadyDrip };
const constantFlow: Shown = { type: STATUS_TYPES.FAILURE, message: messages.constantFlow };

const shown: Partial<Record<string, Shown>> = {
  [LEAK_STATUS_LOW]: steadyDrip,
  [LEAK_STATUS_USER_OVERRIDE_LOW]: steadyDrip,
  [LEAK_STATUS_HIGH]: constantFlow,
  [LEAK_STATUS_USER_OVERRIDE_HIGH]: constantFlow,
};

/** How a page shows what the sensor tells. A leak shows until it is over, whatever the user has said to it. */
export const describeStatus = (status: string): Shown => shown[status] ?? allOk;
