import { useEffect, useEffectEvent, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { DualLine } from "@/components/cell/line-rows";
import { FormPage, FormRows } from "@/components/form/form-page";
import { Modal } from "@/components/modal/dialog";
import { useBackControl } from "@/components/screen/back-handler";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { Toaster } from "@/components/toast/toaster";
import { WarningBox } from "@/components/warning-box/warning-box";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { alertTypes, requestAlert, requestToast } from "@/state/alerts/actions";
import { getUserMobile } from "@/state/user/selectors";
import { messages as general } from "@/texts/general";
import { TextMedium5 } from "@/theme/text";
import { leaveChange } from "./leave-change";
import { verificationSuccessMessages as messages } from "./messages";
import { SecondFactorSwitch, useSecondFactor } from "./second-factor";

interface VerificationSuccessProps {
  /** The number was proved for the second factor, which is switched on now. */
  isFactorWanted?: boolean;
}

export const showVerificationSuccess = (props: VerificationSuccessProps = {}) =>
  corvelNavigate.push(screenIds.verificationSuccess, { ...props });

/** Follows a mobile number that was proved, and offers the second factor, whose codes go there. */
export function VerificationSuccess({ isFactorWanted = false }: VerificationSuccessProps) {
  const dispatch = useDispatch();
  const mobile = useSelector(getUserMobile);
  const factor = useSecondFactor();
  const { isOn, isHidden, isSaving, cannotModify, isSupport, save } = factor;
  const [isAsking, setIsAsking] = useState(false);
  const [wasAsked, setWasAsked] = useState(false);

  const choose = (isWanted: boolean) =>
    save(isWanted, () => {
      if (!isWanted) return;
      dispatch(requestToast({ id: messages.switchedOn.id, message: messages.switchedOn, isHappy: true }));
    });
  const begin = useEffectEvent(() => {
    if (isFactorWanted && !isOn) choose(true);
  });
  useEffect(() => begin(), []);

  const leave = () => {
    const isOffered = !(isOn || isHidden || isSaving || cannotModify || isSupport);
    if (!isOffered || wasAsked) {
      void leaveChange();
      return;
    }
    setWasAsked(true);
    setIsAsking(true);
  };
  useBackControl(leave);
  const switchOn = () => {
    setIsAsking(false);
    save(true, () => {
      dispatch(requestAlert({ type: alertTypes.SUCCESS, text: messages.switchedOn }));
      void leaveChange();
    });
  };
  return (
    <FormPage
      onPressBack={leave}
      qaName="screen.verification-success"
      actions={
        <Button message={general.done} isLoading={isSaving} onPress={leave} qaName="verification-done" />
      }
    >
      <StatusCircle />
      <TextMedium5 role="heading">{messages.title}</TextMedium5>
      <FormRows>
        <DualLine text={messages.number} subtext={mobile} />
        {!isHidden && <SecondFactorSwitch factor={factor} onChoose={choose} />}
      </FormRows>
      {!isHidden && !isOn && <WarningBox isSmall text={messages.recommendation} />}
      <Toaster />
      <Modal isModalOpen={isAsking} onDismiss={() => setIsAsking(false)} allowCloseByOverlayTap>
        <Modal.Content>
          <Modal.Title>{messages.questionTitle}</Modal.Title>
          <Modal.Description>{messages.question}</Modal.Description>
        </Modal.Content>
        <Modal.Button message={messages.switchOn} onPress={switchOn} />
        <Modal.ButtonFlat message={messages.notNow} onPress={() => void leaveChange()} />
      </Modal>
    </FormPage>
  );
}
