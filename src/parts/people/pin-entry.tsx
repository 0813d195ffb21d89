import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { FormContent } from "@/components/form/form-page";
import { PinInput } from "@/components/pin-input/pin-input";
import { TextWithBold } from "@/components/text/text-with-bold";
import { pinErrorMessages } from "@/state/people/messages";
import { clearPINError } from "@/state/security/people-actions";
import { getExistingPINs, getPINError } from "@/state/security/people-selectors";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4Center, TextRegular4Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { keypadMessages as messages } from "./messages";

const PIN_LENGTH = 4;

/** What the page asks for. Only another person is named when the PIN is typed once more. */
function chooseTitle(isNamed: boolean, isConfirm: boolean): MessageDescriptor {
  if (isNamed) return isConfirm ? messages.enterUniqPinConfirm : messages.enterUniqPin;
  return isConfirm ? messages.pinTitleConfirm : messages.pinTitleDefault;
}

interface PinEntryProps {
  name: string;
  /** Whether the PIN is another person's. */
  isNamed?: boolean;
  /** Of the button that ends it. */
  doneMessage?: MessageDescriptor;
  isSaving: boolean;
  /** The frame around it tells all alerts. */
  isFramed?: boolean;
  onConfirm: (pinText: string) => void;
}

/** Lets the user choose a PIN for the keypad, which nobody else in the home has, and type it once more. */
export function PinEntry(props: PinEntryProps) {
  const { name, isNamed = false, doneMessage = messages.buttonTitleDone, isSaving, onConfirm } = props;
  const dispatch = useDispatch();
  const existingPINs = useSelector(getExistingPINs);
  const refusal = useSelector(getPINError);
  const [chosen, setChosen] = useState<string>();
  const [entry, setEntry] = useState("");
  const [mistake, setMistake] = useState<MessageDescriptor>();
  const isConfirm = chosen !== undefined;

  // Whatever was typed twice, it has to be another one now.
  useEffect(() => {
    if (refusal !== "TAKEN") return;
    setChosen(undefined);
    setEntry("");
  }, [refusal]);
  useEffect(() => () => void dispatch(clearPINError()), [dispatch]);

  const goTo = (pin?: string) => {
    setChosen(pin);
    setEntry("");
  };
  const forgetErrors = () => {
    setMistake(undefined);
    if (refusal) dispatch(clearPINError());
  };
  const refuse = (reason: MessageDescriptor) => {
    setMistake(reason);
    setEntry("");
  };
  const submit = () => {
    forgetErrors();
    if (!isConfirm) {
      const isTaken = existingPINs.some(({ pin }) => pin === entry);
      if (isTaken) refuse(pinErrorMessages.TAKEN);
      else goTo(entry);
    } else if (entry === chosen) onConfirm(entry);
    else refuse(messages.pinErrorDoesNotMach);
  };
  const title = formatMessage(chooseTitle(isNamed, isConfirm), { name });
  return (
    <FormContent
      isFramed={props.isFramed}
      actions={
        <>
          <Button
            message={isConfirm ? doneMessage : messages.buttonTitleNext}
            isDisabled={entry.length < PIN_LENGTH}
            isLoading={isSaving}
            onPress={submit}
            qaName="pin-entry.submit"
          />
          {isConfirm && (
            <Button.Flat
              message={messages.chooseAnother}
              isDisabled={isSaving}
              onPress={() => goTo()}
              qaName="pin-entry.again"
            />
          )}
        </>
      }
    >
      <View style={styles.pad}>
        <TextWithBold message={title} baseText={TextRegular4Center} activeText={TextMedium4Center} />
        <PinInput
          // The next entry has a field of its own, which takes the focus.
          key={String(isConfirm)}
          inputFields={PIN_LENGTH}
          value={entry}
          onChange={(text) => {
            forgetErrors();
            setEntry(text);
          }}
          error={mistake ?? (refusal && pinErrorMessages[refusal])}
          isDisabled={isSaving}
          autoFocus
          a11yMessage={title.replaceAll("**", "")}
          qaName="keypad-pin"
        />
      </View>
    </FormContent>
  );
}

const styles = StyleSheet.create({ pad: { gap: size.ss8 } });
