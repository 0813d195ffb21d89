/*
 * Takes the user from a row to the page of a setting. A thunk reads the state once, stops with an
 * alert if the heating zone is offline, and otherwise looks the setting up to find its screen.
 * Settings without a screen of their own go to a shared secondary page that is told which item to
 * show. The hook wraps this for components.
 */
import type { ThunkAction, ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useDispatch } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { anyScreen } from "@/navigation/screen-props";
import { openLink } from "@/phone/open-link";
import { requestAlert } from "@/state/alerts/actions";
import { getConfigJS } from "@/state/config/selectors";
import { deviceFeedbackMessages } from "@/state/devices/feedback-messages";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { holidayModeSettingsMessages } from "@/state/holiday-mode/messages";
import { showZoneOfflineAlert } from "@/state/holiday-mode/selectors";
import type { RootState } from "@/state/root-reducer";
import { findSetting } from "./setting-table";
import { type SettingType, settingTypes } from "./setting-types";

const { heatingZoneOffline, heatingZoneOfflineNeedHelp } = holidayModeSettingsMessages;

/**
 * Holiday mode has its own wording; every other setting gets the text about renaming a zone.
 */
const tellOfOfflineZone = (item: SettingType, help: string) =>
  requestAlert({
    id: "setting-item-zone-offline-alert",
    type: "ERROR",
    text: item === settingTypes.HOLIDAY_MODE ? heatingZoneOffline : deviceFeedbackMessages.zoneRenameError,
    cta: [
      {
        type: "",
        payload: "",
        label: heatingZoneOfflineNeedHelp,
        onPress(dismiss) {
          openLink(help);
          // Must be the same id as the alert's own, or the alert would stay open behind the link.
          dismiss("setting-item-zone-offline-alert");
        },
      },
    ],
  });

interface SettingToOpen {
  /** Of the device or product. */
  id: string;
  item: SettingType;
  /** What the page gets besides. */
  [field: string]: unknown;
}

/** Opens a setting, as every row does. One that needs a heating zone which can't be reached says so instead. */
export const openSetting =
  ({ id, item, ...rest }: SettingToOpen): ThunkAction<void, RootState, unknown, UnknownAction> =>
  (dispatch, getState) => {
    const state = getState();
    // The check asks about the linked device, while the page further down receives the id as it
    // came in.
    if (showZoneOfflineAlert(state, { id: getLinkedDeviceId(state, { id }), item })) {
      // The setting may be missing from the config, in which case the link becomes an empty
      // string, not the text "undefined".
      dispatch(tellOfOfflineZone(item, String(getConfigJS(state, "help:thermostatOfflineFAQLink") ?? "")));
      return;
    }
    const entry = findSetting(item);
    if (entry?.screen) {
      // Later spreads win: the caller's extra fields can't replace id or item, but props from the
      // table entry can replace any of them. An entry without getProps adds nothing.
      const props = { ...rest, id, item, ...entry.getProps?.(state, { id }) };
      const screen = anyScreen(entry.screen);
      void (entry.isModal ? corvelNavigate.showModal(screen, props) : corvelNavigate.push(screen, props));
      return;
    }
    // Here id and item come last and can't be replaced, whereas an extra field named componentId
    // would take the place of the default.
    void corvelNavigate.push(screenIds.secondarySettings, {
      componentId: screenIds.secondarySettings,
      ...rest,
      id,
      item,
    });
  };

export function useOpenSetting() {
  // The explicit type is needed because the plain dispatch type accepts only action objects, not
  // thunks.
  const dispatch = useDispatch<ThunkDispatch<RootState, unknown, UnknownAction>>();
  return (setting: SettingToOpen) => dispatch(openSetting(setting));
}
