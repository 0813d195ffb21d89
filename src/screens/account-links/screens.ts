/*
 * Registers the ten screens of both links and decides which of them a link from outside may open.
 * The terms and sign-in screens are open and wrapped with the account-links workflows; the
 * register, success and failure screens are closed and reached from within. Each screen loads its
 * component only when it is asked for.
 */
import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";
import { withWorkflows } from "@/state/install/with-workflows";

/**
 * The import sits inside a function, so the pages load on the first call. The module is then
 * cached, and the heat pump's five screens share it.
 */
const heatPump = () => import("./heat-pump");
const tank = () => import("./tank");

/** A link from outside must not bring a code of its own, nor tell of a success. */
const screens = defineScreens({
  installHeatPumpTerms: openToLinks(
    withWorkflows("account-links", async () => (await heatPump()).PrivacyPolicy),
  ),
  installHeatPumpDaikinLogin: openToLinks(
    withWorkflows("account-links", async () => (await heatPump()).DaikinLogin),
  ),
  installHeatPumpRegister: closedToLinks(async () => (await heatPump()).DaikinRegister),
  installHeatPumpRegisterSuccess: closedToLinks(async () => (await heatPump()).RegisterSuccess),
  installHeatPumpRegisterFailed: closedToLinks(async () => (await heatPump()).RegisterFailed),
  installMixergyPrivacyPolicy: openToLinks(
    withWorkflows("account-links", async () => (await tank()).PrivacyPolicy),
  ),
  installMixergyLogin: openToLinks(withWorkflows("account-links", async () => (await tank()).MixergyLogin)),
  installMixergyRegister: closedToLinks(async () => (await tank()).Register),
  installMixergyRegisterSuccess: closedToLinks(async () => (await tank()).RegisterSuccess),
  installMixergyRegisterFailed: closedToLinks(async () => (await tank()).RegisterFailed),
});

export default screens;

/**
 * Adds these screens and their props to the app-wide type, so a push to one of them is checked
 * against what its component takes.
 */
declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
