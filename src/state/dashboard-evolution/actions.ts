import { createAction } from "@reduxjs/toolkit";

/** Positions by the key of a section or by the id of an item. */
export type Order = Readonly<Record<string, number>>;

export const setGroupOrder = createAction<Order>("corvel/dashboard/SET_GROUP_ORDER");
export const setItemOrder = createAction<Order>("corvel/dashboard/SET_ITEM_ORDER");
