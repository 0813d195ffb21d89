// How devices that can be set up call themselves over Bluetooth.

export const PREFIX_QUENTA_HUB_NAME = "Hub Orbit";
export const INDOOR_CAMERA_PATTERN = /^Vistel(?! Outdoor)/;
export const OUTDOOR_CAMERA_PATTERN = /^Vistel Outdoor/;
export const HEAT_SAGE_WIFI_PATTERN = /^Heat Sage Wi-Fi/;
