/*
 * Fills the space of the summary when there are no figures to draw. The two notices share one
 * centred layout but answer different cases: AddTariffPrompt is for costs without a tariff,
 * NoChargeHistory for a period without energy or a page that doesn't exist. Only the first reads
 * the store, to decide whether the user gets a way to act.
 */
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { WarningBox } from "@/components/warning-box/warning-box";
import { Icon } from "@/icons/icon";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getAllowedTariffEdit } from "@/state/energy-tariffs/selectors";
import { TextMedium4Center, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { historyMessages as messages } from "./messages";

/** Stands for costs as long as nobody has told the tariff. */
export function AddTariffPrompt() {
  // Decides between a button that opens the tariff screen and a mere notice, so a user who may not
  // edit is never sent there.
  const mayEdit = useSelector(getAllowedTariffEdit);
  return (
    <View style={styles.block}>
      <Icon type="CHARGING" size="LARGE" />
      <TextMedium4Center role="heading">{messages.addTariff}</TextMedium4Center>
      {mayEdit ? (
        <>
          <TextRegular3Center style={styles.body}>{messages.optimisationNormal}</TextRegular3Center>
          <Button
            message={messages.addYourTariff}
            onPress={() => void corvelNavigate.push(screenIds.evmcTariffConfig)}
            qaName="addYourTariff"
            isXtraSmall
            hasNoMargin
          />
        </>
      ) : (
        <WarningBox text={messages.optimisationFleet} isMedium isImportant />
      )}
    </View>
  );
}

/** Nothing was charged in the period on view. */
export const NoChargeHistory = () => (
  <View style={[styles.block, styles.empty]}>
    <Icon type="GRAPHS" size="LARGE" />
    <TextMedium4Center>{messages.noData}</TextMedium4Center>
    <TextRegular3Center style={styles.body}>{messages.noDataBody}</TextRegular3Center>
  </View>
);

/**
 * The minimum height applies to NoChargeHistory alone, which adds empty to the shared block.
 */
const styles = StyleSheet.create({
  block: { alignItems: "center", justifyContent: "center", gap: size.ss5, paddingVertical: size.ss8 },
  empty: { minHeight: 200 },
  body: { color: theme.colors.evening },
});
