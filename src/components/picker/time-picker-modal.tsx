import { DateTime } from "luxon";
import { isIos } from "@/phone/profile";
import { PhonePickerModal, type PhonePickerModalProps } from "./phone-picker-modal";

interface TimePickerModalProps extends Pick<PhonePickerModalProps, "title" | "isModalVisible" | "onClose"> {
  /** Its time of day shows. */
  date: Date;
  onDateChange: (date: Date) => void;
  /** The minutes between the times that an iPhone offers. */
  iosMinuteInterval?: number;
}

/** Lets the user choose a time of day. */
export function TimePickerModal({
  date,
  onDateChange,
  iosMinuteInterval = 1,
  ...modal
}: TimePickerModalProps) {
  const moment = DateTime.fromJSDate(date);
  const choose = (value: string) => {
    const { hour, minute } = DateTime.fromISO(value);
    onDateChange(moment.set({ hour, minute }).toJSDate());
  };
  return (
    <PhonePickerModal
      {...modal}
      type="time"
      value={moment.toFormat("HH:mm")}
      step={(isIos() ? iosMinuteInterval : 1) * 60}
      onPick={choose}
    />
  );
}
