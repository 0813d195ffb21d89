import type { ComponentType } from "react";
import { type CameraInstallStage, cameraInstallStages as stages } from "@/state/install-camera/stages";
import * as help from "./bluetooth-help";
import { cameraErrors } from "./camera-error";
import { DebugOnboardingErrors } from "./debug-onboarding-errors";
import * as finish from "./finish-pages";
import { componentMap } from "./guide-pages";
import * as pairing from "./pairing-pages";
import { SecureAccount, SecureFailure, SecureSuccess } from "./secure-account";
import type { StageProps } from "./stage-props";
import * as start from "./start-pages";
import * as wifi from "./wifi-pages";

/** What shows each step of a set-up. */
export const stagePages: Readonly<Record<CameraInstallStage, ComponentType<StageProps>>> = {
  ...cameraErrors,
  ...componentMap,
  [stages.SELECT_CAMERA_TYPE]: start.SelectCameraType,
  [stages.ONBOARDING_INTRO]: start.OnboardingIntro,
  [stages.PRIVACY_POLICY]: start.PrivacyPolicy,
  [stages.SECURE_ACCOUNT]: SecureAccount,
  [stages.SECURE_SUCCESS]: SecureSuccess,
  [stages.SECURE_FAILURE]: SecureFailure,
  [stages.INSTALL_PROCESS_OVERVIEW]: start.InstallProcessOverview,
  [stages.OUTDOOR_SECURITY_SCREW]: start.SecurityScrew,

  [stages.BLUETOOTH_PLUGIN_YOUR_CORVEL_VISTEL]: pairing.BluetoothPluginYourCorvelVistel,
  [stages.BLUETOOTH_CONNECT_TO_CORVEL_VISTEL]: pairing.BluetoothConnectToCorvelVistel,
  [stages.BLUETOOTH_SELECT_DEVICE]: pairing.BluetoothSelectDevice,
  [stages.CONNECTING_TO_BLUETOOTH]: wifi.ConnectingToBluetooth,
  [stages.CONNECTING_TO_CORVEL]: wifi.ConnectingToCorvel,

  [stages.RESTART_PAIRING_MODE_HELP]: help.RestartPairingModeHelp,
  [stages.RESET_CORVEL_VISTEL_HELP]: help.ResetCorvelVistelHelp,
  [stages.BLUETOOTH_CANT_FIND_CORVEL_VISTEL]: help.BluetoothCantFindCorvelVistel,
  [stages.BLUETOOTH_UNAUTHORIZED]: help.BluetoothUnauthorized,
  [stages.LOCATION_SERVICE_DISABLED]: help.LocationServiceDisabled,
  [stages.TURN_BLUETOOTH_ON]: help.TurnBluetoothOn,
  [stages.BLUETOOTH_PAIRING_FAILED]: help.BluetoothPairingFailed,
  [stages.OTHER_CAMERA]: help.OtherCamera,
  [stages.BLUETOOTH_DISCONNECTED]: help.BluetoothDisconnected,
  [stages.BLUETOOTH_CONNECTION_LOST]: help.BluetoothConnectionLost,

  [stages.CONNECT_TO_WIFI]: wifi.ConnectToWiFi,
  [stages.CONNECT_WIFI]: wifi.ConnectWiFi,
  [stages.CONNECT_WIFI_FORM]: wifi.ConnectWiFiForm,
  [stages.INVALID_PASSWORD]: wifi.InvalidPassword,
  [stages.CONNECTING_ERROR_WIFI]: wifi.ConnectingErrorWifi,
  [stages.WIFI_NOT_FOUND]: wifi.UnableToConnectWifi,
  [stages.CANT_CONNECT_TO_WI_FI]: wifi.UnableToConnectWifi,

  [stages.FIND_A_GOOD_SPOT]: finish.FindAGoodSpot,
  [stages.NAME_YOUR_CAMERA]: finish.NameYourCamera,
  [stages.FITTING]: finish.Fitting,
  [stages.HELP_FITTING]: finish.HelpFitting,
  [stages.CREATE_ACTIVITY_ZONES]: finish.CreateActivityZone,
  [stages.COMPLETE]: finish.Complete,
  [stages.COMPLETE_SECURITY]: finish.CompleteSecurity,

  [stages.DEBUG_ONBOARDING_ERRORS]: DebugOnboardingErrors,
};
