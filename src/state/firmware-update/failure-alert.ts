import { screenIds } from "@/navigation/screen-ids";
import { alertTypes, requestAlert } from "@/state/alerts/actions";
import { firmwareUpdateMessages as messages } from "./messages";

/** Tells that a device couldn't install new firmware, with the way to try again. */
export function requestFailureAlert(id: string) {
  const updateNow = {
    type: "firmware-update-try-again",
    payload: {},
    navigation: { route: screenIds.settings, options: { id } },
    label: messages.updateNow,
    // It would follow the user to the settings.
    onPress: (dismiss: (id?: string) => void) => dismiss(),
  };
  const { failureTitle: title, failure: text } = messages;
  return requestAlert({ type: alertTypes.ERROR, title, text, cta: [updateNow] });
}
