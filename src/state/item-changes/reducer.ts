import { createReducer } from "@reduxjs/toolkit";
import { receiveNodesData } from "@/state/hub/actions";
import { undoProductChange } from "@/state/products/actions";
import type { ItemChange } from "./changes";

/** The changes that the home hasn't answered yet, in their order. */
export const itemChanges = createReducer<ItemChange[]>([], (builder) => {
  builder
    .addCase(undoProductChange, (changes, { payload: { actionType, productId } }) => {
      const place = changes.findLastIndex(
        ({ type, id }) => type === actionType && (!productId || id === productId),
      );
      if (place >= 0) changes.splice(place, 1);
    })
    // What was read after a change knows what has come of it.
    .addCase(receiveNodesData, (changes, { payload: { readAt = 0 } }) =>
      changes.filter(({ at }) => at >= readAt),
    );
});
