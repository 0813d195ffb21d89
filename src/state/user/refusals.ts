import { APIError } from "@/api/request";

/** Whether the service has understood the request and doesn't agree. */
export const isRefusal = (error: Error) =>
  error instanceof APIError && error.code !== undefined && error.code < 500;

/** Whether the new address or number belongs to another account. */
export const isConflict = (error: Error) => isRefusal(error) && (error as APIError).code === 409;
