import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import type { SavingTip } from "@/api/schedule-costs";
import { CardWrapper } from "@/components/cell/card-cell";
import { Toggle } from "@/components/selection/toggle";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { toggleHeatingScheduleAssistTipEnabledState } from "@/state/schedule-assist/actions";
import { isTipOn } from "@/state/schedule-assist/savings";
import { getHeatingScheduleCostSummary } from "@/state/schedule-assist/selectors";
import { useStored } from "@/state/use-stored";
import { TextMedium3, TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";

const icons: Partial<Record<string, IconType>> = {
  thermometer: "THERMOMETER",
  snowflake: "SNOW_FLAKE",
  clock: "CLOCK",
};

/** A saving tip that can be switched on and off. */
export function HeatingCostTipCell({ item }: { item: SavingTip }) {
  const { reference, title, description, iconRef } = item;
  const dispatch = useDispatch();
  const isOn = useStored((state) =>
    isTipOn(getHeatingScheduleCostSummary(state)?.tipCombinationReference ?? "", reference),
  );
  const toggle = (on: boolean) => dispatch(toggleHeatingScheduleAssistTipEnabledState({ reference, on }));
  return (
    <CardWrapper>
      <View style={styles.row}>
        <Icon type={icons[iconRef] ?? "HEATING"} size="LARGE" />
        <View style={styles.texts}>
          <TextMedium3>{title}</TextMedium3>
          <TextRegular2>{description}</TextRegular2>
        </View>
        <Toggle active={isOn} onPress={toggle} a11yMessage={title} qaName={`tip-toggle-${reference}`} />
      </View>
    </CardWrapper>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: size.ss6, padding: size.ss6 },
  texts: { flex: 1, minWidth: 0, gap: size.ss2 },
});
