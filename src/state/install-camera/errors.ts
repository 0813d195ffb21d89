/*
 * Turns whatever ends a set-up into the stage whose page the user sees. Workflows throw a
 * CameraSetUpError with a code, and mapErrorCode looks that up first in errorStages and then among
 * the stages that serve as codes themselves. Whatever matches neither becomes UNKNOWN_ERROR.
 */
import { InstallDeviceError } from "@/protocol/camera-setup/constants";
import { BLEProtocolError } from "./protocol-handler";
import { type CameraInstallStage, cameraInstallStages as stages } from "./stages";

/** Ends a set-up with a page of its own. */
export class CameraSetUpError extends Error {
  /**
   * The code is either one of the protocol's errors or the name of a stage, as in new
   * CameraSetUpError(stages.OTHER_CAMERA).
   */
  constructor(
    readonly errorCode: string,
    /** What has led to it, for the log. */
    readonly reason?: unknown,
  ) {
    super(errorCode);
    this.name = "CameraSetUpError";
  }
}

/**
 * Several codes may share a page: silence and incomplete data in either direction all lead to
 * CAMERA_NOT_RESPONDING.
 */
const errorStages: Partial<Record<string, CameraInstallStage>> = {
  [InstallDeviceError.bluetoothPairingFailed]: stages.BLUETOOTH_PAIRING_FAILED,
  [InstallDeviceError.bluetoothIsDisconnected]: stages.BLUETOOTH_CONNECTION_LOST,
  [InstallDeviceError.deviceNotResponding]: stages.CAMERA_NOT_RESPONDING,
  [BLEProtocolError.incompleteDataSent]: stages.CAMERA_NOT_RESPONDING,
  [BLEProtocolError.incompleteDataReceived]: stages.CAMERA_NOT_RESPONDING,
  [InstallDeviceError.deviceNotReserved]: stages.CORVEL_VISTEL_NOT_RESERVED,
  [InstallDeviceError.deviceAlreadyRegistered]: stages.CORVEL_VISTEL_ALREADY_REGISTERED,
  [InstallDeviceError.deviceNotRegistered]: stages.CORVEL_VISTEL_NOT_REGISTERED,
  [InstallDeviceError.wiFiPasswordIsInvalid]: stages.INVALID_PASSWORD,
  [InstallDeviceError.noSuchNetwork]: stages.WIFI_NOT_FOUND,
  [InstallDeviceError.wiFiError]: stages.CONNECTING_ERROR_WIFI,
  [InstallDeviceError.networkDiscoveryTimedOut]: stages.TIMEOUT_ERROR,
  [InstallDeviceError.platformNotReached]: stages.CANT_CONNECT_CORVEL,
};

/** These errors are called like their stages. */
const namedStages: readonly CameraInstallStage[] = [
  stages.OTHER_CAMERA,
  stages.WIFI_NOT_FOUND,
  stages.CANT_CONNECT_TO_WI_FI,
  stages.TIMEOUT_ERROR,
  stages.NO_INTERNET_ERROR,
  stages.SERVER_ERROR,
  stages.DOMAIN_NAME_ERROR,
  stages.CERTIFICATE_ERROR,
  stages.CAMERA_ERROR,
  stages.TLS_DATE_SERVER_ERROR,
];

/** The page that tells the user of an error. */
export function mapErrorCode(error: unknown): CameraInstallStage {
  // Other errors, such as a TypeError, carry no code for the lookup.
  const code = error instanceof CameraSetUpError ? error.errorCode : "";
  return errorStages[code] ?? namedStages.find((stage) => stage === code) ?? stages.UNKNOWN_ERROR;
}
