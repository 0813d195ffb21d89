import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useState } from "react";
import { useDispatch } from "react-redux";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { ActionsTab } from "@/parts/automations/actions-tab";
import { ControlPage, type ControlTab as Tab } from "@/parts/heating/control-page";
import { HeatingFailureAlertBanner } from "@/parts/heating/heating-alert-banner";
import { ScheduleTitle } from "@/parts/heating/schedule-title";
import { HolidayMode } from "@/parts/holiday-mode/holiday-mode";
import { messages as control } from "@/parts/product-control/messages";
import { ScheduleTab } from "@/parts/schedule/schedule-tab";
import { ProductOffline } from "@/parts/support/device-offline";
import { HEATING_ADVANCE_SUCCESS_ALERT_ID } from "@/state/alerts/ids";
import { trackAction } from "@/state/analytics/actions";
import { getDeviceBatteryLevelTransformed } from "@/state/devices/field-selectors";
import { messages as heating } from "@/state/heating-control/messages";
import { getOptimumStart } from "@/state/heating-control/readers";
import { getIsGroupForProduct, getIsProductOnline, getNameForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { calibrate } from "@/state/valves/calibration-operations";
import { getNeedsCalibration, getTrvDeviceIdFromProduct } from "@/state/valves/readers";
import { getScreenName } from "@/state/valves/tracking";
import { BatteriesLowActionSheet } from "./batteries-low-action-sheet";
import { Calibration } from "./calibration/calibration";
import { ControlTab } from "./control-tab";
import { FlatBatteryPage } from "./flat-battery-page";
import { HeatOnDemandActionSheet } from "./heat-on-demand-action-sheet";
import { InstallMode } from "./install-mode";
import { SettlingInActionSheet } from "./settling-in-action-sheet";
import { useHeatOnDemandSheet } from "./use-heat-on-demand-sheet";

const FLAT = 0;
const LOW = 1;

/** The way to a calibration, from the offer on the page to its start. */
function useCalibration(deviceId: string) {
  const dispatch = useDispatch<ThunkDispatch<RootState, unknown, UnknownAction>>();
  const isNeeded = useStored(getNeedsCalibration, deviceId);
  const [isWanted, setIsWanted] = useState(false);
  const [isStarting, setIsStarting] = useState(false);
  const start = () => {
    setIsWanted(false);
    setIsStarting(true);
    dispatch(calibrate(deviceId, () => setIsStarting(false)));
  };
  return {
    offer: isNeeded ? () => setIsWanted(true) : undefined,
    isSheetOpen: isNeeded && isWanted,
    closeSheet: () => setIsWanted(false),
    start,
    isStarting,
  };
}

interface TRVControlProps {
  /** Of the product that controls the valve, or several valves. */
  id: string;
}

/** The page of a radiator valve. When the valve can't heat as asked, it says why. */
export function TRVControl({ id }: TRVControlProps) {
  const dispatch = useDispatch();
  const deviceId = useStored(getTrvDeviceIdFromProduct, id);
  const name = useStored(getNameForProduct, { id }) ?? "";
  const isOnline = useStored(getIsProductOnline, { id });
  const isGroup = useStored(getIsGroupForProduct, { id });
  const battery = useStored(getDeviceBatteryLevelTransformed, { id: deviceId });
  const isReadyBy = useStored(getOptimumStart, id);
  const heatOnDemand = useHeatOnDemandSheet(id, deviceId);
  const calibration = useCalibration(deviceId);
  // Whoever comes back from another page has been warned.
  const [isToWarn, setIsToWarn] = useState(battery === LOW);
  // The warning leads to the help with new batteries, and is over once they are in.
  const isBatteryWarningOpen = isToWarn && battery <= LOW;

  if (!isOnline) return <ProductOffline id={id} />;
  if (battery === FLAT) return <FlatBatteryPage name={name} deviceId={deviceId} battery={battery} />;

  const openSettings = () => {
    heatOnDemand.cancel();
    void (isGroup
      ? corvelNavigate.push(screenIds.trvGroupSettings, { deviceId: id })
      : corvelNavigate.push(screenIds.trvSettings, { deviceId }));
  };
  const tabs: Tab[] = [
    {
      title: control.tabControl,
      trackingName: getScreenName("CONTROL"),
      includedAlerts: [HEATING_ADVANCE_SUCCESS_ALERT_ID],
      render: (locks) => (
        <>
          <HeatingFailureAlertBanner id={id} />
          <ControlTab
            {...locks}
            productId={id}
            onShowSettlingIn={calibration.offer}
            isStarting={calibration.isStarting}
          />
        </>
      ),
    },
    {
      title: control.tabSchedule,
      trackingName: getScreenName("SCHEDULE"),
      render: (locks) => (
        <ScheduleTab
          {...locks}
          productId={id}
          trackingScreenId={getScreenName("SCHEDULE")}
          title={
            <ScheduleTitle productId={id} inUse={isReadyBy ? heating.readyByActive : control.scheduleInUse} />
          }
        />
      ),
    },
    {
      title: control.tabActions,
      trackingName: getScreenName("MY_ACTION"),
      render: (locks) => <ActionsTab {...locks} productId={id} kind="trvcontrol" />,
    },
  ];
  return (
    <HolidayMode id={id}>
      <ViewTracker name={getScreenName("CONTROL")}>
        <ControlPage
          id={deviceId}
          title={name}
          onOpenSettingsOverride={openSettings}
          tabs={tabs}
          renderContent={(content) => (
            <Calibration deviceId={deviceId} productId={id}>
              <InstallMode deviceId={deviceId}>
                {content}
                <HeatOnDemandActionSheet
                  isModalVisible={heatOnDemand.isOpen}
                  trvControlName={name}
                  trvDeviceId={deviceId}
                  onClose={heatOnDemand.close}
                />
                <SettlingInActionSheet
                  isModalVisible={calibration.isSheetOpen}
                  onClose={calibration.closeSheet}
                  onStart={calibration.start}
                  trackAction={(...action) => dispatch(trackAction(...action))}
                />
                <BatteriesLowActionSheet
                  isVisible={isBatteryWarningOpen}
                  onClose={() => setIsToWarn(false)}
                  name={name}
                  deviceId={deviceId}
                  battery={battery}
                />
              </InstallMode>
            </Calibration>
          )}
        />
      </ViewTracker>
    </HolidayMode>
  );
}
