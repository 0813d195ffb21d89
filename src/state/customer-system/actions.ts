import { createAction } from "@reduxjs/toolkit";

/** Who the signed-in user is for the shop. */
export interface Customer {
  id: string;
  firstName: string;
  lastName: string;
  email: string;
  phone: string;
  mobile: string;
  currencyIsoCode: string;
  locale: string;
  subscriptionId: string;
}

/** What an agent should know of a device before the user calls. */
export interface SupportCase {
  subject: string;
  /** What the user has tried. */
  transcript: string;
  deviceType?: string;
  deviceModel?: string;
}

export const getInAppOffersProducts = createAction("corvel/customersystem/GET_PRODUCT");
export const didGetInAppOffersProducts = createAction<{ csProducts?: unknown[] }>(
  "corvel/customersystem/DID_GET_PRODUCT",
);
export const getInAppOffersProductsFailed = createAction(
  "corvel/customersystem/GET_CUSTOMER_SYSTEM_PRODUCT_FAILED",
);
export const getInAppOffersCustomer = createAction("corvel/customersystem/GET_CUSTOMER");
export const didGetInAppOffersCustomer = createAction<{ customer: Customer }>(
  "corvel/customersystem/DID_GET_CUSTOMER",
);
export const getInAppOffersCustomerFailed = createAction("corvel/customersystem/GET_CUSTOMER_FAILED");
export const addSalesForceCase = createAction<SupportCase>("corvel/customersystem/ADD_SALESFORCE_CASE");
