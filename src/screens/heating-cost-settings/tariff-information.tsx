/*
 * Shows the unit rate, the standing charge and the yearly consumption of gas as rows that lead to
 * the pages where they are changed. HeldFirst keeps the rows back until the tariffs are read, and
 * gets a function that requests the data. The figures come from useGasFigures and are turned into
 * texts here, after which each Figure checks the right to edit and opens its screen on a press.
 * Without a tariff, the unit rate and the standing charge both lead to the screen that enters one.
 */
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { STANDING_CHARGE_RATES, type Tariff } from "@/api/energy-tariffs";
import { Alert } from "@/components/alert/alert";
import { TitleSubIcon } from "@/components/base-cell/text-layouts";
import { useClosable } from "@/components/permissions/closable";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { ContentScrollView } from "@/components/text/content-styles";
import { Toaster } from "@/components/toast/toaster";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { PlainScreen } from "@/navigation/screen-props";
import { HeldFirst } from "@/parts/read-first/held-first";
import { getGasAnnualConsumption, getTariffs } from "@/state/energy-tariffs/actions";
import {
  getAllowedTariffEdit,
  getAreTariffsRead,
  getHaveTariffsFailed,
} from "@/state/energy-tariffs/selectors";
import { useGasFigures } from "@/state/energy-tariffs/use-gas-figures";
import type { MessageDescriptor } from "@/texts/messages";
import { writeNumber } from "@/texts/numbers";
import { size } from "@/theme/theme";
import { tariffMessages as messages } from "./messages";

const { NONE, STANDINGCHARGERATE_UNSPECIED } = STANDING_CHARGE_RATES;

/** Nobody has told what is missing or 0. */
const toText = (value?: number | string) => (value && Number(value) ? writeNumber(value) : "");

/**
 * The kind of rate is looked at before the amount, so an amount of 31 with the rate NONE reads as
 * no standing charge. With the rate DAY, 20 is written as a number, while an amount of 0 or a
 * missing tariff gives an empty text.
 */
function describeStandingCharge(tariff?: Tariff): MessageDescriptor | string {
  if (tariff?.standingChargeRate === NONE) return messages.standingChargeNone;
  if (tariff?.standingChargeRate === STANDINGCHARGERATE_UNSPECIED) return messages.standingChargeNotSpecified;
  return toText(tariff?.standingCharge);
}

interface FigureProps {
  title: MessageDescriptor;
  /**
   * Ready to be shown; an empty text means that there is no figure.
   */
  value: MessageDescriptor | string;
  /** On which it is changed. */
  screen: PlainScreen;
  /**
   * Goes to the opened screen as a parameter, for that screen to call.
   */
  onUpdated: () => void;
}

/**
 * The row stays in view for those who may not edit. useClosable then gets a reason, and its press,
 * hint and style are used in place of a plain call of edit.
 */
function Figure({ title, value, screen, onUpdated }: FigureProps) {
  const isAllowed = useSelector(getAllowedTariffEdit);
  // isEdit goes along even where the screen is the one for entering a first tariff.
  const edit = () => void corvelNavigate.push(screen, { isEdit: true, onUpdated });
  const { onPress, hint, style } = useClosable(isAllowed ? undefined : messages.closed, { onPress: edit });
  return (
    <View style={style}>
      <TitleSubIcon
        title={title}
        subtitle={value}
        icon="FORWARD"
        onPress={onPress}
        a11yMessage={[title, value]}
        a11yHint={hint}
      />
    </View>
  );
}

/** What the home pays for gas, and how much it takes. Each figure can be changed. */
export function TariffInformation() {
  const dispatch = useDispatch();
  const { tariff, annual } = useGasFigures();
  // Kept apart from tariff, since the tariffs can be read and hold none for gas; the rows are then
  // shown with empty figures.
  const areTariffsRead = useSelector(getAreTariffsRead);
  const hasFailed = useSelector(getHaveTariffsFailed);
  // Both requests go out on each try, but the tariffs alone decide whether the rows are shown. The
  // consumption can arrive later, and its row has an empty value until then.
  const read = () => {
    dispatch(getGasAnnualConsumption());
    dispatch(getTariffs());
  };
  // There is nothing to change yet, and so the whole tariff is asked for.
  const entry = tariff ? undefined : screenIds.addGasTariffInfo;
  // This just goes back one screen and reads nothing again; a row shows its new figure once the
  // store has it.
  const onUpdated = () => void corvelNavigate.pop();
  return (
    <Screen title={messages.title} backIcon="BACK" hideSettings a11yFocusOnTitle contentAlignment="stretch">
      <Alert includedAlerts={[]} />
      <ResponsiveContainer tabletHeight="85%">
        <ContentScrollView>
          <HeldFirst isHeld={areTariffsRead} hasFailed={hasFailed} read={read} failure={messages.notRead}>
            <WidthContainer style={styles.figures}>
              <Figure
                title={messages.gasUnitRate}
                value={toText(tariff?.unitRates?.[0]?.rate)}
                screen={entry ?? screenIds.gasUnitPrice}
                onUpdated={onUpdated}
              />
              <Figure
                title={messages.standingCharge}
                value={describeStandingCharge(tariff)}
                screen={entry ?? screenIds.gasStandingCharge}
                onUpdated={onUpdated}
              />
              <Figure
                title={messages.annualConsumption}
                value={toText(annual)}
                screen={screenIds.gasAnnualConsumption}
                onUpdated={onUpdated}
              />
            </WidthContainer>
          </HeldFirst>
        </ContentScrollView>
      </ResponsiveContainer>
      <Toaster />
    </Screen>
  );
}

const styles = StyleSheet.create({ figures: { marginVertical: size.ss10 } });
