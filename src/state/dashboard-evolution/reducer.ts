import { createReducer } from "@reduxjs/toolkit";
import { GROUPS, GroupType } from "@/state/dashboard/node-filters";
import { type Order, setGroupOrder, setItemOrder } from "./actions";

interface DashboardEvolutionState {
  groupOrder: Order;
  itemOrder: Order;
}

export const initialState: DashboardEvolutionState = {
  groupOrder: { [GroupType.PRODUCTS]: GROUPS.PRODUCTS.order },
  itemOrder: {},
};

/** The order of the cards. */
export const dashboardEvolution = createReducer(initialState, (builder) => {
  builder
    .addCase(setGroupOrder, (state, { payload }) => ({ ...state, groupOrder: payload }))
    .addCase(setItemOrder, (state, { payload }) => ({ ...state, itemOrder: payload }));
});
