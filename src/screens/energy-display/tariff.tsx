/*
 * Shows the unit price and standing charge per fuel, as the meters report them. Both tariffs are
 * read from the store, a missing one is dropped, and the rest become blocks in a list, electricity
 * first.
 */
import { StyleSheet, View } from "react-native";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { ResponsiveContainerList } from "@/components/responsive/responsive-container-list";
import { Screen } from "@/components/screen/screen";
import { Spacer } from "@/components/screen/spacer";
import {
  getCADElectricityTariffInfo,
  getCADGasTariffInfo,
  type TariffInfo,
} from "@/state/energy-display/selectors";
import { useStored } from "@/state/use-stored";
import { writeNumber } from "@/texts/numbers";
import { TextMedium3, TextMedium5, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { tariffMessages as messages } from "./settings-messages";

/**
 * Divides a stored price into pence: 28350 becomes 28.35.
 */
const PENNY = 1000;
const QA_NAME = "screen.cad-settings.tariff";

/** As a plain number: prices have up to three decimals. */
const inPence = (price: number) => ({ price: writeNumber(price / PENNY) });

/**
 * Called as a plain function, not as an element, because React keeps `key` out of the props of a
 * component. It must therefore stay free of hooks: they would run as hooks of Tariff, and their
 * number would vary with the tariffs.
 */
const Prices = ({ key: fuel, unitPrice, standingCharge }: TariffInfo) => (
  <View style={styles.block}>
    <TextMedium5 role="heading">{messages[fuel]}</TextMedium5>
    <Spacer size={8} />
    <TextMedium3>{messages.unitPrice}</TextMedium3>
    <TextRegular3>{{ ...messages.pkWh, values: inPence(unitPrice) }}</TextRegular3>
    <Spacer size={8} />
    <TextMedium3>{messages.standingCharge}</TextMedium3>
    <TextRegular3>{{ ...messages.pday, values: inPence(standingCharge) }}</TextRegular3>
  </View>
);

/** What the meters say that energy costs. */
export function Tariff() {
  // Both hooks run at each draw, whether or not there is a tariff. Leaving one out has to wait
  // until after this line.
  const tariffs = [useStored(getCADElectricityTariffInfo), useStored(getCADGasTariffInfo)];
  return (
    <ViewTracker name="CAD.settings.tariff">
      <Screen title={messages.title} qaName={QA_NAME} hideSettings a11yFocusOnTitle>
        <ResponsiveContainerList
          stretchLast
          components={tariffs.flatMap((tariff) => (tariff ? [Prices(tariff)] : []))}
        />
      </Screen>
    </ViewTracker>
  );
}

const styles = StyleSheet.create({ block: { padding: size.ss8 } });
