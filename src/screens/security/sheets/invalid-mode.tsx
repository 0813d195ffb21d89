import { useEffect, useEffectEvent, useState } from "react";
import { useDispatch } from "react-redux";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { useLast } from "@/components/modal/use-last";
import type { SecurityMode } from "@/nodes/alarm/security-state";
import { setSecurityMode } from "@/state/security/actions";
import { getIsSecurityModeValid } from "@/state/security/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { messages as general } from "@/texts/general";
import { useForecast } from "../mode-forecast";
import { findModeObject } from "../modes";
import { invalidModeMessages as messages } from "./messages";
import { modeSettingsButton } from "./mode-settings-button";

interface InvalidModeProps {
  /** Nothing while there is no mode to check. */
  mode?: SecurityMode;
  /** The user wants this mode: the alarm goes to it, unless it can't work there. */
  shouldUpdateToIfValid?: boolean;
  /** Something else has to be told first. */
  isHeldBack?: boolean;
  /** The check is done with. */
  onCloseDialog?: () => void;
}

/** Tells the user when the alarm can't work in a mode. */
export function InvalidMode(props: InvalidModeProps) {
  const { mode, shouldUpdateToIfValid = false, isHeldBack = false, onCloseDialog } = props;
  const dispatch = useDispatch();
  const isInvalid = useStored((state) => mode !== undefined && !getIsSecurityModeValid(state, { mode }));
  const [closedFor, setClosedFor] = useState<SecurityMode>();

  const update = useEffectEvent(() => {
    if (!mode || isInvalid || !shouldUpdateToIfValid) return;
    dispatch(setSecurityMode({ mode }));
    onCloseDialog?.();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a mode that works again later is not wanted any more
  useEffect(() => {
    setClosedFor(undefined);
    update();
  }, [mode]);

  const close = () => {
    setClosedFor(mode);
    onCloseDialog?.();
  };
  const shownMode = useLast(mode);
  return (
    shownMode && (
      <Reason
        mode={shownMode}
        isOpen={isInvalid && closedFor !== mode && !isHeldBack}
        isWanted={shouldUpdateToIfValid}
        onClose={close}
      />
    )
  );
}

interface ReasonProps {
  mode: SecurityMode;
  isOpen: boolean;
  /** The user has just asked for the mode. */
  isWanted: boolean;
  onClose: () => void;
}

function Reason({ mode, isOpen, isWanted, onClose }: ReasonProps) {
  const { lines } = useForecast(mode);
  const name = formatMessage(findModeObject(mode).message);
  return (
    <ActionSheet
      isModalVisible={isOpen}
      icon="EXCLAMATION"
      isWarning
      title={formatMessage(messages.title, { mode: name })}
      content={isWanted ? [...lines, messages.notSet] : lines}
      buttons={[modeSettingsButton(mode, onClose)]}
      cancelButtonText={general.ok}
      onClose={onClose}
    />
  );
}
