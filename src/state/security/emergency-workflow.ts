import { put } from "typed-redux-saga";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { alertTypes, dismissAlert, requestAlert } from "@/state/alerts/actions";
import { EMERGENCY_ALERT_ID } from "@/state/alerts/ids";
import { waitUntil } from "@/state/waiting";
import { messages as general } from "@/texts/general";
import { switchOnSecurityMode } from "./actions";
import { emergencyMessages as messages } from "./messages";
import { getEmergency } from "./selectors";

const openAlarm = {
  label: messages.open,
  onPress: () => void corvelNavigate.pushOrPopToRoute(screenIds.postAuth),
  type: switchOnSecurityMode.type,
};

/** Whoever opens the app for the heating has to see that the alarm goes off, and find where it is stopped. */
export function* tellOfEmergency() {
  let shown: ReturnType<typeof getEmergency>;
  while (true) {
    const before = shown;
    shown = yield* waitUntil(getEmergency, (emergency) => emergency !== before);
    if (before) yield* put(dismissAlert(EMERGENCY_ALERT_ID));
    if (!shown) continue;
    yield* put(
      requestAlert({
        id: EMERGENCY_ALERT_ID,
        text: messages[shown],
        type: alertTypes.ERROR,
        isPersistent: true,
        cta: [openAlarm],
        dismissLabel: general.close,
      }),
    );
  }
}
