/*
 * Lists the settings of a charger and decides where a press on a row leads. On opening, the page
 * requests the charger's data and the tariffs, and the store then feeds the rows. Only the tariff
 * row depends on what has arrived: it is closed while its outcome is open, and afterwards leads to
 * the tariff, to the page that asks for one, or to an alert.
 */
import type { ThunkAction, ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { CtaBox } from "@/components/text/content-styles";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { SettingItem } from "@/parts/device-settings/setting-item";
import { type SettingType, settingTypes } from "@/parts/device-settings/setting-types";
import { SettingsListPage } from "@/parts/device-settings/settings-list-page";
import { StillHome } from "@/parts/device-settings/still-home";
import { useChargerPoll } from "@/parts/ev-charger/use-charger-poll";
import { requestErrorAlert } from "@/state/alerts/actions";
import { getTariffs } from "@/state/energy-tariffs/actions";
import {
  getAllowedTariffEdit,
  getAreTariffsReading,
  getElectricTariff,
  getHaveTariffsFailed,
} from "@/state/energy-tariffs/selectors";
import * as actions from "@/state/ev-charger/actions";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { EvChargerHelp } from "./help";
import { settingsMessages as messages } from "./messages";

const { EV_CHARGER, EV_SCHEDULE, EV_TARIFF, EV_MY_VEHICLE, NOTIFICATIONS } = settingTypes;
/**
 * The order on the page.
 */
const rows = [EV_CHARGER, EV_SCHEDULE, EV_TARIFF, EV_MY_VEHICLE, NOTIFICATIONS];

/** A home that has no tariff yet is asked for one. */
const openRow =
  (id: string, item: SettingType): ThunkAction<void, RootState, unknown, UnknownAction> =>
  (dispatch, getState) => {
    // Read at the press, not at the last draw, so the choice below rests on the newest tariffs.
    const state = getState();
    const tariff = getElectricTariff(state);
    // The order of the branches counts. A failed reading has to be caught before the branch that
    // asks for a tariff, or a home that has one would be asked to enter it again. Whether the user
    // may enter one isn't checked here; the closed row takes care of that.
    if (item === EV_MY_VEHICLE) void corvelNavigate.push(screenIds.evMyVehicle, { id });
    else if (item === EV_TARIFF && !tariff && getHaveTariffsFailed(state)) {
      dispatch(requestErrorAlert(messages.tariffNotRead));
      // Reads again along with the alert, so that a later press can find the tariff.
      dispatch(getTariffs());
    } else if (item === EV_TARIFF && !tariff) void corvelNavigate.push(screenIds.evmcTariffConfig, { id });
    else {
      // The item is part of the componentId, which keeps the pages of different settings apart.
      // Only the tariff page is given a tariff, since spreading false adds nothing.
      void corvelNavigate.push(screenIds.secondarySettings, {
        componentId: `${screenIds.secondarySettings}${item}`,
        id,
        item,
        ...(item === EV_TARIFF && { tariff }),
      });
    }
  };

/** Without a tariff there is nothing to open while one may still turn up, or for those who may not enter one. */
const getIsTariffClosed = (state: RootState) =>
  !getElectricTariff(state) && (getAreTariffsReading(state) || !getAllowedTariffEdit(state));

/** All that can be set about the charger. */
export function EVChargerSettings({ deviceId }: { deviceId: string }) {
  const dispatch = useDispatch<ThunkDispatch<RootState, unknown, UnknownAction>>();
  // A known tariff keeps the row open, even for users who may not change it.
  const isTariffClosed = useStored(getIsTariffClosed);
  useChargerPoll(deviceId);
  // Runs again when the page gets another charger. The tariffs are requested without an id, as
  // they don't belong to the charger.
  useEffect(() => {
    const id = deviceId;
    dispatch(actions.getChargerDetails({ id }));
    dispatch(actions.getSmartCharging({ id }));
    dispatch(actions.getEfficiency({ id }));
    dispatch(actions.getChargerSettings({ id }));
    dispatch(actions.getCustomerSupportNo({ id }));
    dispatch(getTariffs());
  }, [dispatch, deviceId]);
  return (
    <StillHome>
      <SettingsListPage id={deviceId} trackedName="EVCharger.settings" hasToasts>
        {rows.map((item) => (
          <SettingItem
            key={item}
            item={item}
            disableTouch={item === EV_TARIFF && isTariffClosed}
            onPress={() => dispatch(openRow(deviceId, item))}
          />
        ))}
        <CtaBox>
          <EvChargerHelp id={deviceId} />
        </CtaBox>
      </SettingsListPage>
    </StillHome>
  );
}
