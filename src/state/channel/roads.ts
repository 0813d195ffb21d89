import type { ThunkAction, UnknownAction } from "@reduxjs/toolkit";
import { camera } from "@/nodes/classes";
import { isOfHub } from "@/nodes/lookups";
import { hublessDeviceTypes } from "@/nodes/vocabulary";
import { getDeviceItems } from "@/state/devices/selectors";
import { selectNodeById } from "@/state/nodes/selectors";
import type { RootState } from "@/state/root-reducer";
import { getConnectedHubId, getWebsocketConnected } from "./selectors";

// Which road a change takes: the channel or HTTP.

/** The connected hub takes requests for the nodes that carry its topics. Cameras have a service of their own. */
export function getIsWebsocketSupportedProduct(state: RootState, { id }: { id: string }): boolean {
  const node = selectNodeById(state, id);
  return node !== undefined && isOfHub(getConnectedHubId(state), node) && !camera.isProfile(node);
}

/** Whether a change of this node goes over the channel right now. */
export const getIsServedByChannel = (state: RootState, node: { id: string }) =>
  getWebsocketConnected(state) && getIsWebsocketSupportedProduct(state, node);

export const getWebsocketSupportedForNodes = (state: RootState, ids: readonly string[]) =>
  Object.fromEntries(ids.map((id) => [id, getIsWebsocketSupportedProduct(state, { id })]));

/** For devices that don't exist yet. */
export const getWebsocketSupportedType = (type: string) => !hublessDeviceTypes.includes(type);

export const selectHublessDeviceIds = (state: RootState): string[] =>
  getDeviceItems(state).flatMap(({ id, type }) => (getWebsocketSupportedType(type) ? [] : [id]));

type Operation<Arguments extends unknown[], Result> = (
  ...given: Arguments
) => ThunkAction<Result, RootState, unknown, UnknownAction>;

/** Takes the channel when it may be used at the moment at which the operation runs. */
export const ifWebsocketReadyElse =
  <Arguments extends unknown[], Result>(
    channelOperation: Operation<Arguments, Result>,
    httpOperation: Operation<Arguments, Result>,
  ): Operation<Arguments, Result> =>
  (...given) =>
  (dispatch, getState) =>
    dispatch((getWebsocketConnected(getState()) ? channelOperation : httpOperation)(...given));
