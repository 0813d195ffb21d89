import range from "lodash/range";
import { DateTime } from "luxon";
import { StyleSheet, View } from "react-native";
import { now } from "@/phone/clock";
import { formatDay, formatDayOfWeek, formatMonth, formatMonthName, formatShortMonth } from "@/texts/dates";
import { getDeviceLocale } from "@/texts/locale";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { pickerMessages as messages } from "./messages";
import { Picker } from "./picker";
import { PickerModal } from "./picker-modal";
import { usePicked } from "./use-picked";

const FURTHEST_YEARS = 10;

const units = ["day", "month", "year"] as const;
type Unit = (typeof units)[number];

const nameYear = (date: DateTime) => String(date.year);
const looks: Record<Unit, Record<"label" | "spoken", (date: DateTime) => string> & { share: number }> = {
  day: { label: formatDayOfWeek, spoken: formatDay, share: 4 },
  month: { label: formatShortMonth, spoken: formatMonthName, share: 3 },
  year: { label: nameYear, spoken: nameYear, share: 3 },
};

/** The units as the user's language writes them one after the other. */
const orderUnits = (locale: string): Unit[] =>
  new Intl.DateTimeFormat(locale, { dateStyle: "medium" })
    .formatToParts()
    .map(({ type }) => type as Unit)
    .filter((type) => units.includes(type));

interface Bounds {
  first: DateTime;
  last: DateTime;
}

const keepWithin = (date: DateTime, { first, last }: Bounds) =>
  DateTime.max(first, DateTime.min(date, last)) as DateTime;

/** Months are counted on from year to year, so that January follows December. */
const placeOf = (unit: Unit, date: DateTime) =>
  unit === "month" ? 12 * date.year + date.month : date.get(unit);

/** What a wheel can be turned to: the picked date in each other year or month, or another day of its month. */
export function listChoices(unit: Unit, picked: DateTime, bounds: Bounds): DateTime[] {
  const { first, last } = bounds;
  if (unit === "month") {
    const present = placeOf(unit, picked);
    return range(placeOf(unit, first) - present, placeOf(unit, last) - present + 1).map((months) =>
      keepWithin(picked.plus({ months }), bounds),
    );
  }
  const [start, end] =
    unit === "year"
      ? [first, last]
      : [keepWithin(picked.startOf("month"), bounds), keepWithin(picked.endOf("month"), bounds)];
  return range(start.get(unit), end.get(unit) + 1).map((value) =>
    // The 31st becomes the last day of a shorter month.
    keepWithin(picked.set({ [unit]: value }), bounds),
  );
}

interface DatePickerModalProps {
  title: MessageDescriptor | string;
  date: Date;
  isModalVisible: boolean;
  onClose: () => void;
  /** Called once the user is done. */
  onDateChange: (date: Date) => void;
  /** Without one, the past can't be chosen. */
  minimumDate?: Date;
  maximumDate?: Date;
  buttonMessage?: MessageDescriptor | string;
}

/** Lets the user choose a day. */
export function DatePickerModal(props: DatePickerModalProps) {
  const { title, date, isModalVisible, onClose, onDateChange, buttonMessage } = props;
  const { minimumDate = new Date(now()), maximumDate } = props;
  const toDay = (value: Date) => DateTime.fromJSDate(value).startOf("day");
  const first = toDay(minimumDate);
  const bounds = { first, last: maximumDate ? toDay(maximumDate) : first.plus({ years: FURTHEST_YEARS }) };
  const [picked, setPicked] = usePicked(keepWithin(toDay(date), bounds), isModalVisible);
  return (
    <PickerModal
      isModalVisible={isModalVisible}
      title={title}
      onClose={onClose}
      onSave={() => onDateChange(picked.toJSDate())}
      buttonMessage={buttonMessage}
    >
      <View style={styles.row}>
        {orderUnits(getDeviceLocale()).map((unit) => {
          const { label, spoken, share } = looks[unit];
          const choices = listChoices(unit, picked, bounds);
          return (
            <View key={unit} style={{ flex: share }}>
              <Picker
                options={choices.map((choice) => ({
                  value: placeOf(unit, choice),
                  label: label(choice),
                  // A month may lie in another year than the picked one.
                  spoken: (unit === "month" && choice.year !== picked.year ? formatMonth : spoken)(choice),
                }))}
                selectedValue={placeOf(unit, picked)}
                onValueChange={(_, place) => setPicked(choices[place] ?? picked)}
                a11yMessage={messages[unit]}
              />
            </View>
          );
        })}
      </View>
    </PickerModal>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: "row", gap: size.ss4 } });
