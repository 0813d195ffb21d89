import { useEffect, useState } from "react";
import { View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { PinInput } from "@/components/pin-input/pin-input";
import { changeField, CHANGE_PIN_FORM_NAME as form, resetForm } from "@/state/form/actions";
import { getTextField } from "@/state/form/selectors";
import { resetPinError, setPin } from "@/state/pin/actions";
import { getPin, getSettingPin, getSettingPinError } from "@/state/pin/selectors";
import { useStored } from "@/state/use-stored";
import { generic } from "@/texts/feedback";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium2, TextRegular4 } from "@/theme/text";
import { changePinMessages, pinLockMessages } from "./messages";

const PIN_LENGTH = 4;

interface NewPinErrors {
  pin?: MessageDescriptor;
  confirm?: MessageDescriptor;
}

function findErrors(pin: string, confirm: string, oldPin?: string): NewPinErrors {
  const incomplete = (entry: string) => {
    if (!entry) return changePinMessages.required;
    return entry.length < PIN_LENGTH ? changePinMessages.fourDigits : undefined;
  };
  return {
    pin: incomplete(pin) ?? (pin === oldPin ? changePinMessages.enterNewError : undefined),
    confirm: incomplete(confirm) ?? (pin === confirm ? undefined : changePinMessages.reEnterNewError),
  };
}

/** The two entries of a new PIN, and what becomes of them. */
export function useNewPin({ isLocking = false, onSaved }: { isLocking?: boolean; onSaved?: () => void }) {
  const dispatch = useDispatch();
  const pin = useStored(getTextField, { form, field: "pin" });
  const confirm = useStored(getTextField, { form, field: "confirm" });
  const isSaving = useSelector(getSettingPin);
  const hasFailed = useSelector(getSettingPinError);
  const savedPin = useSelector(getPin);
  const [errors, setErrors] = useState<NewPinErrors>({});
  const [wanted, setWanted] = useState("");

  useEffect(() => {
    dispatch(resetForm({ form }));
    return () => {
      dispatch(resetForm({ form }));
      dispatch(resetPinError());
    };
  }, [dispatch]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the outcome is an event
  useEffect(() => {
    if (!wanted || isSaving) return;
    if (savedPin !== wanted && !hasFailed) return;
    setWanted("");
    dispatch(resetForm({ form }));
    if (!hasFailed) onSaved?.();
  }, [wanted, isSaving, hasFailed, savedPin]);

  const save = (oldPin?: string) => {
    const found = findErrors(pin, confirm, oldPin);
    setErrors(found);
    if (found.pin || found.confirm) return;
    setWanted(pin);
    dispatch(setPin({ pin, confirm, isLocking }));
  };
  const change = (field: "pin" | "confirm") => (value: string) => {
    dispatch(changeField({ form, field, value }));
    if (hasFailed) dispatch(resetPinError());
  };
  const inputs = {
    pin: {
      value: pin,
      onChange: change("pin"),
      error: errors.pin,
      clearError: () => setErrors(({ confirm }) => ({ confirm })),
    },
    confirm: {
      value: confirm,
      onChange: change("confirm"),
      error: errors.confirm ?? (hasFailed ? generic.SAVE_FAILED : undefined),
      clearError: () => setErrors(({ pin }) => ({ pin })),
    },
  };
  return { inputs, isEmpty: !pin && !confirm, isSaving, save };
}

interface PinFieldsProps {
  inputs: ReturnType<typeof useNewPin>["inputs"];
  label: MessageDescriptor;
  againLabel: MessageDescriptor;
}

export const PinFields = ({ inputs, label, againLabel }: PinFieldsProps) => (
  <View>
    <TextMedium2>{label}</TextMedium2>
    <PinInput {...inputs.pin} inputFields={PIN_LENGTH} a11yMessage={label} qaName="new-pin" />
    <TextMedium2>{againLabel}</TextMedium2>
    <PinInput {...inputs.confirm} inputFields={PIN_LENGTH} a11yMessage={againLabel} qaName="new-pin-again" />
    <TextRegular4>{pinLockMessages.helper}</TextRegular4>
  </View>
);
