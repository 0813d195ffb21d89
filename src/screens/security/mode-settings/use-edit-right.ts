import { StyleSheet } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { HOME_EDIT_SECURITY_MODES, HOME_EDIT_SOS } from "@/api/rights";
import { permissionMessages } from "@/components/permissions/permissions-aware-feature";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import { requestAlert } from "@/state/alerts/actions";
import { getIsOpen } from "@/state/permissions/selectors";
import { getSecuritySystemOnline } from "@/state/security/selectors";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";

const messages = defineMessages({
  hubOffline: {
    id: "security-settings.hub-offline",
    defaultMessage: "Your hub is offline. You can change this once it is back.",
  },
});

/**
 * Everybody may see what the alarm does, and not everybody may change it. Whoever can't, or can't now, finds the controls
 * closed: they stay readable, and a press says why.
 */
export function useEditRight(mode?: SecurityMode, isKeptByHub = true) {
  const dispatch = useDispatch();
  const isAllowed = useStored(
    getIsOpen,
    mode === SECURITY_MODES.sos ? HOME_EDIT_SOS : HOME_EDIT_SECURITY_MODES,
  );
  const isOffline = !useSelector(getSecuritySystemOnline) && isKeptByHub;
  const reason = !isAllowed ? permissionMessages.noRight : isOffline ? messages.hubOffline : undefined;
  return {
    isAllowed,
    /** Why the user can't change anything; nothing when they can. */
    reason,
    /** Makes of what a control does what it does for this user. */
    guard: <Given extends unknown[]>(change: (...given: Given) => void) =>
      reason ? () => void dispatch(requestAlert({ text: reason })) : change,
    /** Of what holds the controls. */
    style: reason && styles.closed,
  };
}

const styles = StyleSheet.create({ closed: { opacity: 0.5 } });
