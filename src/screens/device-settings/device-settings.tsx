import { Fragment, type ReactNode, useEffect } from "react";
import { useOpenSetting } from "@/parts/device-settings/open-setting";
import { getName } from "@/parts/device-settings/selectors";
import { SettingItem } from "@/parts/device-settings/setting-item";
import { SettingItemDelete } from "@/parts/device-settings/setting-item-delete";
import { isSettingOffered } from "@/parts/device-settings/setting-table";
import { type SettingType, settingTypes } from "@/parts/device-settings/setting-types";
import { SettingsListPage } from "@/parts/device-settings/settings-list-page";
import { StillHome } from "@/parts/device-settings/still-home";
import { HeatingOffline } from "@/parts/heating/heating-offline";
import { DeviceOffline } from "@/parts/support/device-offline";
import { lockOrientation } from "@/phone/orientation";
import { phoneProfile } from "@/phone/profile";
import { getDeviceOnlineStatus } from "@/state/devices/field-selectors";
import { getIsUpdateBadgeVisible } from "@/state/firmware-update/selectors";
import { trackingScreenNames } from "@/state/heating-control/constants";
import type { RootState } from "@/state/root-reducer";
import { getSecurityZone } from "@/state/security/place-selectors";
import { getIsDeviceInSecurity, getIsUserInSecurityMode } from "@/state/security/selectors";
import { getSensorLedEnabled } from "@/state/sensors/motion-sensor";
import { useStored } from "@/state/use-stored";
import { deviceRows, type ListRow } from "./device-lists";
import { TrvGroupDeviceOverview } from "./trv-group-device-overview";
import { UpgradeFirmware } from "./upgrade-firmware";

export interface DeviceSettingsProps {
  /** Of the device, or of a group. */
  deviceId: string;
}

const isRemoval = (item: SettingType) => item === settingTypes.DELETE || item === settingTypes.DELETE_GROUP;

const isShown = (state: RootState, id: string, { item, isShown: test }: ListRow) =>
  (test?.(state, { id }) ?? true) && (isRemoval(item) || isSettingOffered(state, { id, item }));

const readRow = (state: RootState, id: string, row: ListRow) => ({
  owner: row.getId?.(state, id) ?? id,
  shouldBeDisplayed: isShown(state, id, row),
  disableTouch: row.isOpen && !row.isOpen(state, { id }),
  inSecurity: getIsDeviceInSecurity(state, { id }),
  isUpdateBadgeVisible: row.item === settingTypes.INFORMATION && getIsUpdateBadgeVisible(state, { id }),
  sensorLedEnabled: getSensorLedEnabled(state, id),
});

function Row({ id, row, trackingScreenId }: { id: string; row: ListRow; trackingScreenId?: string }) {
  const { item } = row;
  const { owner, ...values } = useStored(readRow, id, row);
  const openSetting = useOpenSetting();
  if (isRemoval(item)) return <SettingItemDelete id={id} shouldBeDisplayed={values.shouldBeDisplayed} />;
  return (
    <SettingItem {...values} item={item} onPress={() => openSetting({ id: owner, item, trackingScreenId })} />
  );
}

interface ListProps extends DeviceSettingsProps {
  rows: readonly ListRow[];
  trackedName: string;
  getHeading?: (state: RootState, props: { id: string }) => string;
  hasToasts?: boolean;
  /** Stands above the rows in place of the device. */
  overview?: ReactNode;
  /** Given to the pages that the rows open. */
  trackingScreenId?: string;
  /** Stands above the removal. */
  children?: ReactNode;
}

const List = ({
  deviceId: id,
  rows,
  getHeading = getName,
  trackingScreenId,
  children,
  ...page
}: ListProps) => (
  <SettingsListPage {...page} id={id} name={useStored(getHeading, { id })}>
    {rows.map((row) => (
      <Fragment key={row.item}>
        {isRemoval(row.item) && children}
        <Row id={id} row={row} trackingScreenId={trackingScreenId} />
      </Fragment>
    ))}
  </SettingsListPage>
);

/** What can be done with a device that is out of reach. */
const Removal = ({ deviceId: id, rows }: ListProps) => {
  const row = rows.find(({ item }) => item === settingTypes.DELETE);
  return <SettingItemDelete id={id} shouldBeDisplayed={useStored(readRemoval, id, row)} />;
};
const readRemoval = (state: RootState, id: string, row?: ListRow) =>
  row !== undefined && isShown(state, id, row);

/** The list of a device that needs help while it can't be reached. */
function ListIfOnline({ isHeating = false, ...list }: ListProps & { isHeating?: boolean }) {
  const id = list.deviceId;
  const name = useStored(getName, { id });
  if (useStored(getDeviceOnlineStatus, { id })) return <List {...list} />;
  if (isHeating) {
    return (
      <HeatingOffline title={name}>
        <Removal {...list} />
      </HeatingOffline>
    );
  }
  return <DeviceOffline id={id} />;
}

export const HeatingSettings = (props: DeviceSettingsProps) => (
  <StillHome>
    <ListIfOnline
      {...props}
      isHeating
      rows={deviceRows.heating}
      trackedName={trackingScreenNames.HEATING_SETTINGS}
      trackingScreenId={trackingScreenNames.HEATING_SETTINGS}
    />
  </StillHome>
);

export const LightGroupSettings = (props: DeviceSettingsProps) => (
  <StillHome>
    <List {...props} rows={deviceRows.lightGroup} trackedName="Light.group.settings" />
  </StillHome>
);

export const ValveSettings = (props: DeviceSettingsProps) => (
  <StillHome>
    <ListIfOnline {...props} rows={deviceRows.valve} trackedName="trv.settings" />
  </StillHome>
);

export const ValveGroupSettings = (props: DeviceSettingsProps) => (
  <StillHome>
    <List
      {...props}
      rows={deviceRows.valveGroup}
      trackedName="trv.group.settings"
      overview={<TrvGroupDeviceOverview />}
    />
  </StillHome>
);

/** Videos may be watched in any position; a phone goes back to its usual one. */
export function useFreeOrientation(isFree: boolean): void {
  useEffect(() => {
    const { isTablet } = phoneProfile.get();
    if (isFree && isTablet) lockOrientation("any");
    return () => {
      if (!isTablet) lockOrientation("portrait");
    };
  }, [isFree]);
}

export function CameraSettings(props: DeviceSettingsProps) {
  useFreeOrientation(true);
  return (
    <StillHome>
      <List {...props} rows={deviceRows.camera} trackedName="Camera.settings" hasToasts />
    </StillHome>
  );
}

export const ContactSensorSettings = (props: DeviceSettingsProps) => (
  <StillHome>
    <ListIfOnline {...props} rows={deviceRows.sensor} trackedName="ContactSensor.settings" />
  </StillHome>
);

/** In the alarm's view a motion sensor goes by the place that it guards. */
const getPlaceOrName = (state: RootState, props: { id: string }) =>
  (getIsUserInSecurityMode(state) && getSecurityZone(state, props)) || getName(state, props);

export const MotionSensorSettings = (props: DeviceSettingsProps) => (
  <StillHome>
    <ListIfOnline
      {...props}
      rows={deviceRows.sensor}
      trackedName="MotionSensor.settings"
      getHeading={getPlaceOrName}
    />
  </StillHome>
);

export const ActivePlugSettings = (props: DeviceSettingsProps) => (
  <StillHome>
    <ListIfOnline {...props} rows={deviceRows.plug} trackedName="ActivePlug.settings">
      <UpgradeFirmware id={props.deviceId} />
    </ListIfOnline>
  </StillHome>
);
