import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { DualLine } from "@/components/cell/line-rows";
import { FormPage, FormRows } from "@/components/form/form-page";
import { WarningBox } from "@/components/warning-box/warning-box";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { trackAction } from "@/state/analytics/actions";
import { eventIds, mfaJourneyEntries, screenIds as trackedIds } from "@/state/analytics/screen-names";
import { setMFA } from "@/state/application/actions";
import { getCannotModifyDetails, getIsMFAEnabled, getIsPhoneVerified } from "@/state/application/selectors";
import { getUserMobile } from "@/state/user/selectors";
import { TextRegular2 } from "@/theme/text";
import { securityMessages as messages } from "./messages";

/** Switches the second factor of the account on and off. */
export function AccountSecurity() {
  const dispatch = useDispatch();
  const isMFAEnabled = useSelector(getIsMFAEnabled);
  const isPhoneVerified = useSelector(getIsPhoneVerified);
  const mobile = useSelector(getUserMobile);
  const cannotModify = useSelector(getCannotModifyDetails);
  const [isSaving, setIsSaving] = useState(false);
  useTrackView(trackedIds.mfaSetupMfaOnOff);

  const save = (isWanted: boolean) => {
    setIsSaving(true);
    const finish = () => setIsSaving(false);
    dispatch(setMFA(isWanted, finish, finish));
  };
  const toggle = (isWanted: boolean) => {
    dispatch(trackAction(trackedIds.mfaSetupMfaOnOff, eventIds.tapMFAToggle));
    if (!isWanted || isPhoneVerified) {
      save(isWanted);
      return;
    }
    // The number has to be proved first, since the codes of the second factor go there.
    const dismiss = () => corvelNavigate.dismissModal();
    void corvelNavigate.showModal(screenIds.accountVerifyNumber, {
      mobile,
      entryPoint: mfaJourneyEntries.accountInfo,
      onGoBack: () => void dismiss(),
      onPhoneVerified: () => void dismiss().then(() => save(true)),
    });
  };
  return (
    <FormPage title={messages.title} qaName="screen.account-security">
      {!isMFAEnabled && <WarningBox text={messages.recommendation} />}
      <FormRows>
        <SingleLineToggle
          text={messages.twoFactor}
          isToggleActive={isMFAEnabled}
          isDisabled={isSaving || cannotModify}
          onPress={toggle}
          qaName="two-factor-toggle"
        />
      </FormRows>
      <TextRegular2>{messages.explanation}</TextRegular2>
      {mobile !== "" && (
        <FormRows>
          <DualLine text={messages.number} subtext={mobile} />
        </FormRows>
      )}
    </FormPage>
  );
}
