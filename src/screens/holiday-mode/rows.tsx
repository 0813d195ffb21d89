import { StyleSheet, View } from "react-native";
import { Cell } from "@/components/cell/cell";
import { formatCelsius } from "@/components/temperature/format-temperature";
import type { IconType } from "@/icons/glyphs";
import { productTypeToIcon } from "@/icons/icon-choice";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { typeNames } from "@/nodes/profile";
import { CellBubble } from "@/parts/schedule/cell-bubble";
import { getColourFromTemperature } from "@/parts/schedule/temperature-scale";
import { getDeviceModel } from "@/state/devices/field-selectors";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { FROST_VALUE } from "@/state/heating-control/constants";
import { getName, getOnline } from "@/state/heating-control/readers";
import * as holiday from "@/state/holiday-mode/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { theme } from "@/theme/theme";

interface OfflineRowProps {
  id: string;
  name: string;
  icon: IconType;
  subtitle?: MessageDescriptor;
  hasTopKeyline: boolean;
}

/** A product that can't be reached. It leads to help. */
const OfflineRow = ({ id, name, icon, subtitle, hasTopKeyline }: OfflineRowProps) => (
  <View style={hasTopKeyline && styles.topKeyline}>
    <Cell
      height={80}
      hasKeyline={false}
      onPress={() => void corvelNavigate.push(screenIds.offline, { id })}
      a11yMessage={[name, subtitle]}
    >
      <Cell.Icon type={icon} colour={theme.colors.graphite} paddingRight />
      <Cell.Text text={name} subtext={subtitle} withIcon />
      <Cell.Icon type="ARROW_RIGHT" />
    </Cell>
  </View>
);

interface RowProps {
  /** Of the product. */
  id: string;
  /** Whether the row tells of the time away, not of the time after it. */
  isLeaving?: boolean;
  hasOfflineTopKeyline?: boolean;
}

const getBubbleText = (state: RootState, id: string, isLeaving: boolean) =>
  formatCelsius(holiday.getHolidayModeDisplayTemperature(state, id, isLeaving));

export function HeatingZone({ id, isLeaving = false, hasOfflineTopKeyline = true }: RowProps) {
  const row = useStored((state) => {
    const temperature = holiday.getHolidayModeDisplayTemperature(state, id, isLeaving);
    const isFrosty = temperature === FROST_VALUE;
    return {
      temperature,
      isFrosty,
      bubbleText: getBubbleText(state, id, isLeaving),
      isOnline: getOnline(state, id),
      name: getName(state, id),
      model: getDeviceModel(state, { id: getLinkedDeviceId(state, { id }) }),
      subtext: isLeaving
        ? holiday.getLeavingHeatingSubtext(state, id, isFrosty)
        : holiday.getReturningHeatingSubtext(state, id),
    };
  });
  const { temperature, isFrosty, bubbleText, isOnline, name, model, subtext } = row;
  if (!isOnline) {
    const icon = productTypeToIcon({ type: typeNames.HEATING, model });
    return <OfflineRow {...{ id, name, icon }} subtitle={subtext} hasTopKeyline={hasOfflineTopKeyline} />;
  }
  return (
    <CellBubble
      text={name}
      subtext={subtext}
      bubbleBorderColor={getColourFromTemperature(temperature)}
      bubbleText={bubbleText}
      isFrosty={isFrosty}
    />
  );
}

/** Warm when there is hot water again. */
const getReturningHotWaterBorderColor = (state: RootState, id: string) =>
  holiday.getIsHotWaterReturning(state, id) ? theme.colors.orange : theme.colors.stone;

export function HotWater({ id, isLeaving = false, hasOfflineTopKeyline = true }: RowProps) {
  const name = useStored(getName, id);
  const isOnline = useStored(getOnline, id);
  const returningColour = useStored(getReturningHotWaterBorderColor, id);
  const { statusMessage, mode } = useStored((state) =>
    isLeaving ? holiday.getLeavingHotWaterSubtext(state, id) : holiday.getReturningHotWaterSubtext(state, id),
  );
  if (!isOnline) {
    const icon = productTypeToIcon({ type: typeNames.HOT_WATER });
    return (
      <OfflineRow {...{ id, name, icon }} subtitle={statusMessage} hasTopKeyline={hasOfflineTopKeyline} />
    );
  }
  const status = formatMessage(statusMessage);
  return (
    <CellBubble
      text={name}
      subtext={mode ? `${formatMessage(mode)}: ${status}` : status}
      bubbleBorderColor={isLeaving ? theme.colors.stone : returningColour}
      isHotWater
    />
  );
}

const styles = StyleSheet.create({
  topKeyline: { borderTopWidth: 1, borderTopColor: theme.colors.stone },
});
