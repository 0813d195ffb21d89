import { permissionService, permissionStatuses } from "@/phone/permissions";
import { phoneProfile } from "@/phone/profile";

const { GRANTED } = permissionStatuses;
/** From this version on, the devices nearby have a permission of their own. */
const ANDROID_12 = 31;
/** Whether the phone finds devices though the app may not know the place. */
export const findsWithoutPlace = () => phoneProfile.get().version >= ANDROID_12;
/** Earlier ones ask for everything when an app is installed. */
const ANDROID_6 = 23;

/** Whether the app may search for devices and connect to them. Asks the user where that isn't settled. */
export async function checkHasAndroidBluetoothPermissions(): Promise<boolean> {
  const { system, version } = phoneProfile.get();
  if (system !== "android" || version < ANDROID_12) return true;
  const service = permissionService();
  if ((await service.check("nearbyDevices")) === GRANTED) return true;
  return (await service.request("nearbyDevices")) === GRANTED;
}

/** Answers whether the app may know the place, after asking for it where the phone does so. */
export async function checkAndForceEnableBluetoothPermission() {
  // The versions of iPhones are lower.
  if (phoneProfile.get().version < ANDROID_6) return GRANTED;
  const service = permissionService();
  const status = await service.check("location");
  return status === GRANTED ? status : service.request("location");
}
