/*
 * Shows a time as a row and offers another one in a modal. The owner holds both the value and
 * whether the modal is open, and the row asks for changes through `open`, `close` and `onChange`.
 * Only the modal works with a `Date`, so the minutes are converted on the way in and the chosen
 * date is converted back before the owner sees it.
 */
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Selection } from "@/components/cell/selection-rows";
import { TimePickerModal } from "@/components/picker/time-picker-modal";
import { getMinutesValueFromTime, getTimeText, minutesToDate } from "@/state/schedules/times";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";

interface ProductControlTimePickerProps {
  title: string | MessageDescriptor;
  timePickerTitle?: string | MessageDescriptor;
  /** Of the row; without one it can't be opened. */
  id?: string;
  open: (id: string) => void;
  close: () => void;
  isExpanded: boolean;
  /** In minutes after midnight, as all times here. */
  value: number;
  onChange: (minutes: number) => void;
  iosMinuteInterval?: number;
  /** Makes a span of the text. */
  endTimeValue?: number;
  appendTextToValue?: string;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  hasKeyline?: boolean;
  qaName?: string;
}

/** A row that shows a time of day and opens the choice of another. */
export function ProductControlTimePicker(props: ProductControlTimePickerProps) {
  const { title, timePickerTitle, id, open, close, isExpanded, value, onChange } = props;
  const { iosMinuteInterval = 15, endTimeValue, appendTextToValue, hasKeyline = true } = props;
  // Compared with `undefined` because 0 is a valid end: midnight.
  const end = endTimeValue === undefined ? "" : ` - ${getTimeText(endTimeValue)}`;
  // Empty text adds no brackets, so a caller may pass the result of `nextDayName` as it is.
  const addition = appendTextToValue ? ` (${appendTextToValue})` : "";
  const text = `${getTimeText(value)}${end}${addition}`;
  // Choosing reports the time and then closes. Closing the modal by itself calls only `close`,
  // which leaves the value as it was.
  const choose = (date: Date) => {
    onChange(getMinutesValueFromTime(date));
    close();
  };
  return (
    <>
      <Selection
        label={title}
        value={text}
        onPress={id ? () => open(id) : undefined}
        a11yMessage={props.a11yMessage ?? [typeof title === "string" ? title : formatMessage(title), text]}
        a11yHint={props.a11yHint}
        hasKeyline={hasKeyline}
        qaName={props.qaName ?? "control-time-picker"}
      />
      <TimePickerModal
        title={timePickerTitle || title}
        date={minutesToDate(value)}
        isModalVisible={isExpanded}
        onClose={close}
        onDateChange={choose}
        iosMinuteInterval={iosMinuteInterval}
      />
    </>
  );
}
