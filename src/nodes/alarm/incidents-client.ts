import { fetchAccountService } from "@/api/account-service";
import { pathOf } from "@/api/platform";
import { handleApi } from "@/api/request";
import { listOf, record, text, withDefault } from "@/api/shapes";

/** What the alarm service notes of an alarm, as it tells it. */
export type Incident = Record<string, unknown>;
const incident = (value: unknown) =>
  typeof value === "object" && value !== null ? (value as Incident) : undefined;

/** The latest first. */
export const getLatestIncidents = handleApi<[homeId: string], { incidents: Incident[] }>(
  (homeId) => fetchAccountService("GET", pathOf("alarm", "incident", "home", homeId)),
  { read: record({ incidents: listOf(incident) }) },
);

const person = record({ name: withDefault(text, ""), profileUrl: withDefault(text, "") });
export type NotifiedPerson = NonNullable<ReturnType<typeof person>>;

/** Whom one alarm has been told to. */
export const getAlarmCycle = handleApi<[securityCycleId: string], { notifiedPeople: NotifiedPerson[] }>(
  (securityCycleId) => fetchAccountService("GET", pathOf("alarm", "cycle", securityCycleId)),
  { read: record({ notifiedPeople: listOf(person) }) },
);
