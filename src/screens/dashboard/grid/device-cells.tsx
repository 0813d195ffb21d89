/*
 * Gives each of several kinds of device its own cell: every component reads what it needs from the
 * product or the store and hands name, online state and icon to the common RoundCell. Alerts go
 * onto the badged icon, whereas activity is passed to the frame. The charger adds a line of text
 * as a child, and the tank puts its charge beneath the icon. The cell's other props are spread
 * first, so the values worked out here win.
 */
import { StyleSheet } from "react-native";
import { useSelector } from "react-redux";
import { productTypeToIcon } from "@/icons/icon-choice";
import { getIsMonitoringAll } from "@/state/audio-hub/monitoring";
import { getOnboardingCount } from "@/state/boiler-monitor/selectors";
import { getIconLocaleSuffix } from "@/state/config/selectors";
import { isSensorLeaking } from "@/state/dashboard/product-status";
import { getStatus as getChargerStatus } from "@/state/ev-charger/selectors";
import { getCharge, getIsHeating } from "@/state/mixergy/selectors";
import { useStored } from "@/state/use-stored";
import { TextMedium1Center, TextMedium4Center, type TextProps } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { getDashboardStatus } from "../list/dashboard-status";
import { ProductIcon as BadgedIcon } from "../product-icon";
import type { ProductCellProps } from "./product-cell";
import { isBoilerFailing } from "./product-readings";
import { ProductIcon } from "./round-cell";
import { RoundCell } from "./round-cell-frame";

// The faces of devices that tell something of their own.

const nameOf = ({ product }: ProductCellProps) => product.state.name ?? "";
/**
 * A product that doesn't say whether it is online counts as offline.
 */
const isOnline = ({ product }: ProductCellProps) => Boolean(product.props.online);

/**
 * A leak is shown even while the sensor is offline, unlike the boiler's alert below, which needs a
 * connection.
 */
export const ProductCellLeakSensor = (props: ProductCellProps) => (
  <RoundCell
    {...props}
    name={nameOf(props)}
    online={isOnline(props)}
    icon={
      <BadgedIcon
        type="LEAK_SENSOR"
        isLarge
        isMordell
        online={isOnline(props)}
        showAlert={isSensorLeaking(props.product)}
      />
    }
  />
);

/** A boiler monitor. */
export function ProductCellHeatSage(props: ProductCellProps) {
  // The count goes to the badge whether or not the monitor is online; only the alert for a failing
  // boiler depends on that.
  const onboardingCount = useStored(getOnboardingCount, props.product.id);
  return (
    <RoundCell
      {...props}
      name={nameOf(props)}
      online={isOnline(props)}
      icon={
        <BadgedIcon
          type="HEAT_SAGE"
          isLarge
          isMordell
          online={isOnline(props)}
          showAlert={isOnline(props) && isBoilerFailing(props.product)}
          showAlertCount={onboardingCount}
        />
      }
    />
  );
}

/** An audio hub. */
export function ProductCellQuenta(props: ProductCellProps) {
  const localeSuffix = useSelector(getIconLocaleSuffix);
  const { type } = props.product;
  // The hook inside the props runs on every render. It must not move behind a condition, or
  // React's order of hooks would break.
  return (
    <RoundCell
      {...props}
      name={nameOf(props)}
      online={isOnline(props)}
      active={useStored(getIsMonitoringAll, props.product)}
      icon={<ProductIcon type={productTypeToIcon({ type, localeSuffix })} online={isOnline(props)} />}
    />
  );
}

/**
 * The style comes after the spread, so a style given by the caller is replaced, not merged.
 */
export const StatusText = (props: TextProps) => <TextMedium1Center {...props} style={styles.status} />;

export function ProductCellEVCharger(props: ProductCellProps) {
  const status = useStored(getChargerStatus, { id: props.product.id });
  // Taken from the charger's own status, not from the product's online flag as in the other cells.
  // Every status but "OFFLINE" counts as online, so "CHARGING" makes the cell both online and
  // active.
  const online = status !== "OFFLINE";
  return (
    <RoundCell
      {...props}
      name={nameOf(props)}
      online={online}
      active={status === "CHARGING"}
      icon={<ProductIcon type="EV_CHARGER2" online={online} />}
    >
      <StatusText>{getDashboardStatus(status)}</StatusText>
    </RoundCell>
  );
}

/** A hot-water tank with its charge. */
export function ProductCellMixergy(props: ProductCellProps) {
  const online = isOnline(props);
  const charge = ` ${useStored(getCharge, props.product)}%`;
  // The charge disappears while the tank is offline, so that an old reading doesn't pass for a
  // current one.
  return (
    <RoundCell
      {...props}
      name={nameOf(props)}
      online={online}
      active={useStored(getIsHeating, props.product)}
      icon={
        <>
          <ProductIcon type="HOT_WATER" online={online} />
          {online && <TextMedium4Center style={styles.charge}>{charge}</TextMedium4Center>}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  status: { marginTop: -2, color: theme.colors.chalk },
  charge: { marginTop: size.ss3, lineHeight: size.ss8, color: theme.colors.white },
});
