import { useState } from "react";
import { View } from "react-native";
import { useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import { PinInput } from "@/components/pin-input/pin-input";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { getKnownPins } from "@/state/pin/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium2 } from "@/theme/text";
import { changePinMessages as messages } from "./messages";
import { PinFields, useNewPin } from "./new-pin";

const PIN_LENGTH = 4;

/** Replaces the PIN by somebody who knows it. */
export function ChangePin() {
  const pins = useSelector(getKnownPins);
  const [current, setCurrent] = useState("");
  const [error, setError] = useState<MessageDescriptor>();
  const { inputs, isEmpty, isSaving, save } = useNewPin({ onSaved: () => void corvelNavigate.pop() });

  const submit = () => {
    if (pins.includes(current)) {
      save(current);
      return;
    }
    setError({ ...(current ? messages.enterOldError : messages.required) });
    setCurrent("");
  };
  return (
    <FormPage
      title={messages.title}
      qaName="screen.change-pin"
      actions={
        <Button
          message={messages.save}
          isDisabled={isEmpty && !current}
          isLoading={isSaving}
          onPress={submit}
        />
      }
    >
      <View>
        <TextMedium2>{messages.enterPin}</TextMedium2>
        <PinInput
          inputFields={PIN_LENGTH}
          value={current}
          onChange={setCurrent}
          error={error}
          clearError={() => setError(undefined)}
          a11yMessage={messages.enterPin}
          qaName="current-pin"
        />
      </View>
      <PinFields inputs={inputs} label={messages.enterNew} againLabel={messages.reEnterNew} />
    </FormPage>
  );
}
