import { encode } from "@/nodes/encode";
import type { TrvControlState } from "@/nodes/heating/trv-encoders";
import { requestAlert } from "@/state/alerts/actions";
import { JOIN_ZONE_FAILURE_ALERT_ID } from "@/state/alerts/ids";
import { type Change, change } from "@/state/nodes/change";
import { selectNodeById } from "@/state/nodes/selectors";
import { useOperation } from "@/state/nodes/use-commit-updates";
import { defineMessages } from "@/texts/messages";
import { getZoneId } from "./readers";
import { getTrvCompatibleHeatingZones } from "./selectors";

const messages = defineMessages({
  joinZoneFailed: {
    id: "install-trv.join-zone.alert-error",
    defaultMessage: "Sorry, that didn't work. You can choose a zone later in Settings.",
  },
});

/** Changes the control of radiator valves. Its zone is that of a receiver, or empty text for none. */
export const updateTrvControl =
  (id: string, state: TrvControlState): Change =>
  async (dispatch, getState) => {
    // The valves may be bound to a channel of the same receiver, which is as good.
    if (state.zone && state.zone === getZoneId(getState(), id)) return true;
    return dispatch(change((nodes) => encode(id, "trvcontrol", state, nodes)));
  };

export function useUpdateTrvControl(id: string) {
  const { run, ...flags } = useOperation<boolean>(Boolean);
  return { updateTrvControl: (state: TrvControlState) => run(updateTrvControl(id, state)), ...flags };
}

/** Binds new valve controls to a zone, or to the first one. */
export const joinZone =
  (controlIds: readonly string[], zoneId: string): Change =>
  async (dispatch, getState) => {
    const zone = zoneId || String(getTrvCompatibleHeatingZones(getState())[0]?.props.zone ?? "");
    // A control that the home hasn't told of yet doesn't keep the others back.
    const known = controlIds.filter((id) => selectNodeById(getState(), id));
    const joins = change((nodes) => known.flatMap((id) => encode(id, "trvcontrol", { zone }, nodes)), {
      isQuiet: true,
    });
    const areJoined = zone !== "" && (await dispatch(joins)) && known.length === controlIds.length;
    if (!areJoined) {
      const alert = { id: JOIN_ZONE_FAILURE_ALERT_ID, type: "ERROR", text: messages.joinZoneFailed } as const;
      dispatch(requestAlert(alert));
    }
    return areJoined;
  };

/** For the set-up of valves, with the controls of those that it has installed. It goes on also when the home refuses. */
export function useJoinInstalledTRVsWithHeatingZone(controlIds: readonly string[]) {
  const { run, ...flags } = useOperation<boolean>(Boolean);
  const join =
    (zoneId: string): Change =>
    async (dispatch) => {
      await dispatch(joinZone(controlIds, zoneId));
      return true;
    };
  return { joinTRVsWithZone: (zoneId = "") => run(join(zoneId)), ...flags };
}
