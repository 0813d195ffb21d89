import { StyleSheet, View } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { Icon } from "@/icons/icon";
import { Figure, Nothing, type ValueProps } from "@/parts/history/figure";
import { getConfigJS } from "@/state/config/selectors";
import { formatTotal } from "@/state/heating-history/figures";
import { useStored } from "@/state/use-stored";
import { messages as general } from "@/texts/general";
import { getDecimalSign } from "@/texts/numbers";
import { TextMedium3, TextMedium4 } from "@/theme/text";
import { size } from "@/theme/theme";
import { historyMessages as messages } from "./messages";

/** As "2h 5m". */
export function Total({ duration, qaName = "day-total-time" }: Partial<ValueProps> & { duration: number }) {
  const { hrs, mins } = formatTotal(duration);
  return <Figure pieces={[String(hrs), "h ", String(mins), "m"]} qaName={qaName} />;
}

/** As "20.5°". */
export function MaxTemp({ value, qaName = "day-max-temp" }: Partial<ValueProps> & { value: number }) {
  const [whole = "", decimal = ""] = value.toFixed(1).split(".");
  return <Figure pieces={[whole, `${getDecimalSign()}${decimal}°`]} qaName={qaName} />;
}

/** As "£12.50". */
export function Cost({ pence, qaName }: ValueProps & { pence: number }) {
  const currency = String(useStored(getConfigJS, "currencySymbol"));
  const [pounds = "", rest = ""] = (pence / 100).toFixed(2).split(".");
  return (
    <View style={styles.cost}>
      <TextMedium4>{currency}</TextMedium4>
      <Figure pieces={[pounds, `${getDecimalSign()}${rest}`]} qaName={qaName} />
    </View>
  );
}

interface TotalCostProps {
  /** In pence; missing where nobody knows. */
  cost?: number;
  isToday: boolean;
}

/** What a day has cost. That of today is known tomorrow. */
export function TotalCost({ cost, isToday }: TotalCostProps) {
  const { isVisible, open, close } = useModalVisible(false);
  if (!isToday) return cost === undefined ? <Nothing /> : <Cost pence={cost} qaName="day-total-cost" />;
  return (
    <View style={styles.row}>
      <TextMedium3 style={styles.notAvailable}>{messages.notAvailableSummary}</TextMedium3>
      <Touchable
        a11y={{ label: messages.notAvailableTitle, role: "button" }}
        hitSlop={12}
        onPress={open}
        style={styles.question}
      >
        <Icon type="QUESTION" size="SNORMAL" />
      </Touchable>
      <ActionSheet
        isModalVisible={isVisible}
        title={messages.notAvailableTitle}
        content={[messages.notAvailableDescription]}
        cancelButtonText={general.ok}
        onClose={close}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  cost: { flexDirection: "row", alignItems: "baseline" },
  row: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", alignItems: "center" },
  notAvailable: { flexShrink: 1, textAlign: "center" },
  question: { marginLeft: size.ss3 },
});
