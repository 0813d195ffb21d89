import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { HOME_EDIT_SECURITY_MODES, HOME_EDIT_SOS } from "@/api/rights";
import { permissionMessages } from "@/components/permissions/permissions-aware-feature";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import { requestAlert } from "@/state/alerts/actions";
import { getHomePermissionKey, hasPermission, hasPermissionsDocument } from "@/state/permissions/selectors";
import { useStored } from "@/state/use-stored";

/**
 * Everybody may see what the alarm does, and not everybody may change it. Whoever can't finds the controls closed: they
 * stay readable, and a press says why.
 */
export function useEditRight(mode?: SecurityMode) {
  const dispatch = useDispatch();
  const right = mode === SECURITY_MODES.sos ? HOME_EDIT_SOS : HOME_EDIT_SECURITY_MODES;
  const isAllowed = useStored(
    (state) => !hasPermissionsDocument(state) || hasPermission(state, getHomePermissionKey(state, right)),
  );
  return {
    isAllowed,
    /** Why the user can't change anything; nothing when they can. */
    reason: isAllowed ? undefined : permissionMessages.noRight,
    /** Makes of what a control does what it does for this user. */
    guard: <Given extends unknown[]>(change: (...given: Given) => void) =>
      isAllowed ? change : () => void dispatch(requestAlert({ text: permissionMessages.noRight })),
    /** Of what holds the controls. */
    style: isAllowed ? undefined : styles.closed,
  };
}

const styles = StyleSheet.create({ closed: { opacity: 0.5 } });
