import { maskSecrets } from "./mask";
import { createOutbox } from "./outbox";

export interface CrashReport {
  error: unknown;
  level: "error" | "warning" | "info";
  tags: Record<string, string>;
  extras: Record<string, unknown>;
  /** The signed-in user's id. */
  userId?: string;
}
type ReportDetails = Partial<Omit<CrashReport, "error">>;

const outbox = createOutbox<CrashReport>();
let userId: string | undefined;

export const setCrashReportClient = outbox.connect;

/** Says in every later report whose app has failed; without an id nobody's. */
export function setCrashReportUser(id?: string): void {
  userId = id;
}

export function captureException(error: unknown, details: ReportDetails = {}): void {
  const report = { level: "error", tags: {}, extras: {}, userId, ...details, error };
  outbox.send(maskSecrets(report) as CrashReport);
}
