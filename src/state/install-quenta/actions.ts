import { createAction } from "@reduxjs/toolkit";
import type { BLEQuentaProtocolHandler } from "./protocol-handler";
import type { QuentaInstallStage } from "./stages";

const named = (name: string) => `corvel/installQuenta/${name}` as const;

/** The set-up is at this stage, or goes there if it wasn't. */
export const progressInstallStage = createAction<QuentaInstallStage>(named("PROGRESS_INSTALL_STAGE"));
/** The set-up is closed. The next one begins anew. */
export const cancelInstallation = createAction(named("CANCEL_INSTALLATION"));

// What the set-up is for.

/** An audio hub of the home gets another Wi-Fi network. */
export const updateChangingWiFiPassword = createAction<boolean>(named("UPDATE_CHANGING_WIFI_PASSWORD"));
/** The audio hub takes the place of an older hub. */
export const updateUpgradingHub = createAction(named("UPDATE_UPGRADING_HUB"));
/** The home is moving to its audio hub already. */
export const updateMigrationInProgress = createAction(named("UPDATE_MIGRATION_IN_PROGRESS"));

// The link to the hub.

/** Finds out whether the phone lets the app use Bluetooth. */
export const checkBluetooth = createAction(named("CHECK_BLUETOOTH"));
/** The user has picked a hub. */
export const setBluetoothDeviceIdentifiers = createAction<{ id: string; name: string }>(
  named("SET_BLUETOOTH_DEVICE_IDENTIFIERS"),
);
export const connectQuenta = createAction<{ id: string }>(named("CONNECT_QUENTA"));
export const addProtocolHandler = createAction<BLEQuentaProtocolHandler>(named("ADD_PROTOCOL_HANDLER"));
export const disconnectBluetooth = createAction(named("DISCONNECT_BLUETOOTH"));

// The network that the hub is to join.

/** What the hub tells of itself, beside much that only the support reads. */
export interface WiFiStatus {
  /** Under which the platform finds it. */
  code?: string;
  /** The id that it has in its home, once it belongs to one. */
  hubId?: string;
  [member: string]: unknown;
}
export const updateWiFiStatus = createAction<WiFiStatus>(named("UPDATE_WIFI_STATUS"));
/** Has the hub with this Bluetooth id look for networks. */
export const startNetworkDiscovery = createAction<string | undefined>(named("START_NETWORK_DISCOVERY"));
/** Without a name it is typed in. */
export const showWifiForm = createAction<{ name?: string; isSecure: boolean }>(named("SHOW_WIFI_FORM"));
export const sendWiFiCredentials = createAction<{ name: string; password: string }>(
  named("SEND_WIFI_CREDENTIALS"),
);
/** The platform knows the hub now. */
export const updateAvailableOnPlatform = createAction(named("UPDATE_AVAILABLE_ON_PLATFORM"));
/** Makes the hub with this code that of the home, once the platform knows it. */
export const claimQuenta = createAction<{ code: string }>(named("CLAIM_QUENTA"));
