/*
 * Makes the shop's pages from one template, which reads a path from the configuration and passes
 * both sign-in requests to the store. The orders page, for instance, reads webview:ordersUri.
 */
import { useDispatch } from "react-redux";
import { getSSOLink, openWebSSO } from "@/state/application/actions";
import { getConfig } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { WebshopWebview } from "./web-shop-page";

/** The country's configuration knows the path of each page. */
const pageAt = (key: string) => () => {
  const dispatch = useDispatch();
  return (
    <WebshopWebview
      webshopUri={String(useStored(getConfig, `webview:${key}`))}
      openWebSSO={(address) => dispatch(openWebSSO(address))}
      getSSOLink={(address, callback) => dispatch(getSSOLink(address, callback))}
    />
  );
};

/**
 * Made once at import: a component created during a render would remount each time.
 */
export const AddressBook = pageAt("addressBookUri");
export const Appointments = pageAt("appointmentsUri");
export const Orders = pageAt("ordersUri");
export const PaymentDetails = pageAt("paymentMethodsUri");
