/*
 * Lists the screens for device settings and how each one's code is loaded. Every entry is a
 * function that imports its module when called, so registering the screens doesn't load their
 * code. Only the devices list is open to links; the others need an id and are closed to them.
 */
import {
  closedToLinks,
  defineScreens,
  openToLinks,
  type Screen,
  type ScreenLoader,
} from "@/navigation/screen-table";
import { withSettings } from "@/parts/device-settings/setting-table";

/** Links carry no ids, so that they can't name a device. */
const ofDevice = <Shown extends Screen>(load: ScreenLoader<Shown>) => closedToLinks(withSettings(load));
/**
 * Several screens share a module. Repeated imports of the same path yield the same module, so the
 * second screen costs no second load.
 */
const loadLists = () => import("./device-settings");
const loadDoor = () => import("./primary-settings");
/**
 * One value serves both secondarySettings entries, which thus behave alike under two names.
 */
const frame = ofDevice(async () => (await import("./secondary-settings")).SecondarySettings);

const screens = defineScreens({
  devices: openToLinks(withSettings(async () => (await import("./manage-devices")).ManageDevices)),
  settings: ofDevice(async () => (await loadDoor()).PrimarySettings),
  bulbSettings: ofDevice(async () => (await loadDoor()).DeviceSettings),
  heatingSettings: ofDevice(async () => (await loadLists()).HeatingSettings),
  cameraSettings: ofDevice(async () => (await loadLists()).CameraSettings),
  contactSensorSettings: ofDevice(async () => (await loadLists()).ContactSensorSettings),
  motionSensorSettings: ofDevice(async () => (await loadLists()).MotionSensorSettings),
  trvSettings: ofDevice(async () => (await loadLists()).ValveSettings),
  trvGroupSettings: ofDevice(async () => (await loadLists()).ValveGroupSettings),
  activePlugSettings: ofDevice(async () => (await loadLists()).ActivePlugSettings),
  renameSetting: closedToLinks(async () => (await import("./rename-setting")).RenameSettingScreen),
  secondarySettings: frame,
  secondarySettings2: frame,
});

export default screens;

/**
 * Merges this table's props into the app-wide type, so a screen added above is typed there too.
 */
declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
