import { useDispatch } from "react-redux";
import { Button } from "@/components/button/button";
import { openLink } from "@/phone/open-link";
import { permissionService } from "@/phone/permissions";
import { getConfigText } from "@/state/config/selectors";
import { checkLocationPermission } from "@/state/geolocation/actions";
import { geolocationMessages as messages } from "@/state/geolocation/messages";
import { useStored } from "@/state/use-stored";
import { Explanation } from "./explanation";

const GEOLOCATION_FAQ = "help:geolocationFaq";

/** For a user whose phone doesn't ask any more: only its settings can let the app know the place. */
export function PermissionHelp() {
  const dispatch = useDispatch();
  const help = useStored(getConfigText, GEOLOCATION_FAQ);
  const openSettings = async () => {
    await permissionService().openSettings();
    dispatch(checkLocationPermission());
  };
  return (
    <Explanation text={messages.permissionDenied}>
      <Button message={messages.pickAgin} onPress={() => void openSettings()} />
      <Button.Secondary message={messages.help} a11yHint={messages.a11yHelp} onPress={() => openLink(help)} />
    </Explanation>
  );
}
