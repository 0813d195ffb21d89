import { createReducer } from "@reduxjs/toolkit";
import * as actions from "./actions";

export interface CustomerSystemState {
  products: unknown[];
  customer: actions.Customer;
  isLoadingProducts: boolean;
  isLoadingPrice: boolean;
  isLoadingCustomer: boolean;
  checkoutInProgress: boolean;
  checkoutSucceeded: boolean;
  checkoutFailed: boolean;
  loadingProductsFailed: boolean;
  loadingCustomerFailed: boolean;
}

const unknownCustomer: actions.Customer = {
  id: "",
  firstName: "",
  lastName: "",
  email: "",
  phone: "",
  mobile: "",
  currencyIsoCode: "",
  locale: "",
  subscriptionId: "",
};

export const initialState: CustomerSystemState = {
  products: [],
  customer: unknownCustomer,
  isLoadingProducts: false,
  isLoadingPrice: false,
  isLoadingCustomer: false,
  checkoutInProgress: false,
  checkoutSucceeded: false,
  checkoutFailed: false,
  loadingProductsFailed: false,
  loadingCustomerFailed: false,
};

/** What the shop offers this customer. */
export const customerSystem = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.getInAppOffersProducts, (state) => {
      Object.assign(state, { isLoadingProducts: true, loadingProductsFailed: false, products: [] });
    })
    .addCase(actions.didGetInAppOffersProducts, (state, { payload: { csProducts } }) => {
      state.isLoadingProducts = false;
      state.loadingProductsFailed = !csProducts;
      state.products = csProducts ?? [];
    })
    .addCase(actions.getInAppOffersProductsFailed, (state) => {
      Object.assign(state, { isLoadingProducts: false, loadingProductsFailed: true, products: [] });
    })
    .addCase(actions.getInAppOffersCustomer, (state) => {
      Object.assign(state, { isLoadingCustomer: true, customer: unknownCustomer });
    })
    .addCase(actions.didGetInAppOffersCustomer, (state, { payload }) => {
      state.isLoadingCustomer = false;
      state.loadingCustomerFailed = false;
      state.customer = payload.customer;
    })
    .addCase(actions.getInAppOffersCustomerFailed, (state) => {
      state.isLoadingCustomer = false;
      state.loadingCustomerFailed = true;
    });
});
