import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { requestErrorAlert } from "@/state/alerts/actions";
import { trackAction } from "@/state/analytics/actions";
import { eventIds, screenIds as trackedIds } from "@/state/analytics/screen-names";
import { setMFA } from "@/state/application/actions";
import {
  getCannotModifyDetails,
  getIsFlstLogin,
  getIsMFAEnabled,
  getPlaceOfSecondFactor,
} from "@/state/application/selectors";
import { changePasswordErrors } from "@/state/authentication/messages";
import { getIsMfaControlHidden } from "@/state/feature-flags/selectors";
import { useWanted } from "@/state/use-wanted";
import { securityMessages as messages } from "./messages";

/** Reads and switches the second factor of the account. */
export function useSecondFactor() {
  const dispatch = useDispatch();
  const isOn = useWanted(useSelector(getPlaceOfSecondFactor), useSelector(getIsMFAEnabled));
  const isHidden = useSelector(getIsMfaControlHidden);
  const cannotModify = useSelector(getCannotModifyDetails);
  const isSupport = useSelector(getIsFlstLogin);
  const [isSaving, setIsSaving] = useState(false);

  const save = (isWanted: boolean, onSuccess?: () => void) => {
    setIsSaving(true);
    const succeed = () => {
      setIsSaving(false);
      onSuccess?.();
    };
    dispatch(setMFA(isWanted, succeed, () => setIsSaving(false)));
  };
  return { isOn, isHidden, isSaving, cannotModify, isSupport, save };
}

interface SecondFactorSwitchProps {
  factor: ReturnType<typeof useSecondFactor>;
  /** Takes the user's choice; without it, the choice is saved. */
  onChoose?: (isWanted: boolean) => void;
}

export function SecondFactorSwitch({ factor, onChoose = factor.save }: SecondFactorSwitchProps) {
  const dispatch = useDispatch();
  const choose = (isWanted: boolean) => {
    if (factor.isSupport) {
      dispatch(requestErrorAlert(changePasswordErrors.FLST_RESTRICTION));
      return;
    }
    dispatch(trackAction(trackedIds.mfaSetupMfaOnOff, eventIds.tapMFAToggle));
    onChoose(isWanted);
  };
  return (
    <SingleLineToggle
      text={messages.twoFactor}
      isToggleActive={factor.isOn}
      isDisabled={factor.cannotModify}
      onPress={choose}
      qaName="two-factor-toggle"
    />
  );
}
