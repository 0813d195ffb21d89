import type { RootState } from "@/state/root-reducer";

/** The switches that the app knows, under their own names. */
const NAMES = [
  "AppRatingPrompt",
  "BetaLabs",
  "BetaLabsFeatureDashboardEvolution",
  "BoilerServiceOffer",
  "CADBudget",
  "DisableCognitoTrustedDevicesList",
  "DisableUIMFARestrictions",
  "EVChargerPollInterval",
  "EVCharging",
  "EVSafeChargeEnabled",
  "HSGF",
  "HeatingEfficiencyAlerts",
  "HeatingMultizoneHistoryEnabled",
  "HeatingOnboarding",
  "InstallMixergy",
  "LeakV2",
  "LogRefreshTokenErrors",
  "MfaUiControlDisabled",
  "OrdersBanner",
  "QuentaHubAudioSettingsDisabled",
  "QuentaHubEventsHidden",
  "RealTimeHubEnabled",
  "ShowCADInstallPoC",
  "TRVGroupBeta",
  "TRVOnboardingV2",
  "heatingCostCalculator",
  "heatingHistory",
  "referFriendBanner",
] as const;
type FlagName = (typeof NAMES)[number];

export const FLAGS = Object.fromEntries(NAMES.map((name) => [name, name])) as { [F in FlagName]: F };

export const getFlags = (state: RootState) => state.featureFlags;

const isOn = (name: FlagName) => (state: RootState) => Boolean(getFlags(state)[name]);

/** Whether changes and reports may go over the real-time channel. */
export const getRealTimeHubEnabled = isOn("RealTimeHubEnabled");
export const getIsAppRatingPromptOn = isOn("AppRatingPrompt");
export const getHasDisableUIMFARestrictions = isOn("DisableUIMFARestrictions");
/** The user can't switch the second factor. */
export const getIsMfaControlHidden = isOn("MfaUiControlDisabled");
export const getIsTrustedDevicesListHidden = isOn("DisableCognitoTrustedDevicesList");
export const getTRVGroupBetaEnabled = isOn("TRVGroupBeta");
export const getTRVOnboardingV2 = isOn("TRVOnboardingV2");
export const getIsBetaLabsEnabled = isOn("BetaLabs");
export const getIsHeatingOnboardingOn = isOn("HeatingOnboarding");
export const getHeatingMultizoneHistoryEnabled = isOn("HeatingMultizoneHistoryEnabled");
export const getIsHeatingCostCalculatorOn = isOn("heatingCostCalculator");
export const getCADBudgetEnabled = isOn("CADBudget");
export const getQuentaHubAudioSettingsDisabled = isOn("QuentaHubAudioSettingsDisabled");
/** Whether the bridge of an energy display can be set up. */
export const getShowsCADInstall = isOn("ShowCADInstallPoC");
/** Whether the hot-water tank of another maker can be linked. */
export const getIsMixergyEnabled = isOn("InstallMixergy");
/** Whether the charger of a car can be added. */
export const getIsEVChargingEnabled = isOn("EVCharging");
/** A charge can wait until somebody approves it. */
export const getIsSafeChargeEnabled = isOn("EVSafeChargeEnabled");
export const getHideQuentaEventLog = isOn("QuentaHubEventsHidden");
/** Users can book an engineer who looks after their boiler. */
export const getIsBoilerServiceOffered = isOn("BoilerServiceOffer");
