import type { SpokenText } from "@/components/accessibility/a11y-props";
import type { Content } from "@/components/cell/cell-parts";
import { Selection } from "@/components/cell/selection-rows";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import type { PickerOption } from "@/components/picker/picker";
import { SelectPickerModal } from "@/components/picker/select-picker-modal";

interface ProductControlSelectPickerProps<T> {
  title: Content;
  /** Names the row to an owner that keeps one row open at a time. By itself, the row knows when it is open. */
  id?: string;
  open?: (id: string) => void;
  close?: () => void;
  isExpanded?: boolean;
  value: T;
  options: readonly PickerOption<T>[];
  onChange: (value: T) => void;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  hasKeyline?: boolean;
  qaName?: string;
}

/** A row that shows one of several values and opens the choice of another. */
export function ProductControlSelectPicker<T>(props: ProductControlSelectPickerProps<T>) {
  const own = useModalVisible(false);
  const { id = "", open = own.open, close = own.close, isExpanded = own.isVisible, ...others } = props;
  const { title, value, options, onChange, ...row } = others;
  const label = options.find((option) => option.value === value)?.label;
  return (
    <>
      <Selection
        {...row}
        label={title}
        value={label}
        a11yMessage={row.a11yMessage ?? [title, label]}
        onPress={() => open(id)}
      />
      <SelectPickerModal
        isModalVisible={isExpanded}
        onClose={close}
        title={title}
        options={options}
        selectedValue={value}
        onValueChange={onChange}
      />
    </>
  );
}
