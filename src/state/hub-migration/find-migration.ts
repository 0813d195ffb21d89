import type { Migration } from "@/api/mordell-requests";
import type { Hubs } from "./actions";

export const FINISHED = "FINISHED";
export const FAILED = "FAILED";

export const isRunning = ({ status }: Migration) => status !== FINISHED && status !== FAILED;

/**
 * The record of a move. The list holds older ones too, also of attempts that have failed. Where records don't say which
 * hubs they are about, it is the first.
 */
export function findMigration(
  records: readonly Migration[],
  { source, destination }: Hubs,
): Migration | undefined {
  if (records.some((record) => record.source === undefined)) return records[0];
  const own = records.filter(
    (record) => record.source === source && (!destination || record.destination === destination),
  );
  return own.find(isRunning) ?? own.find(({ status }) => status === FINISHED) ?? own[0];
}
