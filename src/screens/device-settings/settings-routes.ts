import { screenIds } from "@/navigation/screen-ids";
import type { ScreenFor } from "@/navigation/screen-props";
import { typeNames } from "@/nodes/profile";
import { bulbTypes, heatingTypes } from "@/nodes/vocabulary";

const {
  ACTIVE_PLUG,
  CAD,
  CONTACT_SENSOR,
  CORVEL_CAMERA,
  EV_CHARGER,
  HEAT_PUMP,
  MIXERGY,
  MOTION_SENSOR,
  TRV,
} = typeNames;

export type SettingsScreen = ScreenFor<{ deviceId: string }>;

/** Whether a device belongs to the heating: a thermostat or a receiver. */
export const isHeatingDevice = (type: string) => heatingTypes.includes(type);

const is = (type: string) => (other: string) => other === type;

/** The first test that holds names the screen. */
const routes: readonly [test: (type: string) => boolean, screen: SettingsScreen][] = [
  [is(HEAT_PUMP), screenIds.heatPumpSettings],
  [is(MIXERGY), screenIds.mixergySettings],
  [is(ACTIVE_PLUG), screenIds.activePlugSettings],
  [(type) => bulbTypes.includes(type), screenIds.bulbSettings],
  [is(CONTACT_SENSOR), screenIds.contactSensorSettings],
  [is(CORVEL_CAMERA), screenIds.cameraSettings],
  [is(MOTION_SENSOR), screenIds.motionSensorSettings],
  [is(TRV), screenIds.trvSettings],
  [is(EV_CHARGER), screenIds.evChargerSettings],
  [isHeatingDevice, screenIds.heatingSettings],
  [is(CAD), screenIds.cadSettings],
];

/** The screen with the settings that are made for a kind of device; nothing for other kinds. */
export const getDeviceSettingsScreenId = ({ type }: { type: string }): SettingsScreen | undefined =>
  routes.find(([test]) => test(type))?.[1];
