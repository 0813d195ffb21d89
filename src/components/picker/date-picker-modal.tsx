import { DateTime } from "luxon";
import { now } from "@/phone/clock";
import { PhonePickerModal, type PhonePickerModalProps } from "./phone-picker-modal";

interface DatePickerModalProps extends Pick<PhonePickerModalProps, "title" | "isModalVisible" | "onClose"> {
  date: Date;
  onDateChange: (date: Date) => void;
  /** Without one, the past can't be chosen. */
  minimumDate?: Date;
  maximumDate?: Date;
}

const toText = (date: Date) => DateTime.fromJSDate(date).toISODate() ?? "";

/** Lets the user choose a day. */
export function DatePickerModal(props: DatePickerModalProps) {
  const { date, onDateChange, minimumDate = new Date(now()), maximumDate, ...modal } = props;
  return (
    <PhonePickerModal
      {...modal}
      type="date"
      value={toText(date)}
      min={toText(minimumDate)}
      max={maximumDate && toText(maximumDate)}
      onPick={(value) => onDateChange(DateTime.fromISO(value).toJSDate())}
    />
  );
}
