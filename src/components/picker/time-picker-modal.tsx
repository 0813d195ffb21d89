import { DateTime } from "luxon";
import { StyleSheet, View } from "react-native";
import { isIos } from "@/phone/profile";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium5Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { pickerMessages as messages } from "./messages";
import { Picker } from "./picker";
import { PickerModal } from "./picker-modal";
import { usePicked } from "./use-picked";

const SEPARATOR = ":";
const twoDigits = (value: number) => String(value).padStart(2, "0");

/** The minutes of an hour, from the first on. */
export const createMinutes = (step = 1) =>
  Array.from({ length: Math.ceil(60 / step) }, (_, place) => twoDigits(place * step));

const hours = Array.from({ length: 24 }, (_, hour) => ({
  value: twoDigits(hour),
  label: twoDigits(hour),
  spoken: { ...messages.clockHours, values: { hours: hour } },
}));

const toMinuteOption = (value: string) => ({
  value,
  label: value,
  spoken: { ...messages.clockMinutes, values: { minutes: Number(value) } },
});

interface TimePickerModalProps {
  title: MessageDescriptor | string;
  /** Its time of day shows. */
  date: Date;
  isModalVisible: boolean;
  onClose: () => void;
  /** Called once the user is done. */
  onDateChange: (date: Date) => void;
  /** The minutes between the times that an iPhone offers. */
  iosMinuteInterval?: number;
  /** The same, on every phone. */
  minuteInterval?: number;
}

/** Lets the user choose a time of day. */
export function TimePickerModal(props: TimePickerModalProps) {
  const { title, date, isModalVisible, onClose, onDateChange, iosMinuteInterval = 1 } = props;
  const { minuteInterval = isIos() ? iosMinuteInterval : 1 } = props;
  const moment = DateTime.fromJSDate(date);
  const given = moment.toFormat("mm");
  const [{ hour, minute }, setPicked] = usePicked(
    { hour: moment.toFormat("HH"), minute: given },
    isModalVisible,
  );
  const offered = createMinutes(minuteInterval);
  // A time that was set elsewhere may lie between the offered ones, and stays until the user turns the wheel.
  const minutes = offered.includes(given) ? offered : [...offered, given].sort();
  return (
    <PickerModal
      isModalVisible={isModalVisible}
      title={title}
      onClose={onClose}
      onSave={() => onDateChange(moment.set({ hour: Number(hour), minute: Number(minute) }).toJSDate())}
    >
      <View style={styles.row}>
        <View style={styles.wheel}>
          <Picker
            options={hours}
            selectedValue={hour}
            onValueChange={(value) => setPicked({ hour: value, minute })}
            a11yMessage={messages.hours}
            isLarge
          />
        </View>
        <View style={styles.separator} aria-hidden>
          <TextMedium5Center>{SEPARATOR}</TextMedium5Center>
        </View>
        <View style={styles.wheel}>
          <Picker
            options={minutes.map(toMinuteOption)}
            selectedValue={minute}
            onValueChange={(value) => setPicked({ hour, minute: value })}
            a11yMessage={messages.minutes}
            isLarge
          />
        </View>
      </View>
    </PickerModal>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  wheel: { width: size.ss12 },
  separator: { width: 30, height: 50, justifyContent: "center" },
});
