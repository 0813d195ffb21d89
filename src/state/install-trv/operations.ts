import { useDispatch, useSelector } from "react-redux";
import { encode } from "@/nodes/encode";
import { encodeTrvCalibration } from "@/nodes/heating/trv-encoders";
import { untilLeft } from "@/state/at-page-end";
import { updateGroup } from "@/state/groups/operations";
import { updateHeating } from "@/state/heating-control/heating-changes";
import { getZoneId } from "@/state/heating-control/readers";
import { joinZone } from "@/state/heating-control/trv-control";
import { getHeatingModuleNodeId } from "@/state/heating-control/zone-readers";
import { type Change, change } from "@/state/nodes/change";
import type { Operation } from "@/state/nodes/commit";
import { changesOf } from "@/state/nodes/device-requests";
import { selectAllNodes } from "@/state/nodes/selectors";
import { showAndSend } from "@/state/nodes/show-and-send";
import { useOperation } from "@/state/nodes/use-commit-updates";
import { beginCalibration, startTrvCalibrationSuccess } from "@/state/valves/actions";
import { trvCalibrationStatus } from "@/state/valves/constants";
import { getCalibrationNode, getDeviceItemsInTrvGroup } from "@/state/valves/readers";
import { saveChoices, type TrvSetupChoices, type UnsavedChoice } from "./actions";
import {
  getDiscoveredTRVs,
  getIsSavingChoices,
  getLinkableHeatingZones,
  getNewlyInstalledTRVProductIds,
  getUnsavedChoices,
} from "./selectors";

/** The valves themselves tell only later that they have begun. */
const showAsCalibrating =
  (deviceIds: readonly string[]): Change =>
  async (dispatch, getState) => {
    const state = { calibrationStatus: trvCalibrationStatus.CALIBRATING };
    const nodes = selectAllNodes(getState());
    const known = deviceIds.filter((id) => nodes.some((node) => node.id === id));
    const changes = changesOf(known.flatMap((id) => encode(id, "trv", state, nodes)));
    return dispatch(showAndSend(changes, () => async () => true));
  };

/** Has the home calibrate valves. It makes what takes that order with the first one. */
export const calibrateTrvs =
  (trvsToCalibrate: string[]): Change =>
  async (dispatch, getState) => {
    const node = getCalibrationNode(getState());
    const order = { command: "START_CALIBRATION", trvsToCalibrate };
    const isTaken = await dispatch(change(() => encodeTrvCalibration({ state: order, node })));
    if (!isTaken) return false;
    await dispatch(showAsCalibrating(trvsToCalibrate));
    for (const deviceId of trvsToCalibrate) {
      dispatch(startTrvCalibrationSuccess({ deviceId }));
      dispatch(beginCalibration({ deviceId }));
    }
    return true;
  };

/** Resolves to whether the home has taken the order. The user has been told if it hasn't. */
export function useUpdateTrvCalibration() {
  const { run, ...flags } = useOperation<boolean>(Boolean);
  return { updateTrvCalibration: (trvIds: string[]) => run(calibrateTrvs(trvIds)), ...flags };
}

/** Resolves to whether the new valves belong to the group now. */
const joinGroup =
  (id: string): Change =>
  async (dispatch, getState) => {
    const members = [...getDeviceItemsInTrvGroup(getState(), id), ...getDiscoveredTRVs(getState())];
    const consumers = [...new Set(members.map((valve) => valve.id))];
    const [group] = await dispatch(updateGroup({ id, name: "", consumers }));
    return group !== null;
  };

/** Lets the new valves call a zone for heat: by their group, which has its own zone, or each by itself. */
const allowHeating =
  (zoneId: string, ownControls: readonly string[], groupId?: string): Change =>
  async (dispatch, getState) => {
    // In a group the valves have no controls of their own any more, and the group's zone is that of all.
    const held = groupId && getZoneId(getState(), groupId);
    const joining = held ? true : dispatch(joinZone(groupId ? [groupId] : ownControls, zoneId));
    const heatingId = getHeatingModuleNodeId(getState(), held || zoneId) ?? "";
    const areAllowed = await dispatch(updateHeating(heatingId, { autoBoost: true }));
    return areAllowed && (await joining);
  };

/** Puts the new valves into their group, and lets them call their zone for heat. The user is told of what fails. */
export const saveTrvSetupChoices =
  ({ selectedZoneId, selectedAutoboost, selectedGroupId }: TrvSetupChoices): Operation<UnsavedChoice[]> =>
  async (dispatch, getState) => {
    // By the time that the group has answered, the user may be setting the next valve up, or be in another home.
    const ownControls = getNewlyInstalledTRVProductIds(getState());
    const zoneId = selectedAutoboost && (selectedZoneId || getLinkableHeatingZones(getState())[0]?.id);
    const heat = async (groupId?: string) => !zoneId || dispatch(allowHeating(zoneId, ownControls, groupId));

    const joining = selectedGroupId === undefined ? undefined : dispatch(joinGroup(selectedGroupId));
    const isGrouped = joining && (await untilLeft(joining, true));
    const mayHeat = await heat(isGrouped ? selectedGroupId : undefined);
    const hasJoined = await joining;
    const unsaved: UnsavedChoice[] = selectedGroupId && !hasJoined ? ["group"] : [];
    return mayHeat && hasJoined === isGrouped ? unsaved : [...unsaved, "heatOnDemand"];
  };

/** The journey saves the choices. Answers what isn't saved, and saves them again when that is wanted. */
export function useSaveTrvSetupChoices(choices: TrvSetupChoices) {
  const dispatch = useDispatch();
  const isSaving = useSelector(getIsSavingChoices);
  const unsaved = useSelector(getUnsavedChoices);
  return { unsaved, isSaving, save: () => void dispatch(saveChoices(choices)) };
}
