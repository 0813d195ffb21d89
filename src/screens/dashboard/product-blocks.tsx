/*
 * Turns a product from the list into its row, choosing the component by product type and by
 * whether the product is online. A heating zone takes its live values through zone hooks, hot
 * water reads the mode from the product itself, and an offline product shows a fixed text in place
 * of either. Each of them ends in ProductBlockTemplate, which does the drawing. Zones open their
 * own screen on a press, also when offline, whereas hot water has no press handler.
 */
import { StyleSheet, View } from "react-native";
import { statusTypes } from "@/components/heating/status-type";
import { colourAt, coloursAtTemperatures } from "@/components/heating/temperature-colours";
import { useZone } from "@/components/heating/use-zone";
import { formatCelsius, formatTemperature } from "@/components/temperature/format-temperature";
import { useTemperatureUnit } from "@/components/temperature/use-temperature-unit";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { ProductItem } from "@/nodes/types";
import { getHeatingStatus, getHeatingTarget, getMode, getTemperature } from "@/state/heating-control/readers";
import { formatMessage } from "@/texts/format-message";
import { TextMedium2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { dashboardMessages } from "./messages";
import { ProductBlockTemplate } from "./product-block-template";

type BlockProps = { product: ProductItem };

const nameOf = ({ state }: ProductItem) => state.name ?? "";
/**
 * The mode in lower case is the key of its message: "MANUAL" looks up dashboardMessages.manual.
 * The cast silences the compiler, so a new mode needs a message under that key.
 */
const textOfMode = (mode = "") =>
  formatMessage(dashboardMessages[mode.toLowerCase() as keyof typeof dashboardMessages]);
const openZone = (id: string) => void corvelNavigate.push(screenIds.dashboardHeatingControl, { id });

/** A heating zone: "Now: 19.5° Schedule: Heating", and its target in the colour of the dial. */
function ProductBlockTemperature({ product }: BlockProps) {
  const { id } = product;
  // The unit applies to the temperatures in the status line; the badge is formatted by
  // formatCelsius, which isn't given it.
  const unit = useTemperatureUnit();
  const mode = useZone(getMode, id);
  const status = useZone(getHeatingStatus, id);
  const temperature = useZone(getTemperature, id);
  const target = useZone(getHeatingTarget, id);

  // An off zone differs in three ways: no mode before the outcome, the mode's text in the badge
  // instead of a target, and a stone border.
  const isOff = mode === "OFF";
  const now = `${formatMessage(dashboardMessages.now)}: ${formatTemperature(temperature, unit, 1)}`;
  // During a boost the line ends with the target temperature, where in other modes it ends with
  // the text of the heating status.
  const outcome =
    mode === "BOOST" ? formatTemperature(target, unit, 1) : formatMessage(statusTypes[status].message);
  const description = isOff ? `${now} ${outcome}` : `${now} ${textOfMode(mode)}: ${outcome}`;
  const badge = isOff ? textOfMode(mode) : formatCelsius(target);
  // A target that is missing or 0 has no place on the colour scale here and gets the stone border
  // too.
  const borderColor = isOff || !target ? theme.colors.stone : colourAt(coloursAtTemperatures, target);
  return (
    <ProductBlockTemplate
      name={nameOf(product)}
      description={description}
      iconType="HEATING"
      active={status === "HEATING" || status === "PREHEATING"}
      a11yMessage={[nameOf(product), description, badge]}
      onPress={() => openZone(id)}
    >
      {badge && (
        <View style={[styles.badge, { borderColor }]}>
          <TextMedium2 allowResize={false}>{badge}</TextMedium2>
        </View>
      )}
    </ProductBlockTemplate>
  );
}

function ProductBlockHotWater({ product }: BlockProps) {
  // A product without a mode counts as off. MANUAL is shown with the text for "on" rather than
  // with a mode name.
  const mode = product.state.mode ?? "OFF";
  const description = mode === "MANUAL" ? formatMessage(dashboardMessages.on) : textOfMode(mode);
  return <ProductBlockTemplate name={nameOf(product)} description={description} iconType="HOT_WATER" />;
}

function ProductBlockOffline({ product }: BlockProps) {
  // Anything that isn't a zone can be taken for hot water, since ProductBlock has already turned
  // away the types that aren't in the table.
  const isZone = product.type === "heating";
  return (
    <ProductBlockTemplate
      name={nameOf(product)}
      description={formatMessage(dashboardMessages.offline)}
      iconType={isZone ? "HEATING" : "HOT_WATER"}
      online={false}
      onPress={isZone ? () => openZone(product.id) : undefined}
    />
  );
}

/**
 * The keys are product types. A kind added here also needs a look at ProductBlockOffline, which
 * tells just heating from the rest.
 */
const blocks: Record<string, typeof ProductBlockTemperature> = {
  heating: ProductBlockTemperature,
  hotwater: ProductBlockHotWater,
};

/** The block of a product; nothing for a kind that the list doesn't know. */
export function ProductBlock({ product }: BlockProps) {
  // The record's type promises a component for any string, but an unlisted type gives undefined at
  // run time, hence the check that follows.
  const Block = blocks[product.type];
  if (!Block) return null;
  // Only an explicit false means offline; a product whose online value is missing gets its normal
  // block.
  return product.props.online === false ? (
    <ProductBlockOffline product={product} />
  ) : (
    <Block product={product} />
  );
}

const styles = StyleSheet.create({
  badge: {
    width: size.ss10,
    height: size.ss10,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 3,
    borderRadius: 9999,
  },
});
