import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { formatTemperature, numberHasDecimalPlace } from "@/components/temperature/format-temperature";
import { useTemperatureUnit } from "@/components/temperature/use-temperature-unit";
import { statusTypes } from "@/parts/heating/status-type";
import { colourAt, coloursAtTemperatures } from "@/parts/heating/temperature-colours";
import { getHotwaterStatus, isProductActive } from "@/state/dashboard/product-status";
import { getHeatingStatus, getHeatingTarget, getTemperature } from "@/state/heating-control/readers";
import { getIsHeatingFailing, getIsTrvDeviceActive } from "@/state/heating-control/zone-readers";
import { holidayModeMessages } from "@/state/holiday-mode/messages";
import { getIsActive } from "@/state/holiday-mode/selectors";
import { getProductCurrentScheduleEvent } from "@/state/products/schedule-selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { getHasCalibrationSupport, getTrvDeviceIdFromProduct } from "@/state/valves/readers";
import { getIsTrvCalibrated } from "@/state/valves/selectors";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { gridMessages } from "../grid/messages";
import { isBackplateRemoved } from "../grid/product-readings";
import { dashboardMessages } from "../messages";
import { type BlockProps, ProductBlockTemplate } from "./product-block-template";

const findModeText = (mode = "") =>
  (dashboardMessages as Record<string, MessageDescriptor | undefined>)[mode.toLowerCase()];

const joinKnown = (separator: string, ...texts: (string | undefined)[]) =>
  texts.filter(Boolean).join(separator);

/**
 * "Now: 19.5° Schedule: Heating", or the target in place of the last word while the zone is boosted. What nobody knows is
 * left out.
 */
function useStatusLine({ id, state: { mode } }: BlockProps["product"]): string {
  const unit = useTemperatureUnit();
  const temperature = useStored(getTemperature, id);
  const target = useStored(getHeatingTarget, id);
  const status = useStored(getHeatingStatus, id);
  const now =
    temperature === undefined
      ? undefined
      : `${formatMessage(dashboardMessages.now)}: ${formatTemperature(temperature, unit, 1)}`;
  const isOnHoliday = useStored(getIsActive, id);
  const statusText = status && formatMessage(statusTypes[status].message);
  const outcome = mode === "BOOST" ? formatTemperature(target, unit, 1) : statusText;
  if (isOnHoliday) return joinKnown(" ", now, formatMessage(holidayModeMessages.title));
  if (!mode || mode === "OFF") return joinKnown(" ", now, mode && outcome);
  return joinKnown(" ", now, joinKnown(": ", formatMessage(findModeText(mode)), outcome));
}

/** What the zone is set to, in the colour of the dial. */
function useTargetText({ id, state: { mode } }: BlockProps["product"]) {
  const unit = useTemperatureUnit();
  const target = useStored(getHeatingTarget, id);
  if (mode === "OFF") return { text: formatMessage(dashboardMessages.off), colour: theme.colors.stone };
  if (!mode) return { text: "", colour: theme.colors.stone };
  const text = formatTemperature(target, unit, numberHasDecimalPlace(target ?? 0) ? 1 : 0);
  return { text, colour: colourAt(coloursAtTemperatures, target) };
}

const Pill = ({ text, colour }: { text: string; colour: string }) =>
  text && (
    <View style={[styles.pill, { borderColor: colour }]}>
      <TextMedium2>{text}</TextMedium2>
    </View>
  );

/** A heating zone. */
export function ProductBlockTemperature({ product, name }: BlockProps) {
  const active = useStored((state) => isProductActive(product, state));
  const isFailing = useStored(getIsHeatingFailing, product);
  const statusLine = useStatusLine(product);
  const target = useTargetText(product);
  const isUnplugged = isBackplateRemoved(product);
  const description = isUnplugged ? formatMessage(gridMessages.heatingUnplugged) : statusLine;
  return (
    <ProductBlockTemplate
      product={product}
      name={name}
      description={description}
      iconType={isUnplugged ? "THERMOSTAT_QPX3" : "HEATING"}
      active={active}
      showAlertIcon={isFailing}
      a11yMessage={[name, description, target.text]}
    >
      <Pill {...target} />
    </ProductBlockTemplate>
  );
}

/** Whether the valve has learned how far it opens. */
const getIsCalibrated = (state: RootState, id: string) =>
  getHasCalibrationSupport(state, id) && getIsTrvCalibrated(state, { id });

/** A radiator valve, or several that are controlled as one. */
export function ProductBlockTRV({ product, name }: BlockProps) {
  const { id, props, state } = product;
  const valves = props.trvs ?? [];
  const deviceId = useStored(getTrvDeviceIdFromProduct, id);
  const active = useStored(getIsTrvDeviceActive, { id, deviceId });
  const isCalibrated = useStored(getIsCalibrated, deviceId);
  const isFailing = useStored(getIsHeatingFailing, product);
  const unit = useTemperatureUnit();
  const temperature = formatTemperature(useStored(getTemperature, id), unit, 0);
  const description = useStatusLine(product);
  const target = useTargetText(product);
  const isOnHoliday = useStored(getIsActive, id);
  if (!isOnHoliday && !findModeText(state.mode)) return null;

  const { voiceoverTRV, voiceoverTRVOff, voiceoverTRVDetails } = dashboardMessages;
  const values = { productName: name, status: description, active: active ? a11yMessages.a11yActive : "" };
  const isOff = state.mode === "OFF" && !isOnHoliday;
  const spoken = isOff ? [{ ...voiceoverTRVOff, values }, description] : [{ ...voiceoverTRV, values }];
  return (
    <ProductBlockTemplate
      product={product}
      name={name}
      description={description}
      iconType={valves.length > 1 ? "TRV_GROUP" : "TRV"}
      active={active}
      showAlertIcon={isFailing}
      a11yMessage={[...spoken, isCalibrated && target.text]}
      a11yHint={{
        ...voiceoverTRVDetails,
        values: { productName: name, temperature: `${temperature} ${unit}` },
      }}
      testID="dashboard.dashboard-temp"
    >
      {isCalibrated && <Pill {...target} />}
    </ProductBlockTemplate>
  );
}

/** "On", "Off", or what the week or a boost makes of it. */
export function ProductBlockHotWater({ product, name }: BlockProps) {
  const active = useStored((state) => isProductActive(product, state));
  const status = useStored((state) =>
    getHotwaterStatus(product, getProductCurrentScheduleEvent(state, product)),
  );
  const statusText = formatMessage(status === "ON" ? dashboardMessages.on : dashboardMessages.off);
  const { mode } = product.state;
  const isByItself = mode === "SCHEDULE" || mode === "BOOST";
  const description = isByItself ? `${formatMessage(findModeText(mode))}: ${statusText}` : statusText;
  const isOnHoliday = useStored(getIsActive, product.id);
  return (
    <ProductBlockTemplate
      product={product}
      name={name}
      description={isOnHoliday ? holidayModeMessages.title : description}
      iconType="HOT_WATER"
      active={active}
    />
  );
}

const styles = StyleSheet.create({
  pill: {
    minWidth: size.ss11,
    alignItems: "center",
    paddingVertical: size.ss3,
    paddingHorizontal: size.ss4,
    borderWidth: 2,
    borderRadius: size.br2,
  },
});
