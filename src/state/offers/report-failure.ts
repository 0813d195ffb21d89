import { APIError } from "@/api/request";
import { captureException } from "@/log/crash-reports";

/** An answer came, and nothing could be read from it. */
const isUnreadable = (error: unknown) =>
  (error instanceof APIError && error.code !== undefined && error.code < 300) ||
  (error instanceof SyntaxError && error.message.startsWith("JSON Parse error"));

/** Reports why offers, or what belongs to them, can't be had. The user isn't told. */
export function sentryLog(error: unknown, tag: string): void {
  if (!error || isUnreadable(error)) return;
  const details = { level: "warning", tags: { offersError: tag } } as const;
  if (error instanceof Error) captureException(error, details);
  else captureException(new Error("Unexpected Offers problem"), { ...details, extras: { error } });
}
