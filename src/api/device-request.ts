import { APIError, ConnectionLostError, type RequestResult } from "./request";
import type { Shape } from "./shapes";

/**
 * A request to a device in whose own network the phone is. It answers as requests to the platform do, but carries no
 * session, and tells the user nothing.
 */
export const handleDevice =
  <Args extends unknown[], T>(send: (...args: Args) => Promise<Response>, read: Shape<T>) =>
  async (...args: Args): Promise<RequestResult<T>> => {
    try {
      const response = await send(...args);
      const answer = response.ok ? read(await response.json()) : undefined;
      if (answer !== undefined) return [answer, null, response];
      return [null, new APIError({ code: response.status }, "The device has refused"), response];
    } catch (cause) {
      return [null, new ConnectionLostError("No answer from the device", { cause })];
    }
  };

/** For an answer of which only the success counts. */
export const done: Shape<true> = () => true;
