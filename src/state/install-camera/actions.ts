import { createAction } from "@reduxjs/toolkit";
import type { CameraConnection } from "./protocol-handler";
import type { CameraInstallStage } from "./stages";

const named = (name: string) => `corvel/installCamera/${name}` as const;

export const PROGRESS_INSTALL_STAGE = named("PROGRESS_INSTALL_STAGE");
export const progressInstallStage = createAction<CameraInstallStage>(PROGRESS_INSTALL_STAGE);

/** Which of the two cameras is being set up. */
export const setIsOutdoor = createAction<boolean>(named("SET_IS_OUTDOOR"));
/** The camera that gets another Wi-Fi network; nothing for a new one. */
export const setWifiChangeHardwareId = createAction<string | null | undefined>(
  named("SET_WIFI_CHANGE_HW_ID"),
);

/** Goes on to the search if the phone lets the app use Bluetooth. */
export const checkBluetoothEnabled = createAction(named("CHECK_BLUETOOTH_ENABLED"));
/** Connects to a new camera that the search has found. */
export const connectToCamera = createAction<string>(named("CONNECT_TO_CAMERA"));
/** Connects to the camera that gets another Wi-Fi network. */
export const connectToCameraToChangeWifi = createAction<string>(named("CONNECT_TO_CAMERA_TO_CHANGE_WIFI"));
/** Ends the link, and forgets the camera where that is wanted. */
export const resetBluetooth = createAction<{ shouldResetInstallationAfter: boolean }>(
  named("RESET_BLUETOOTH"),
);
/** The camera has ended the link in the middle of a change of its Wi-Fi. */
export const pairingRequestDenied = createAction(named("PAIRING_REQUEST_DENIED"));
export const resetInstallation = createAction(named("RESET_INSTALLATION"));

// What is known of the camera.

export const storeConnection = createAction<CameraConnection>(named("STORE_CONNECTION"));
/** The camera has reported all of its connections. From now on it comes to the home without the phone. */
export const reachPlatform = createAction(named("REACH_PLATFORM"));
export interface HardwareDetails {
  hardwareId: string;
  firmwareVersion: string;
  serialNumber: string;
}
export const setHardwareDetails = createAction<HardwareDetails>(named("SET_HARDWARE_DETAILS"));
/** What support wants to know of a set-up that has failed. */
export interface CameraErrorDetails extends Partial<HardwareDetails> {
  ssid?: string;
  signalStrength?: number;
  /** The camera's last status, in hexadecimal digits. */
  btMessage?: string;
  errorCode?: string;
}
export const setCameraErrorDetails = createAction<CameraErrorDetails>(named("SET_CAMERA_ERROR_DETAILS"));
export const setNumberOfBluetoothRetries = createAction<number>(named("SET_NUMBER_OF_BLUETOOTH_RETRIES"));
/** Has new firmware looked for and started. The flag goes once that has ended. */
export const setCheckingForFirmwareUpdate = createAction<boolean>(named("SET_CHECKING_FOR_FIRMWARE_UPDATE"));
export const setUpdatingFirmware = createAction<boolean>(named("SET_UPDATING_FIRMWARE"));

/** The set-up belongs to that of the home alarm, until that one closes. */
export const setKeepwardInstallation = createAction(named("SET_KEEP_WARD_INSTALLATION"));
export const resetKeepwardInstallation = createAction(named("RESET_KEEP_WARD_INSTALLATION"));

// The network that the camera is to join.

/** Has the camera look for networks. The list that asks for it names a device, which is always the camera. */
export const requestWifiList = createAction(named("REQUEST_WIFI_LIST"), (_deviceId?: string) => ({
  payload: undefined,
}));
/** Without a name it is typed in. */
export const showWifiForm = createAction<{ name?: string; isSecure: boolean }>(named("SHOW_WIFI_FORM"));
export const sendWifiCredentials = createAction<{ name: string; password: string }>(
  named("SEND_WIFI_CREDENTIALS"),
);
/** The user has left while the camera was joining the network. It comes to the home all the same. */
export const placeCameraLater = createAction<{ hardwareId: string }>(named("PLACE_CAMERA_LATER"));
