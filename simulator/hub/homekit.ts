import { DateTime } from "luxon";
import { homeKitStatusTypes } from "@/nodes/hub/homekit";
import type { Attributes } from "../attributes";

const { DISABLED, ENABLED, IN_PROGRESS } = homeKitStatusTypes;

export const HOMEKIT = "homekit_integration_v1.enabled";
export const HOMEKIT_PAIRED = "homekit_integration_v1.paired";
export const SETUP_CODE = "homekit_integration_v1.setupCode";
export const SETUP_PAYLOAD = "homekit_integration_v1.setupPayload";
const STATUS = "homekit_integration_v1.status";
/** The hub's own note of when it will be ready for the phone's Home app. */
const READY = "homekit_integration_v1.ready";

const SECONDS = 10;

/** A hub that is ready already stays so. */
export function switchHomeKit(held: Attributes, isOn: boolean, now: DateTime): Attributes {
  if (!isOn) {
    return {
      [STATUS]: DISABLED,
      [READY]: null,
      [HOMEKIT_PAIRED]: false,
      [SETUP_CODE]: null,
      [SETUP_PAYLOAD]: null,
    };
  }
  return held[STATUS] === DISABLED
    ? { [STATUS]: IN_PROGRESS, [READY]: now.plus({ seconds: SECONDS }).toISO() }
    : {};
}

/** Each hub has eight digits of its own, as "123-45-678". */
function codeOf(hubId: string): string {
  const number = [...hubId].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 90_000_000, 7);
  return String(number + 10_000_000).replace(/(...)(..)(...)/, "$1-$2-$3");
}

/** With the code, or the payload that holds it, a phone can add the hub. */
export function finishHomeKit(held: Attributes, now: DateTime, findHubId: () => string): Attributes {
  if (!held[READY] || now < DateTime.fromISO(String(held[READY]))) return {};
  const code = codeOf(findHubId());
  return { [STATUS]: ENABLED, [READY]: null, [SETUP_CODE]: code, [SETUP_PAYLOAD]: `X-HM://${code}` };
}
