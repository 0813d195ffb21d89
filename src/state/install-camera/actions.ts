import { createAction } from "@reduxjs/toolkit";

/** Which of the two cameras is being set up. */
export const setIsOutdoor = createAction<boolean>("corvel/installCamera/SET_IS_OUTDOOR");
/** The camera that gets another Wi-Fi network; nothing for a new one. */
export const setWifiChangeHardwareId = createAction<string | null>(
  "corvel/installCamera/SET_WIFI_CHANGE_HW_ID",
);
