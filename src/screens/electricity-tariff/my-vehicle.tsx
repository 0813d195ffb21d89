/*
 * Lets a driver enter how far the car goes on its electricity, in a choice of three units, and
 * saves it for a charger. The page gets the stored efficiency first and hands over to the form,
 * which copies it into local text and unit. From then on the text is the source: the number, the
 * error and the readiness to save are worked out from it at each render. A successful save closes
 * the page.
 */
import { useState } from "react";
import { useDispatch } from "react-redux";
import { Button } from "@/components/button/button";
import { Selection } from "@/components/cell/selection-rows";
import { FormContent, FormRows } from "@/components/form/form-page";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { SelectPickerModal } from "@/components/picker/select-picker-modal";
import { Screen } from "@/components/screen/screen";
import { TextInput } from "@/components/text-input/text-input";
import { Toaster } from "@/components/toast/toaster";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { useIsStillHere } from "@/parts/device-settings/use-removal";
import { useCommand } from "@/parts/ev-charger/use-command";
import { HeldFirst } from "@/parts/read-first/held-first";
import { WhileInHome } from "@/parts/support/while-in-home";
import {
  convertEfficiencyUnits,
  DEFAULT_EV_EFFICIENCY_UNIT,
  efficiencyUnitsArray,
  format1decimalString,
  getValidationErrorMessage,
  onlyDecimalNumbers,
} from "@/state/electricity-tariff/efficiency";
import { efficiencyMessages } from "@/state/electricity-tariff/efficiency-messages";
import { getEfficiency, putEfficiency } from "@/state/ev-charger/actions";
import { getCharger } from "@/state/ev-charger/selectors";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";
import { readNumber, writeNumber } from "@/texts/numbers";
import { TextRegular3 } from "@/theme/text";

const messages = defineMessages({
  body: {
    id: "ev-charger.vehicle.body",
    defaultMessage:
      "Tell us how far your car goes with its electricity, and you'll see the miles that each charge adds.",
  },
  efficiency: { id: "ev-charger.vehicle.efficiency", defaultMessage: "Efficiency" },
  unit: { id: "ev-charger.vehicle.unit", defaultMessage: "Unit" },
  save: { id: "ev-charger.vehicle.save", defaultMessage: "Save" },
});

const { mikwh, whmi, kWh100mi } = efficiencyMessages;
/**
 * The position becomes the option's value: mikwh is 0, whmi is 1 and kWh100mi is 2. The same
 * number indexes efficiencyUnitsArray, so the two orders must agree, or a label would save another
 * unit.
 */
const units = [mikwh, whmi, kWh100mi].map((label, value) => ({ label, value }));

interface ById {
  /** Of the charger. */
  id: string;
}

/**
 * An unknown unit gives -1, which Math.max lifts to 0, so the first unit is selected instead of
 * none.
 */
const indexOf = (unit: string) => Math.max((efficiencyUnitsArray as string[]).indexOf(unit), 0);

/** How far the car goes, in the unit that its driver knows. */
function EfficiencyForm({ id }: ById) {
  const { efficiency } = useStored(getCharger, { id });
  const { isBusy, command } = useCommand();
  const isStillHere = useIsStillHere();
  const picker = useModalVisible(false);
  const [unit, setUnit] = useState(indexOf(efficiency?.units ?? DEFAULT_EV_EFFICIENCY_UNIT));
  // The initial value counts only at the first render, so later changes in the store don't
  // overwrite what is being typed. This is also why the efficiency should be held before the form
  // appears.
  const [text, setText] = useState(writeNumber(format1decimalString(efficiency?.value)));
  // Text that can't be read as a number becomes NaN, which leaves the judgement to the validation
  // below.
  const value = readNumber(text) ?? Number.NaN;
  const error =
    text === "" ? undefined : getValidationErrorMessage({ efficiency: value, selectedIndex: unit });
  // An empty field shows no error, yet it can't be saved either.
  const isReady = text !== "" && !error;

  const chooseUnit = (next: number) => {
    setUnit(next);
    // Here unit is still the old one, since setUnit takes effect at the next render. Going from 0
    // to 1 thus converts from 0 to 1. The value is read back from this text, so what is saved is
    // the number as shown.
    setText(writeNumber(format1decimalString(convertEfficiencyUnits(value, unit, next))));
  };
  const save = () => {
    // The keyboard's submit key calls this too, and the button's disabled state doesn't stop that.
    if (!isReady) return;
    const units = efficiencyUnitsArray[unit] ?? DEFAULT_EV_EFFICIENCY_UNIT;
    command(
      (resolve) => putEfficiency({ id, units, value, resolve }),
      (failure) => {
        // After a failure the form stays open with its text. The second test keeps a late answer
        // from closing another page.
        if (!failure && isStillHere()) void corvelNavigate.pop();
      },
    );
  };
  return (
    <FormContent
      actions={
        <Button
          message={messages.save}
          onPress={save}
          isDisabled={!isReady}
          isLoading={isBusy}
          qaName="save"
        />
      }
    >
      <TextRegular3>{messages.body}</TextRegular3>
      <TextInput
        label={messages.efficiency}
        value={text}
        onChangeText={(entry) => setText(onlyDecimalNumbers(entry))}
        keyboardType="decimal-pad"
        maxLength={6}
        error={error}
        onSubmitEditing={save}
        editable={!isBusy}
        qaName="efficiency"
      />
      <FormRows>
        <Selection label={messages.unit} value={units[unit]?.label} qaName="unit" onPress={picker.open} />
      </FormRows>
      <SelectPickerModal
        isModalVisible={picker.isVisible}
        onClose={picker.close}
        title={messages.unit}
        options={units}
        selectedValue={unit}
        onValueChange={chooseUnit}
      />
    </FormContent>
  );
}

function VehiclePage({ id }: ById) {
  const dispatch = useDispatch();
  // No record of a failure counts as none. The read can be dispatched again, as it takes nothing
  // but the id.
  const { efficiency, failed } = useStored(getCharger, { id });
  return (
    <Screen
      title={deviceSettingsMessages.EV_MY_VEHICLE_TITLE}
      hideSettings
      a11yFocusOnTitle
      contentAlignment="stretch"
    >
      <Toaster />
      <HeldFirst
        isHeld={efficiency !== undefined}
        hasFailed={failed.efficiency ?? false}
        read={() => dispatch(getEfficiency({ id }))}
      >
        <EfficiencyForm id={id} />
      </HeldFirst>
    </Screen>
  );
}

export const MyVehicle = ({ id }: ById) => (
  <WhileInHome id={id}>
    <VehiclePage id={id} />
  </WhileInHome>
);
