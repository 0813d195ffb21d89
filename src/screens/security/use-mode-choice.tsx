import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import type { SecurityMode } from "@/nodes/alarm/security-state";
import { setSecurityMode } from "@/state/security/actions";
import { getHasNoEnlistedSecurityDevices, getSecurityState } from "@/state/security/selectors";
import { ModeDialog } from "./mode-dialog";
import { shouldRenderDialog } from "./modes";
import { InvalidMode } from "./sheets/invalid-mode";
import { NoDevicesActionSheet } from "./sheets/no-devices-action-sheet";

/** The way from the current mode to another one, with all that the user is asked and told on it. */
export function useModeChoice() {
  const dispatch = useDispatch();
  const alarm = useSelector(getSecurityState);
  const hasNoDevices = useSelector(getHasNoEnlistedSecurityDevices);
  const [isExpanded, setIsExpanded] = useState(false);
  const [pendingMode, setPendingMode] = useState<SecurityMode>();
  const [requestedMode, setRequestedMode] = useState<SecurityMode>();
  const [isMissingDevices, setIsMissingDevices] = useState(false);

  const select = (mode: SecurityMode) => {
    setIsExpanded(false);
    if (!alarm || !shouldRenderDialog(mode, alarm.mode)) dispatch(setSecurityMode({ mode }));
    else if (hasNoDevices) setIsMissingDevices(true);
    else setPendingMode(mode);
  };
  const confirm = (mode: SecurityMode) => {
    setPendingMode(undefined);
    setRequestedMode(mode);
  };
  const sheets = (
    <>
      <ModeDialog
        pendingMode={pendingMode}
        gracePeriod={alarm?.armingGracePeriod ?? 0}
        onConfirm={confirm}
        onClose={() => setPendingMode(undefined)}
      />
      <InvalidMode
        mode={requestedMode}
        shouldUpdateToIfValid
        onCloseDialog={() => setRequestedMode(undefined)}
      />
      <NoDevicesActionSheet isVisible={isMissingDevices} onClose={() => setIsMissingDevices(false)} />
    </>
  );
  return { isExpanded, unfold: () => setIsExpanded(true), fold: () => setIsExpanded(false), select, sheets };
}
