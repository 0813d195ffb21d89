import { put, select } from "typed-redux-saga";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { alertTypes, dismissAlert, requestAlert } from "@/state/alerts/actions";
import { UNFINISHED_UPGRADE_ALERT_ID } from "@/state/alerts/ids";
import type { RootState } from "@/state/root-reducer";
import { waitUntil } from "@/state/waiting";
import { messages as general } from "@/texts/general";
import { upgradeMessages as messages } from "./messages";
import { getUnfinishedUpgrade } from "./selectors";

const finish = {
  label: messages.finish,
  onPress: () => void corvelNavigate.push(screenIds.installQPXUpgrade),
  type: "finish-thermostat-upgrade",
};

const getUnfinishedZone = (state: RootState) => getUnfinishedUpgrade(state)?.zone;

/** A replacement that was cut off leaves a zone without its name and schedule. The dashboard says why, and leads on. */
function* tellOfUnfinishedUpgrade() {
  let shown: string | undefined;
  while (true) {
    const before = shown;
    shown = yield* waitUntil(getUnfinishedZone, (zone) => zone !== before);
    if (before) yield* put(dismissAlert(UNFINISHED_UPGRADE_ALERT_ID));
    const upgrade = yield* select(getUnfinishedUpgrade);
    if (!upgrade) continue;
    const { zoneName: zone } = upgrade;
    yield* put(
      requestAlert({
        id: UNFINISHED_UPGRADE_ALERT_ID,
        type: alertTypes.WARNING,
        text: zone ? messages.unfinished : messages.unfinishedUnnamed,
        intlValues: { zone },
        isPersistent: true,
        cta: [finish],
        dismissLabel: general.close,
      }),
    );
  }
}

export default [tellOfUnfinishedUpgrade];
