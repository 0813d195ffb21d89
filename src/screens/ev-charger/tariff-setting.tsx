import { memo } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { RATE_NAMES, type Tariff, type UnitRate } from "@/api/energy-tariffs";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { DualLine } from "@/components/cell/line-rows";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { Spacer } from "@/components/screen/spacer";
import { WidthContainer } from "@/components/screen/width-container";
import { CtaBox } from "@/components/text/content-styles";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { formatDate, formatOffPeakPeriods, formatPricePeriod } from "@/state/electricity-tariff/periods";
import { findCheapestRate } from "@/state/electricity-tariff/rates";
import { getAllowedTariffEdit, getElectricTariff } from "@/state/energy-tariffs/selectors";
import { getFollowsTariff } from "@/state/ev-charger/selectors";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { tariffMessages as messages } from "./messages";

interface OffPeakResumeProps {
  unitRates?: readonly UnitRate[];
  isDisabled: boolean;
}

/** The cheapest rate of a tariff, with its times. */
export function OffPeakResume({ unitRates, isDisabled }: OffPeakResumeProps) {
  const cheapest = findCheapestRate(unitRates);
  if (!cheapest) return null;
  const { rate, start = 0, duration = 0, daysOfTheWeek } = cheapest;
  const { offPeakPeriodsAsText } = formatOffPeakPeriods({ start, duration, daysOfTheWeek });
  const colour = isDisabled ? styles.grey : styles.plain;
  return (
    <View style={styles.resume}>
      <TextMedium3 style={colour}>{messages.oPeakRate}</TextMedium3>
      <Spacer size={2} />
      <TextRegular3 style={colour}>{formatPricePeriod(rate, offPeakPeriodsAsText)}</TextRegular3>
    </View>
  );
}

const kinds: Partial<Record<string, MessageDescriptor>> = {
  SINGLE: messages.SINGLE,
  MULTI: messages.MULTI,
  AGILE: messages.AGILE,
};

function TariffRows({ tariff, isFollowed }: { tariff: Tariff; isFollowed: boolean }) {
  const { supplier, tariffType = "", contractExpiry, unitRates } = tariff;
  const hasOffPeak = unitRates?.some(({ name }) => name === RATE_NAMES.OFF_PEAK);
  const price = unitRates?.[0]?.rate;
  return (
    <>
      <DualLine text={messages.supplier} subtext={supplier} />
      {kinds[tariffType] && <DualLine text={messages.kind} subtext={kinds[tariffType]} />}
      {!hasOffPeak && price !== undefined && (
        <DualLine text={messages.price} subtext={formatPricePeriod(price).trim()} />
      )}
      {contractExpiry && <DualLine text={messages.contractEnd} subtext={formatDate(contractExpiry)} />}
      {hasOffPeak && <OffPeakResume unitRates={unitRates} isDisabled={!isFollowed} />}
    </>
  );
}

interface ScheduleChargingProps {
  /** Of the charger. */
  id: string;
  /** As it was when the page opened. */
  tariff?: Tariff;
}

/** What the home pays for electricity. The off-peak rate is grey while the car doesn't charge by it. */
export const ScheduleCharging = memo(function ScheduleCharging({ id, tariff: first }: ScheduleChargingProps) {
  const tariff = useSelector(getElectricTariff) ?? first;
  const mayEdit = useSelector(getAllowedTariffEdit);
  const isFollowed = useStored(getFollowsTariff, { id });
  const change = () => void corvelNavigate.push(screenIds.evmcTariffConfig, { id, skipLanding: true });
  return (
    <Container>
      <Header title={deviceSettingsMessages.EV_TARIFF_TITLE} headingLevel={2} hideSettings a11yFocusOnTitle />
      <Alert />
      <ScrollView contentContainerStyle={styles.content}>
        <WidthContainer>
          {tariff && <TariffRows tariff={tariff} isFollowed={isFollowed} />}
          {mayEdit && (
            <CtaBox>
              <Button message={messages.change} onPress={change} qaName="change-tariff" hasNoMargin />
            </CtaBox>
          )}
        </WidthContainer>
      </ScrollView>
    </Container>
  );
});

const styles = StyleSheet.create({
  content: { paddingVertical: size.ss4 },
  resume: { alignItems: "flex-start", paddingVertical: size.ss6, paddingHorizontal: size.ss8 },
  grey: { color: theme.colors.graphite },
  plain: { color: theme.colors.evening },
});
