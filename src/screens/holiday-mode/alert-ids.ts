/** A holiday can't begin while a zone is offline. */
export const DEVICES_OUT_OF_SYNC = "DEVICES_OUT_OF_SYNC";
/** It can't be stopped while all of them are. */
export const ZONES_OFFLINE = "holiday-mode-zones-offline-alert";

export const alertIds = [DEVICES_OUT_OF_SYNC, ZONES_OFFLINE];
