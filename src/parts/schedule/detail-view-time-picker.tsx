import type { DetailViewArguments } from "./detail-view";
import { ProductControlTimePicker } from "./product-control-time-picker";

interface DetailViewTimePickerProps extends Pick<DetailViewArguments, "toggleExpandItem" | "expandedItemId"> {
  /** Names the row, too. */
  title: string;
  timePickerTitle?: string;
  minutes: number;
  endTimeMinutes?: number;
  /** Tells that the time is one of the next day. */
  nextDayName?: string;
  onMinuteChange: (minutes: number) => void;
}

/** A time row of the dialog. */
export const DetailViewTimePicker = (props: DetailViewTimePickerProps) => (
  <ProductControlTimePicker
    id={props.title}
    title={props.title}
    timePickerTitle={props.timePickerTitle}
    open={props.toggleExpandItem}
    close={() => props.toggleExpandItem("")}
    isExpanded={props.expandedItemId === props.title}
    value={props.minutes}
    endTimeValue={props.endTimeMinutes}
    appendTextToValue={props.nextDayName}
    onChange={props.onMinuteChange}
  />
);
