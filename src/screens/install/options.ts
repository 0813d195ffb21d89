/*
 * Describes as data what a home can add: an option has its texts, the screen it opens and, where
 * it depends on the state, an isShown test. Parts common to several options are constants spread
 * into the lists, with the differing fields written after the spread so that they win. The order
 * of an array is the order of the rows. Where two options share one title, their tests exclude
 * each other, so the title appears once at most.
 */
import { screenIds } from "@/navigation/screen-ids";
import { typeNames } from "@/nodes/profile";
import type { InstallOption } from "@/parts/install/install-option";
import { getAudioHubProps, getHasSeveralDeviceOptions } from "@/parts/install/security-options";
import { hasLine } from "@/phone/line";
import { getConfig } from "@/state/config/selectors";
import {
  getIsEVChargingEnabled,
  getIsMixergyEnabled,
  getShowsCADInstall,
  getTRVOnboardingV2,
} from "@/state/feature-flags/selectors";
import * as selectors from "@/state/install/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import { heatingMessages, messages } from "./messages";

/**
 * Has no message and no test of its own; the users add both. A first thermostat and a further zone
 * thus open the same screen.
 */
const zone = { deviceType: typeNames.THERMOSTAT_UI, screen: screenIds.installZones, isThroughHub: true };

/**
 * Carries no isShown, so hubOptions offers it unconditionally, while the install list adds a test.
 */
const hub: InstallOption = {
  deviceType: typeNames.HUB,
  message: messages.tavik2Title,
  subtext: messages.tavik2Subtitle,
  screen: screenIds.installHub,
  isModal: true,
};
/**
 * Shares its device type with the plain hub; the model tells them apart. Its props are a function,
 * worked out from the state.
 */
const audioHub: InstallOption = {
  deviceType: typeNames.HUB,
  deviceModel: "QUENTA",
  message: messages.hubOrbitTitle,
  subtext: messages.hubOrbitSubtitle,
  screen: screenIds.installQuenta,
  isModal: true,
  props: getAudioHubProps,
};

/** For a home without a hub. */
export const hubOptions = [audioHub, hub];

/**
 * Lacks a screen, which the two options built from it supply.
 */
const devices = {
  deviceType: typeNames.WARM_WHITE_LIGHT,
  message: messages.installDevices,
  subtext: messages.installDevicesSubtext,
  isModal: true,
};

/**
 * Partial makes a lookup possibly undefined, so the compiler insists on a fallback. The keys are
 * upper case: "gb" would get the general text.
 */
const getSubtext: Partial<Record<string, MessageDescriptor>> = {
  CA: messages.installHeatingNASubtext,
  US: messages.installHeatingNASubtext,
  GB: messages.installHeatingUKSubtext,
  IE: messages.installHeatingUKSubtext,
};
/**
 * "CA" gives the text about heating and A/C; "FR" is not in the table and gives "Control your
 * heating", as does a call without a country.
 */
export const getHeatingSubtitle = (countryCode = "") =>
  getSubtext[countryCode] ?? messages.installHeatingSubtext;

/** What a home can add, in the order in which it is offered. */
export const installOptions = (countryCode: string): readonly InstallOption[] => [
  { ...hub, isShown: selectors.getShowCorvelHub },
  {
    deviceType: typeNames.THERMOSTAT_UI,
    message: messages.installHeating,
    subtext: getHeatingSubtitle(countryCode),
    screen: screenIds.installCorvelActiveHeating,
  },
  { ...zone, message: messages.installThermostat, isShown: selectors.getShowAddThermostat },
  { ...zone, message: heatingMessages.addZone, isShown: selectors.getShowAddZone },
  { ...devices, screen: screenIds.installSecurity, isShown: getHasSeveralDeviceOptions },
  {
    ...devices,
    screen: screenIds.installDevices,
    // Excludes the option above it: with several device options that one leads to installSecurity,
    // and this one stays away even if getShowOtherDevices is true. If both selectors are false,
    // neither row appears.
    isShown: (state) => selectors.getShowOtherDevices(state) && !getHasSeveralDeviceOptions(state),
    isThroughHub: true,
  },
  {
    ...audioHub,
    // Keeps what the Orbit gets anywhere else and adds the mark of an upgrade, which hubOptions
    // leaves out.
    props: (state) => ({ ...getAudioHubProps(state), isUpgradingHub: true }),
    isShown: selectors.getShowTavik1UpgradeOrbit,
  },
  {
    deviceType: typeNames.KEYPAD,
    message: messages.installKeepward,
    subtext: messages.installKeepwardSubtext,
    screen: screenIds.installKeepward,
    isModal: true,
  },
  {
    deviceType: typeNames.LEAK_SENSOR,
    message: messages.installCorvelLeak,
    subtext: messages.installCorvelLeakSubtext,
    screen: screenIds.installLeakSensor,
    // The phone must join the sensor's own network, which no browser lets a page do.
    isShown: hasLine,
  },
  {
    deviceType: typeNames.EV_CHARGER,
    message: messages.installEVCharger,
    subtext: messages.installEVChargerSubtext,
    screen: screenIds.installEVCharger,
    isShown: getIsEVChargingEnabled,
  },
  {
    deviceType: typeNames.CAD,
    message: messages.installCAD,
    subtext: messages.installCADSubtext,
    screen: screenIds.installCADIntro,
    // As for the leak sensor.
    isShown: (state) => hasLine() && getShowsCADInstall(state),
  },
  {
    deviceType: typeNames.HEAT_PUMP,
    message: messages.heatPumpTitle,
    screen: screenIds.installHeatPumpTerms,
    // A missing or empty URL hides the row.
    isShown: (state) => Boolean(getConfig(state, "heatPump:daikinAuthURL")),
  },
  {
    deviceType: typeNames.MIXERGY,
    message: messages.mixergyTitle,
    screen: screenIds.installMixergyPrivacyPolicy,
    isShown: getIsMixergyEnabled,
  },
];

/**
 * Needs the hub: in the tests, a press on it with the hub offline opens the hub's settings
 * instead.
 */
const valve = {
  deviceType: typeNames.TRV,
  message: heatingMessages.radiatorValve,
  isThroughHub: true,
};

/** What belongs to the heating. */
export const heatingOptions: readonly InstallOption[] = [
  { ...zone, message: heatingMessages.addThermostat, isShown: selectors.getShowAddThermostat },
  { ...zone, message: heatingMessages.addZone, isShown: selectors.getShowAddZone },
  {
    deviceType: typeNames.THERMOSTAT_UI,
    deviceModel: "QPX6",
    message: heatingMessages.installQPXUpgrade,
    screen: screenIds.installQPXUpgrade,
    isShown: selectors.getShowQPXReplacement,
  },
  {
    ...valve,
    screen: screenIds.installTRVIntro,
    // With getShowAddTRV true, the flag picks the screen: on, installTRVIntro; off, installTrv
    // below.
    isShown: (state) => selectors.getShowAddTRV(state) && getTRVOnboardingV2(state),
  },
  {
    ...valve,
    screen: screenIds.installTrv,
    // Must stay the exact opposite of the flag test above, or there would be two radiator valves
    // or none.
    isShown: (state) => selectors.getShowAddTRV(state) && !getTRVOnboardingV2(state),
  },
];
