import { Screen } from "@/components/screen/screen";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { PermissionHelp } from "./permission-help";

/** Opens in place of a question that the phone doesn't ask any more. */
export const GeolocationHelp = () => (
  <Screen
    title={deviceSettingsMessages.GEOLOCATION_TITLE}
    hideSettings
    a11yFocusOnTitle
    backAction={() => void corvelNavigate.dismissModalWithoutAnimation()}
  >
    <PermissionHelp />
  </Screen>
);
