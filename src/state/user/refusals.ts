import { CONFLICT, MALFORMED_REQUEST } from "@/api/platform-errors";
import { APIError } from "@/api/request";

const ENTRY_REFUSED: readonly (number | undefined)[] = [MALFORMED_REQUEST.status, CONFLICT.status, 422];

/** Whether the service doesn't take what the user has typed. Too many requests or a missing right say nothing about that. */
export const isRefusal = (error: Error) => error instanceof APIError && ENTRY_REFUSED.includes(error.code);

/** Whether the new address or number belongs to another account. */
export const isConflict = (error: Error) => error instanceof APIError && error.code === CONFLICT.status;
