import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { FormPage, FormRows } from "@/components/form/form-page";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { biometry } from "@/phone/biometry";
import { flipSwitch, setBiometryState, setPinLockState } from "@/state/pin/actions";
import { getCanLock, getIsBiometryEnabled, getIsPinLockEnabled } from "@/state/pin/selectors";
import { biometryMessages, changePinMessages, pinLockMessages as messages } from "./messages";
import { PinFields, useNewPin } from "./new-pin";

/** Locks the app on this phone, or opens it again. */
export function PinLockSettings() {
  const dispatch = useDispatch();
  const canLock = useSelector(getCanLock);
  const isLockOn = useSelector(getIsPinLockEnabled);
  const isBiometryOn = useSelector(getIsBiometryEnabled);
  const biometryType = biometry.getType();
  const lock = (pinLockEnabled: boolean) => dispatch(flipSwitch(setPinLockState({ pinLockEnabled })));
  const { inputs, isEmpty, isSaving, save } = useNewPin({ isLocking: true });
  return (
    <FormPage
      title={messages.pinLock}
      qaName="screen.pin-lock"
      actions={
        isLockOn ? (
          <Button.Secondary
            message={changePinMessages.changePin}
            a11yHint={changePinMessages.a11yChangePin}
            onPress={() => void corvelNavigate.push(screenIds.changePin)}
          />
        ) : (
          <Button
            message={messages.savePin}
            isDisabled={isEmpty}
            isLoading={isSaving}
            onPress={() => save()}
          />
        )
      }
    >
      <FormRows>
        <SingleLineToggle
          text={messages.pinLock}
          isToggleActive={isLockOn}
          isDisabled={!canLock}
          onPress={lock}
          qaName="pin-lock"
        />
        {isLockOn && biometryType && (
          <SingleLineToggle
            text={biometryMessages[biometryType]}
            isToggleActive={isBiometryOn}
            onPress={(biometryEnabled) => dispatch(flipSwitch(setBiometryState({ biometryEnabled })))}
            qaName="biometry"
          />
        )}
      </FormRows>
      {!isLockOn && <PinFields inputs={inputs} label={messages.choosePin} againLabel={messages.reEnterPin} />}
    </FormPage>
  );
}
