import { useSelector } from "react-redux";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { SummaryBoard } from "@/components/charts/summary-board";
import { getHomeZone } from "@/state/hub/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import { Text, TextMedium4, TextMedium6 } from "@/theme/text";
import {
  getAverageCombined,
  getTotalCombined,
  getTotalHeating,
  getTotalHotWater,
  type HoursMinutes,
  secondsToHoursMinutes,
  type UsageItem,
} from "./figures";

interface SummaryValueProps {
  values: HoursMinutes;
  qaName?: string;
}

/** As "1h 30m", with large figures. */
export const SummaryValue = ({ values, qaName = "day-total-energy" }: SummaryValueProps) => (
  <Text size={4} center {...getA11yQAProps(qaName)}>
    <TextMedium6>{values.hrs}</TextMedium6>
    <TextMedium4>h</TextMedium4>
    {values.mins > 0 && (
      <>
        <TextMedium6>{` ${values.mins}`}</TextMedium6>
        <TextMedium4>m</TextMedium4>
      </>
    )}
  </Text>
);

interface SummaryProps {
  data: readonly UsageItem[];
  leftText: MessageDescriptor;
  rightText: MessageDescriptor;
  /** In seconds. Without them the values come from the data. */
  left?: number;
  right?: number;
  isSplit?: boolean;
  isDayView?: boolean;
}

/** The two figures of a period. */
export function Summary(props: SummaryProps) {
  const { data, leftText, rightText, left, right, isSplit = false, isDayView = false } = props;
  const timezone = useSelector(getHomeZone);
  const leftValue = left ? secondsToHoursMinutes(left) : (isSplit ? getTotalHeating : getTotalCombined)(data);
  const computedRight = () =>
    isSplit ? getTotalHotWater(data) : getAverageCombined(data, timezone, isDayView);
  return (
    <SummaryBoard
      left={<SummaryValue values={leftValue} />}
      leftText={leftText}
      right={<SummaryValue values={right ? secondsToHoursMinutes(right) : computedRight()} />}
      rightText={rightText}
      noDataAvailable={data.length === 0}
    />
  );
}
