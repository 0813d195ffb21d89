import { createAction } from "@reduxjs/toolkit";

/** The answer to a request as it came, or a list. The home that it was asked for stands beside it. */
export const createHomeResult = <Payload>(type: string) =>
  createAction(type, (payload: Payload, homeId?: string) => ({ payload, meta: { homeId } }));

/** The end of a request of which there is nothing to tell but the home. */
export const createHomeEnd = (type: string) =>
  createAction(type, (homeId?: string) => ({ payload: undefined, meta: { homeId } }));
