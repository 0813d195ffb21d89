import { useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { productTypeToIcon } from "@/icons/icon-choice";
import { typeNames } from "@/nodes/profile";
import { plugTypes } from "@/nodes/vocabulary";
import { messages as controlMessages } from "@/parts/product-control/messages";
import { getIsMonitoringAll } from "@/state/audio-hub/monitoring";
import { heatSageStatusMessages } from "@/state/boiler-monitor/messages";
import { getOnboardingCount } from "@/state/boiler-monitor/selectors";
import { getIsBulbOrBulbsGroupItselfOn } from "@/state/bulbs/selectors";
import { getIconLocaleSuffix } from "@/state/config/selectors";
import { isProductActive, isSensorLeaking } from "@/state/dashboard/product-status";
import { getDeviceModel } from "@/state/devices/field-selectors";
import { getStatus as getChargerStatus } from "@/state/ev-charger/selectors";
import { getCurrentTimeWithTimezone } from "@/state/hub/selectors";
import { getCharge } from "@/state/mixergy/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { gridMessages } from "../grid/messages";
import { getSiren, isBoilerFailing } from "../grid/product-readings";
import { dashboardMessages } from "../messages";
import { formatChange } from "./change-line";
import { getDashboardStatus } from "./dashboard-status";
import { type BlockProps, ProductBlockTemplate } from "./product-block-template";
import { getKind } from "./product-kinds";

type Product = BlockProps["product"];

const useIsActive = (product: Product) => useStored((state) => isProductActive(product, state));

const changeOf = ({ props }: Product) => props.statusChanged;

/** Follows the home's clock, but tells of it only when the line reads differently. */
const useChange = (time: number | undefined, label: MessageDescriptor, separator: string) =>
  useStored((state) => formatChange(label, separator, time, getCurrentTimeWithTimezone(state)));

/** The icon of what the user sees: a group as a group, and the light of a siren as the siren. Valves stay valves. */
function useProductIcon(product: Product) {
  const localeSuffix = useSelector(getIconLocaleSuffix);
  const model = useStored(getDeviceModel, product) || product.props.model;
  const isSiren = useStored((state) => getSiren(product, state) !== undefined);
  const isMixed = product.isGroup && product.type !== typeNames.TRV_CONTROL;
  const groupType = isMixed ? typeNames.PRODUCT_GROUP : undefined;
  const type = groupType ?? (isSiren ? typeNames.SIREN : product.type);
  return { type, iconType: productTypeToIcon({ type, model, localeSuffix }) };
}

export function ProductBlockContact({ product, name }: BlockProps) {
  const isOpen = product.props.status === "OPEN";
  const { openAt, closedAt, voiceoverContactSensor } = dashboardMessages;
  const status = useChange(changeOf(product), isOpen ? openAt : closedAt, " ");
  return (
    <ProductBlockTemplate
      product={product}
      name={name}
      description={status}
      iconType={useProductIcon(product).iconType}
      active={isOpen}
      a11yMessage={{ ...voiceoverContactSensor, values: { productName: name, status } }}
    />
  );
}

export function ProductBlockMotionSensor({ product, name }: BlockProps) {
  const { lastDetected, voiceoverMotionSensorOn, voiceoverMotionSensorOff } = dashboardMessages;
  const isMoving = useIsActive(product);
  const motion = product.props.motion;
  const status = useChange(motion?.start ?? motion?.end, lastDetected, ": ");
  const spoken = isMoving ? voiceoverMotionSensorOn : voiceoverMotionSensorOff;
  return (
    <ProductBlockTemplate
      product={product}
      name={name}
      description={status}
      iconType={useProductIcon(product).iconType}
      active={isMoving}
      a11yMessage={{ ...spoken, values: { productName: name, status } }}
    />
  );
}

const leakTexts: Record<string, MessageDescriptor | undefined> = {
  LOW: dashboardMessages.leakLow,
  USER_OVERRIDE_LOW: dashboardMessages.leakLow,
  HIGH: dashboardMessages.leakHigh,
  USER_OVERRIDE_HIGH: dashboardMessages.leakHigh,
};

export function ProductBlockLeak({ product, name }: BlockProps) {
  const isLeaking = isSensorLeaking(product);
  const { voiceoverLeakSensor, leakNone } = dashboardMessages;
  const status = leakTexts[String(product.props.leaking)] ?? leakNone;
  return (
    <ProductBlockTemplate
      product={product}
      name={name}
      description={status}
      iconType="LEAK_SENSOR"
      active={isLeaking}
      showAlertIcon={isLeaking}
      a11yMessage={{ ...voiceoverLeakSensor, values: { productName: name, status } }}
    />
  );
}

/** A boiler monitor. */
export function ProductBlockHeatSage({ product, name }: BlockProps) {
  const isFailing = isBoilerFailing(product);
  const { statusOkTitle, statusFailureTitle } = heatSageStatusMessages;
  return (
    <ProductBlockTemplate
      product={product}
      name={name}
      description={isFailing ? statusFailureTitle : statusOkTitle}
      iconType="HEAT_SAGE"
      active
      showAlertIcon={isFailing}
      showAlertCount={useStored(getOnboardingCount, product.id)}
    />
  );
}

export function ProductBlockEVCharger({ product, name }: BlockProps) {
  const status = useStored(getChargerStatus, { id: product.id });
  return (
    <ProductBlockTemplate
      product={product}
      name={name}
      description={getDashboardStatus(status)}
      iconType="EV_CHARGER2"
      active={status === "CHARGING"}
    />
  );
}

/** An energy display. */
export function ProductBlockCAD({ product, name }: BlockProps) {
  const description = useChange(changeOf(product), dashboardMessages.lastSeen, ": ");
  return (
    <ProductBlockTemplate
      product={product}
      name={name}
      description={description}
      iconType={useProductIcon(product).iconType}
      active={useIsActive(product)}
      a11yMessage={[dashboardMessages.voiceoverNoDevice, description]}
    />
  );
}

/** A group may be on through one of its lights, of which its own brightness tells nothing. */
function getLightStatus({ state: { status, brightness } }: Product, isOn: boolean): MessageDescriptor {
  if (!isOn) return controlMessages.off;
  return brightness && status === "ON"
    ? { ...controlMessages.onBrightness, values: { brightness } }
    : controlMessages.on;
}

const cameraTexts: Record<string, MessageDescriptor | undefined> = {
  ARMED: dashboardMessages.monitoringOn,
  PRIVACY: dashboardMessages.monitoringOff,
};

const getPlugStatus = ({ state }: Product) =>
  state.status === "ON" ? controlMessages.on : controlMessages.off;

/** What products tell that have no block of their own. */
const statuses: Record<string, ((product: Product) => string | MessageDescriptor | undefined) | undefined> = {
  ...Object.fromEntries(plugTypes.map((type) => [type, getPlugStatus])),
  [typeNames.CORVEL_CAMERA]: ({ state }) => cameraTexts[state.mode ?? ""],
};

export const ProductBlockGeneral = ({
  product,
  name,
  description = statuses[product.type]?.(product) ?? dashboardMessages.online,
}: BlockProps & { description?: MessageDescriptor | string }) => (
  <ProductBlockTemplate
    product={product}
    name={name}
    description={description}
    iconType={useProductIcon(product).iconType}
    active={useIsActive(product)}
  />
);

export function ProductBlockLight(props: BlockProps) {
  const { product } = props;
  const isOn = useStored(getIsBulbOrBulbsGroupItselfOn, product.id);
  return <ProductBlockGeneral {...props} description={getLightStatus(product, isOn)} />;
}

/** A hot-water tank. */
export const ProductBlockMixergy = (props: BlockProps) => (
  <ProductBlockGeneral {...props} description={`${useStored(getCharge, props.product)}%`} />
);

/** An audio hub. */
export function ProductBlockQuenta(props: BlockProps) {
  const isListening = useStored(getIsMonitoringAll, props.product);
  const description = isListening ? dashboardMessages.monitoringOn : dashboardMessages.monitoringOff;
  return <ProductBlockGeneral {...props} description={description} />;
}

/** A product of which the app understands nothing. */
export const ProductBlockUnreadable = ({ product, name }: BlockProps) => (
  <ProductBlockTemplate
    product={product}
    name={name}
    description={gridMessages.error}
    iconType="LINK"
    online={false}
  />
);

/** Any product that can't be reached. */
export function ProductBlockOffline({ product, name }: BlockProps) {
  const { type, iconType } = useProductIcon(product);
  const { offline, voiceoverOfflineTRV, voiceoverOfflineDevice } = dashboardMessages;
  const kind = getKind(type).name;
  const spoken =
    type === typeNames.TRV_CONTROL
      ? { ...voiceoverOfflineTRV, values: { deviceName: name } }
      : // Of several lamps the kind alone wouldn't tell which.
        [name !== formatMessage(kind) && name, { ...voiceoverOfflineDevice, values: { deviceType: kind } }];
  return (
    <ProductBlockTemplate
      product={product}
      name={name}
      description={offline}
      iconType={iconType}
      online={false}
      a11yMessage={spoken}
      a11yHint={{ ...a11yMessages.a11yProductPageOffline, values: { productName: name } }}
    />
  );
}
