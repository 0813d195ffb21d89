import { useContext, useEffect, useRef } from "react";
import { useStore } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { ScreenContext } from "@/navigation/screen-context";
import { screenIds } from "@/navigation/screen-ids";
import { typeNames } from "@/nodes/profile";
import { requestAlert, requestErrorAlert } from "@/state/alerts/actions";
import { getIsFlstLogin } from "@/state/application/selectors";
import { changePasswordErrors } from "@/state/authentication/messages";
import { deviceFeedbackMessages } from "@/state/devices/feedback-messages";
import { getHueBridgeId, getIsHueBulb, getMeterIds } from "@/state/devices/field-selectors";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { messages as groupMessages } from "@/state/groups/feedback-messages";
import type { RootState } from "@/state/root-reducer";
import { GROUP, getRemovalKind } from "./removal-texts";
import { getType } from "./selectors";
import { useStillHome } from "./still-home";

interface ById {
  id: string;
}

/** What goes with a device: with one Hue light its bridge and all other lights, with an energy display its meters. */
export function getIdsToRemove(state: RootState, props: ById): string[] {
  const id = getLinkedDeviceId(state, props);
  const bridge = getIsHueBulb(state, { id }) && getHueBridgeId(state);
  if (bridge) return [bridge];
  return getType(state, { id }) === typeNames.CAD ? [id, ...getMeterIds(state)] : [id];
}

export const getRemovalFailure = (state: RootState, props: ById) =>
  getRemovalKind(state, props).type === GROUP
    ? groupMessages.groupRemoveError
    : deviceFeedbackMessages.deviceRemoveError;

/** Leaves the pages of what has gone, for the list in which the user has found it. */
export function leavePages(isGroup: boolean): void {
  const lists = isGroup ? [screenIds.groups, screenIds.devices] : [screenIds.devices];
  const list = lists.find((id) => corvelNavigate.isScreenInStack(id));
  void (list ? corvelNavigate.popTo(list) : corvelNavigate.popToRoot());
}

/** Tells whether the user still looks at the screen on which something was begun. */
export function useIsStillHere(): () => boolean {
  const { id } = useContext(ScreenContext);
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => {
      // Sheets go with their page behind the lock, and come back with it.
      isShown.current = corvelNavigate.frontScreenId !== corvelNavigate.currentScreenId;
    };
  }, []);
  return () => isShown.current && corvelNavigate.frontScreenId === id;
}

interface RemovalProps extends ById {
  /** Removes the device, and resolves to whether it has gone. */
  onDelete: () => Promise<boolean>;
  /** Called after a success, before the pages of the device are left. */
  onGone?: () => void;
  /** Leads the user on, in place of the usual way. */
  postDeleteAction?: () => void;
}

/** A removal that the user has confirmed, from its first step to its outcome. */
export function useRemoval({ id, onDelete, onGone, postDeleteAction }: RemovalProps): () => Promise<void> {
  const store = useStore<RootState>();
  const { hold, release } = useStillHome();
  const isStillHere = useIsStillHere();
  return async () => {
    const state = store.getState();
    const { type } = getRemovalKind(state, { id });
    if (getIsFlstLogin(state) && type === typeNames.CORVEL_CAMERA) {
      store.dispatch(requestErrorAlert(changePasswordErrors.FLST_RESTRICTION));
      return;
    }
    hold();
    if (!(await onDelete())) {
      release();
      return;
    }
    const isGroup = type === GROUP;
    const text = isGroup ? groupMessages.groupRemoved : deviceFeedbackMessages.deviceRemoved;
    store.dispatch(requestAlert({ type: "SUCCESS", text }));
    onGone?.();
    if (!isStillHere()) {
      release();
      return;
    }
    if (postDeleteAction) postDeleteAction();
    else leavePages(isGroup);
  };
}
