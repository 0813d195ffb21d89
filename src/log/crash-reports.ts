import { maskSecrets } from "./mask";

export interface CrashReport {
  error: unknown;
  level: "error" | "warning" | "info";
  tags: Record<string, string>;
  extras: Record<string, unknown>;
}
type ReportDetails = Partial<Omit<CrashReport, "error">>;
export type CrashReportClient = (report: CrashReport) => void;

const MAX_KEPT = 50;
let kept: CrashReport[] = [];
let client: CrashReportClient | undefined;

/** Reports from before the client is there are kept and handed to it then. */
export function setCrashReportClient(next: CrashReportClient | undefined): void {
  client = next;
  if (!client) return;
  for (const report of kept) client(report);
  kept = [];
}

export function captureException(error: unknown, details: ReportDetails = {}): void {
  const report = maskSecrets({ level: "error", tags: {}, extras: {}, ...details, error }) as CrashReport;
  if (client) client(report);
  else kept = [...kept, report].slice(-MAX_KEPT);
}
