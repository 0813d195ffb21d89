import { devConsole, TAGS } from "@/log/dev-console";
import { permissionService } from "@/phone/permissions";
import { isIos } from "@/phone/profile";
import { phoneWifi } from "@/phone/wifi";

function quietly(open: () => Promise<void>) {
  let opened: Promise<void> | undefined;
  const tryToOpen = async () => {
    try {
      await open();
    } catch (error) {
      devConsole.error(TAGS.NAVIGATION, error);
    }
    opened = undefined;
  };
  // The second tap of two means the page that is about to open.
  return () => {
    opened ??= tryToOpen();
    return opened;
  };
}
const onAndroid = (open: () => Promise<void>) => quietly(async () => (isIos() ? undefined : open()));
const openApp = () => permissionService().openSettings();

/** Pages of the phone's settings. An iPhone lets an app open only its own one. */
export const phoneSettings = {
  open: onAndroid(openApp),
  app: quietly(openApp),
  wifi: onAndroid(() => phoneWifi.openSettings()),
  location: onAndroid(openApp),
};
