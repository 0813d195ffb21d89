/*
 * Describes each of the two account links as one object, so that the shared pages need no branch
 * for the maker. A page receives the object as its link and takes from it the texts, pictures,
 * target screens and tracking names. The name also picks the matching actions and selectors from
 * the store's modules. Texts for a failure are not part of it, as the heat pump's failure page
 * reads its own messages directly.
 */
import type { ReactElement } from "react";
import { screenIds } from "@/navigation/screen-ids";
import type { PlainScreen, ScreenFor } from "@/navigation/screen-props";
import { HeatPumpMakerLogo, TankMakerLogo } from "@/parts/account-links/maker-logos";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import type { LinkName } from "@/state/account-links/actions";
import type { MessageDescriptor } from "@/texts/messages";
import * as heatPumpTexts from "./heat-pump-messages";
import type { RegisterProps } from "./register-page";
import type { SuccessProps } from "./success-page";
import * as tankTexts from "./tank-messages";
import { heatPumpScreens, tankScreens } from "./tracking";

const PICTURE = 160;

/**
 * Every name in the union becomes a required key: Texts<"title" | "body"> needs both messages, and
 * leaving one out is a type error.
 */
type Texts<Name extends string> = Record<Name, MessageDescriptor>;

/** What tells the link of one maker's account from that of the other. */
export interface AccountLink {
  /**
   * The key into linkActions and linkSelectors, which keeps the requests and state of the two
   * makers apart.
   */
  name: LinkName;
  logo: ReactElement;
  /** Of the device. */
  picture: ReactElement;
  /**
   * The types carry the props that a push has to bring along, so the compiler checks them where
   * the pages navigate.
   */
  screens: {
    login: PlainScreen;
    /**
     * Needs the code from the sign-in, without which there is nothing to register with.
     */
    register: ScreenFor<RegisterProps>;
    success: ScreenFor<SuccessProps>;
    failure: PlainScreen;
  };
  /** What the analytics call its pages. */
  views: typeof heatPumpScreens | typeof tankScreens;
  login: Texts<"title" | "body" | "tip" | "loginButton">;
  /** The setting with the address to which the tip leads. */
  tipAddress: string;
  register: Texts<"title" | "body">;
  /**
   * Of body and notThereYet the success page shows one, depending on whether the device is in the
   * home already.
   */
  success: Texts<"title" | "body" | "notThereYet">;
}

/**
 * The logo and picture are elements made once, when the module loads, and reused by the pages that
 * show them.
 */
export const heatPumpLink: AccountLink = {
  name: "heatPump",
  logo: <HeatPumpMakerLogo />,
  picture: <DevicePicture name="heat-pump" size={PICTURE} />,
  screens: {
    login: screenIds.installHeatPumpDaikinLogin,
    register: screenIds.installHeatPumpRegister,
    success: screenIds.installHeatPumpRegisterSuccess,
    failure: screenIds.installHeatPumpRegisterFailed,
  },
  views: heatPumpScreens,
  login: heatPumpTexts.loginMessages,
  tipAddress: "heatPump:learnMoreURL",
  register: heatPumpTexts.registerMessages,
  success: heatPumpTexts.successMessages,
};

/**
 * Has the same shape as the heat pump's link, so a new field in AccountLink has to be filled in
 * for both.
 */
export const tankLink: AccountLink = {
  name: "tank",
  logo: <TankMakerLogo />,
  picture: <DevicePicture name="hot-water-tank" size={PICTURE} />,
  screens: {
    login: screenIds.installMixergyLogin,
    register: screenIds.installMixergyRegister,
    success: screenIds.installMixergyRegisterSuccess,
    failure: screenIds.installMixergyRegisterFailed,
  },
  views: tankScreens,
  login: tankTexts.loginMessages,
  tipAddress: "mixergy:createAccountURL",
  register: tankTexts.registerMessages,
  success: tankTexts.successMessages,
};
