import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import type { SecurityMode } from "@/nodes/alarm/security-state";
import { closeGuide } from "@/state/guide/actions";
import { getCurrentGuideId } from "@/state/guide/selectors";
import { setSecurityMode } from "@/state/security/actions";
import {
  getHasNoEnlistedSecurityDevices,
  getIsEmergency,
  getSecurityState,
} from "@/state/security/selectors";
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
  const isEmergency = useSelector(getIsEmergency);
  const guideId = useSelector(getCurrentGuideId);

  // Nothing may lie over the button that stops the alarm, nor come back after it.
  useEffect(() => {
    if (!isEmergency) return;
    setIsExpanded(false);
    setPendingMode(undefined);
    setRequestedMode(undefined);
    setIsMissingDevices(false);
    if (guideId) dispatch(closeGuide({ id: guideId }));
  }, [isEmergency, guideId, dispatch]);

  const select = (mode: SecurityMode) => {
    setIsExpanded(false);
    const isAsked = alarm && !isEmergency && shouldRenderDialog(mode, alarm.mode);
    if (!isAsked) dispatch(setSecurityMode({ mode }));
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
