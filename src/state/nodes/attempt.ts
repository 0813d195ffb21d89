import type { ThunkAction, UnknownAction } from "@reduxjs/toolkit";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import type { NodeUpdate } from "@/nodes/types";
import { steadyNow } from "@/phone/clock";
import { dismissAlert } from "@/state/alerts/actions";
import type { Attempt } from "@/state/alerts/attempts";
import { getAlertItems } from "@/state/alerts/selectors";
import type { RootState } from "@/state/root-reducer";
import { holds } from "./delivery";
import { selectNodeById } from "./selectors";

/** The nodes that a step of a change is about, and what of them it changes. */
export function aimOf({ type, payload }: NodeUpdate): { ids: string[]; parts?: string[] } {
  switch (type) {
    case "NODE_UPDATE":
      return { ids: [payload.id], parts: payload.updates.map(({ attribute }) => attribute) };
    case "CAMERA_UPDATE":
      return { ids: [payload.id], parts: Object.keys(payload.updates) };
    case "NODE_DELETE":
      return { ids: [payload].flat() };
    case "NODE_CREATE":
      return { ids: [], parts: [payload.nodeType] };
  }
}

/** Begins a change. What had been told of the last one of the same values when the user asked for it goes. */
export const attemptChange =
  (
    items: readonly NodeUpdate[],
    askedAt = steadyNow(),
  ): ThunkAction<Attempt, RootState, unknown, UnknownAction> =>
  (dispatch, getState) => {
    const aims = items.map(aimOf);
    const key = JSON.stringify(aims);
    for (const { id, attempt } of getAlertItems(getState())) {
      if (attempt?.keys.includes(key) && attempt.endedAt <= askedAt) dispatch(dismissAlert(id));
    }
    // What the platform is to create has no items.
    const getIsMade = (state: RootState) =>
      items.length > 0 &&
      items.every(
        ({ type, payload }) =>
          type === "NODE_UPDATE" && holds(selectNodeById(state, payload.id), payload.updates),
      );
    return { keys: [key], ids: aims.flatMap(({ ids }) => ids), page: corvelNavigate.pressedPage, getIsMade };
  };
