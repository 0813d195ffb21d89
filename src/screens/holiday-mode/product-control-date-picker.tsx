import { Selection } from "@/components/cell/selection-rows";
import { DatePickerModal } from "@/components/picker/date-picker-modal";
import { nameDay, nameShortDay, nameSpokenDay } from "./format-day";

/** Less than half of the row for the label, so that a long date fits on a narrow phone. */
export const DAY_SHARES = "2/3";

interface ProductControlDatePickerProps {
  title: string;
  value: Date;
  /** Of the row; without one it can't be opened. */
  id?: string;
  open: (id: string) => void;
  close: () => void;
  isExpanded: boolean;
  onChange: (date: Date) => void;
  minimumDate?: Date;
  maximumDate?: Date;
  qaName?: string;
}

/** A row that shows a day and opens the choice of another. */
export function ProductControlDatePicker(props: ProductControlDatePickerProps) {
  const { title, value, id, open, close, isExpanded, onChange, minimumDate, maximumDate, qaName } = props;
  return (
    <>
      <Selection
        label={title}
        value={nameDay(value)}
        shortValue={nameShortDay(value)}
        a11yMessage={[title, nameSpokenDay(value)]}
        onPress={id ? () => open(id) : undefined}
        hasKeyline
        truncated={DAY_SHARES}
        qaName={qaName}
      />
      <DatePickerModal
        title={title}
        date={value}
        isModalVisible={isExpanded}
        onClose={close}
        onDateChange={onChange}
        minimumDate={minimumDate}
        maximumDate={maximumDate}
      />
    </>
  );
}
