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
  const shown = moment.toFormat("HH:mm");
  const interval = isIos() ? iosMinuteInterval : 1;
  const choose = (value: string) => {
    // Where the clocks never change, no time is skipped.
    const { hour, minute } = DateTime.fromISO(value, { zone: "utc" });
    // An iPhone's own wheel knows no intervals.
    const offered = value === shown ? minute : minute - (minute % interval);
    onDateChange(moment.set({ hour, minute: offered }).toJSDate());
  };
  return <PhonePickerModal {...modal} type="time" value={shown} step={interval * 60} onPick={choose} />;
}
