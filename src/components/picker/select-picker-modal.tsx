import { type ComponentProps, memo, useState } from "react";
import { Picker, type PickerOption } from "./picker";
import { PickerModal } from "./picker-modal";

type ModalProps = ComponentProps<typeof PickerModal>;

interface SelectPickerModalProps<T>
  extends Pick<ModalProps, "isModalVisible" | "onClose" | "title" | "shouldHideDoneButton">,
    Pick<ComponentProps<typeof Picker>, "a11yMessage" | "a11yHint"> {
  /** At least one. */
  options: readonly PickerOption<T>[];
  selectedValue?: T | null;
  /** Where the picker starts, when that is known. */
  initialValueIndex?: number;
  /** Called when the user is done. */
  onValueChange: (value: T, index: number) => void;
}

function choose<T>({ options, selectedValue, initialValueIndex }: SelectPickerModalProps<T>) {
  const position = options.findIndex(({ value }) => value === selectedValue);
  return {
    selectedValue: selectedValue ?? (options[0] as PickerOption<T>).value,
    selectedItemIndex: initialValueIndex || Math.max(position, 0),
  };
}

/** In whatever order. */
function haveSameValues<T>(some: readonly PickerOption<T>[], others: readonly PickerOption<T>[]): boolean {
  const [values, otherValues] = [some, others].map((list) => new Set(list.map(({ value }) => value)));
  return values?.size === otherValues?.size && others.every(({ value }) => values?.has(value));
}

function SelectPicker<T>(props: SelectPickerModalProps<T>) {
  const { options, onValueChange, a11yMessage, a11yHint } = props;
  const { isModalVisible, onClose, title, shouldHideDoneButton } = props;
  const [choice, setChoice] = useState(() => choose(props));
  const [knownOptions, setKnownOptions] = useState(options);
  if (options !== knownOptions) {
    setKnownOptions(options);
    if (!haveSameValues(knownOptions, options)) setChoice(choose(props));
  }
  return (
    <PickerModal
      isModalVisible={isModalVisible}
      title={title}
      onClose={onClose}
      onSave={() => onValueChange(choice.selectedValue, choice.selectedItemIndex)}
      shouldHideDoneButton={shouldHideDoneButton}
      noMargin
      noBottomBorderRadius
    >
      <Picker
        options={options}
        selectedValue={choice.selectedValue}
        onValueChange={(selectedValue, selectedItemIndex) => setChoice({ selectedValue, selectedItemIndex })}
        a11yMessage={a11yMessage ?? title}
        a11yHint={a11yHint}
      />
    </PickerModal>
  );
}

/**
 * Lets the user choose one value. The choice stays with the picker, also after it was closed, and its owner hears of it
 * when the user is done.
 */
export const SelectPickerModal = memo(SelectPicker) as typeof SelectPicker;
