import upperFirst from "lodash/upperFirst";
import type { AlertRecord } from "@/api/boiler-monitor";

/** A fault that the full edition has found, as screens show it and journeys take it. */
export interface Fault {
  id: string;
  name: string;
  description?: string;
  /** When it was found, in milliseconds. */
  timestamp: number;
  /** One of `heatSageFullStatusTypes`, or a word that this version doesn't know yet. */
  state: string;
  /** One of `heatSageFullTreatmentTypes`, or a word that this version doesn't know yet. */
  treatment?: string;
  /** The path of the questions that help with it. */
  troubleshootingJourney: string;
}

export const decodeAlerts = (records: readonly AlertRecord[]): Fault[] =>
  records.map(({ id, name, description, created, state, errorDetails, troubleshootingJourney = "" }) => ({
    id,
    name: upperFirst(name),
    description,
    timestamp: new Date(created).getTime(),
    state: state.state,
    treatment: errorDetails?.treatment,
    troubleshootingJourney: `troubleshooting${troubleshootingJourney}`,
  }));
