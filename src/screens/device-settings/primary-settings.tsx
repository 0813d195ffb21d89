import type { ComponentType } from "react";
import { type ScreenId, screenIds } from "@/navigation/screen-ids";
import { typeNames } from "@/nodes/profile";
import {
  getIsSirenBlueStatusLightEnabled,
  getName,
  getSettingItems,
  getType,
} from "@/parts/device-settings/selectors";
import { SettingsListPage } from "@/parts/device-settings/settings-list-page";
import { StillHome } from "@/parts/device-settings/still-home";
import { phoneProfile } from "@/phone/profile";
import { getDeviceModel, getDeviceType } from "@/state/devices/field-selectors";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { getQuentaHubAudioSettingsDisabled } from "@/state/feature-flags/selectors";
import { getGroupById } from "@/state/groups/selectors";
import type { RootState } from "@/state/root-reducer";
import { getDeviceSecurityZone, getSecurityZone } from "@/state/security/place-selectors";
import { getIsUserInSecurityMode } from "@/state/security/selectors";
import { useStored } from "@/state/use-stored";
import { QuentaPreSettingItems } from "./audio-hub-monitoring";
import * as lists from "./device-settings";
import { SettingItem } from "./setting-item";
import { getDeviceSettingsScreenId } from "./settings-routes";

interface SettingsProps {
  /** Of a device, a product or a group. */
  id: string;
}

/** Whether phones of this kind know when they leave home. */
export const isDeviceAmazonKindle = () => phoneProfile.get().isKindle;

/** In the alarm's view devices go by the places that they guard. */
function getHeading(state: RootState, id: string): string {
  const device = { id: getLinkedDeviceId(state, { id }) };
  const place = getSecurityZone(state, device) || getDeviceSecurityZone(state, device);
  return (getIsUserInSecurityMode(state) && place) || getName(state, device);
}

const readList = (state: RootState, id: string) => {
  const deviceId = getLinkedDeviceId(state, { id });
  return {
    heading: getHeading(state, id),
    items: getSettingItems(state, {
      id,
      geolocationEnabled: !isDeviceAmazonKindle(),
      sirenBlueStatusLightEnabled: getIsSirenBlueStatusLightEnabled(state),
    }),
    deviceId,
    type: getType(state, { id: deviceId }),
    hasMonitoring:
      getDeviceModel(state, { id: deviceId }) === "QUENTA" && !getQuentaHubAudioSettingsDisabled(state),
  };
};

/** The settings that a device itself names. */
function GenericSettings({ id }: SettingsProps) {
  const { heading, items, deviceId, type, hasMonitoring } = useStored(readList, id);
  return (
    <SettingsListPage id={id} name={heading}>
      {hasMonitoring && <QuentaPreSettingItems id={deviceId} type={type} />}
      {items.map((item) => (
        <SettingItem key={item} id={id} item={item} />
      ))}
    </SettingsListPage>
  );
}

/** The lists that are made for one kind of device, by their screens. */
const ownLists: { [Id in ScreenId]?: ComponentType<lists.DeviceSettingsProps> } = {
  [screenIds.activePlugSettings]: lists.ActivePlugSettings,
  [screenIds.cameraSettings]: lists.CameraSettings,
  [screenIds.contactSensorSettings]: lists.ContactSensorSettings,
  [screenIds.motionSensorSettings]: lists.MotionSensorSettings,
  [screenIds.heatingSettings]: lists.HeatingSettings,
  [screenIds.trvSettings]: lists.ValveSettings,
};

const readKind = (state: RootState, id: string) => {
  const deviceId = getLinkedDeviceId(state, { id });
  const type = getDeviceType(state, { id: deviceId }) ?? "";
  const group = getGroupById(state, { id });
  return { deviceId, screenId: getDeviceSettingsScreenId({ type }), groupType: group?.type };
};

/** The settings of whatever the id names: the list made for its kind, else the one that every device has. */
function ListOfKind({ id }: SettingsProps) {
  const { deviceId, screenId, groupType } = useStored(readKind, id);
  if (groupType === typeNames.TRV_CONTROL) return <lists.ValveGroupSettings deviceId={id} />;
  if (groupType) return <lists.LightGroupSettings deviceId={id} />;
  const OwnList = screenId && ownLists[screenId];
  if (OwnList) return <OwnList deviceId={deviceId} />;
  return <GenericSettings id={id} />;
}

export const PrimarySettings = ({ id }: SettingsProps) => (
  <StillHome>
    <ListOfKind id={id} />
  </StillHome>
);

/** The same for screens that are opened with the id of a device. */
export const DeviceSettings = ({ deviceId }: lists.DeviceSettingsProps) => <PrimarySettings id={deviceId} />;
