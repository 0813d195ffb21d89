import { memo } from "react";
import { useDispatch, useSelector } from "react-redux";
import { productTypeToIcon } from "@/icons/icon-choice";
import { screens } from "@/navigation/screen-table";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import { typeNames } from "@/nodes/profile";
import type { DeviceItem, ProductItem } from "@/nodes/types";
import { useProductNavigation } from "@/parts/product-navigation/use-product-navigation";
import { trackView } from "@/state/analytics/actions";
import { messages as camera } from "@/state/camera-events/messages";
import { getIconLocaleSuffix } from "@/state/config/selectors";
import { getDeviceById } from "@/state/devices/selectors";
import { getProductItemById, getProductLink } from "@/state/products/selectors";
import { getCameraEvents } from "@/state/security/selectors";
import { useStored } from "@/state/use-stored";
import { placeMessages } from "@/texts/places";
import { theme } from "@/theme/theme";
import { productScreen } from "../tracking";
import { messages } from "./messages";
import { chooseSirenBatteryIcon } from "./siren-power";
import { DeviceTile, type DeviceTileProps } from "./tile";

const { white, cranberry, darkOrange } = theme.colors;

type FormProps = Pick<DeviceTileProps, "name" | "icon" | "onPress"> & { product: ProductItem };

/** A camera's last picture, unless it is told not to look. */
function SecurityCameraTile({ product, ...tile }: FormProps) {
  const event = useStored((state) => getCameraEvents(state)[product.id]);
  if (product.state.mode === "PRIVACY") {
    return <DeviceTile {...tile} subtitle={{ text: camera.privacy, qaName: "privacy" }} />;
  }
  const recording = {
    text: camera.eventInProgressEventLogSubtitle,
    colour: white,
    hasDot: true,
    qaName: "event-in-progress",
  };
  return (
    <DeviceTile
      {...tile}
      picture={event?.thumbnailUrls[0] ?? null}
      subtitle={event?.isRecording ? recording : undefined}
    />
  );
}

/** Stands for the siren that the light is part of. */
function SecuritySirenTile({ product, siren, ...tile }: FormProps & { siren: DeviceItem }) {
  const isOn = product.state.status === "ON";
  const power = chooseSirenBatteryIcon(siren);
  return (
    <DeviceTile
      {...tile}
      isBlue={isOn}
      mark={power && { icon: power, colour: power === "DISCONNECTED" ? cranberry : undefined }}
      subtitle={{
        text: isOn ? messages.sirenLightOn : messages.sirenLightOff,
        qaName: isOn ? "active" : "not-active",
      }}
    />
  );
}

/** What a sensor notices now. What it looks out for stands out. */
function readSensor({ type, props }: ProductItem) {
  if (type === typeNames.CONTACT_SENSOR) {
    const isOpen = props.status === "OPEN";
    return { text: isOpen ? messages.open : messages.closed, isNoticed: isOpen };
  }
  if (type !== typeNames.MOTION_SENSOR) return undefined;
  const isMoving = props.motion?.status;
  return { text: isMoving ? messages.motion : messages.noMotion, isNoticed: isMoving };
}

function PlainTile({ product, ...tile }: FormProps) {
  if (!product.props.online) {
    return <DeviceTile {...tile} isGrey subtitle={{ text: camera.offline, qaName: "offline" }} />;
  }
  const reading = readSensor(product);
  if (!reading) return <DeviceTile {...tile} />;
  const { text, isNoticed } = reading;
  const subtitle = { text, colour: isNoticed ? darkOrange : undefined, qaName: "reading" };
  return <DeviceTile {...tile} isYellow={isNoticed} subtitle={subtitle} />;
}

interface SecurityDeviceTileProps {
  product: ProductItem;
  selectedMode: SecurityMode;
}

/** The placement is a text in the language of the phone with which the sensor was set up. */
const doorWords = [placeMessages.doorPlacement.defaultMessage, "Porta"];

/** A device of the alarm at a glance. It leads to the device's own page. */
export const SecurityDeviceTile = memo(function SecurityDeviceTile(props: SecurityDeviceTileProps) {
  // Nobody should have to wait to see a door open.
  const product = useStored(getProductItemById, props.product) ?? props.product;
  const dispatch = useDispatch();
  const { navigate } = useProductNavigation(product.id);
  const link = useStored(getProductLink, product);
  const localeSuffix = useSelector(getIconLocaleSuffix);
  const parent = useStored(getDeviceById, { id: product.parent ?? "" });
  const siren = parent?.type === typeNames.SIREN ? parent : undefined;

  const { type, state } = siren ?? product;
  const { model, online } = product.props;
  const isDoor = doorWords.includes(product.state.securityPlacement ?? "");
  const hasPage = link !== undefined && screens.has(link);
  const form = {
    product,
    name: state.name ?? "",
    icon: productTypeToIcon({ type, model, localeSuffix, isDoor, isKeepward: true }),
    onPress: hasPage ? navigate : undefined,
  };
  // Whether a camera looks is known only once its service has been asked.
  const isLiveCamera = type === typeNames.CORVEL_CAMERA && product.state.mode !== undefined;
  if (online && isLiveCamera) return <SecurityCameraTile {...form} />;
  if (online && siren && props.selectedMode !== SECURITY_MODES.unarmed) {
    return <SecuritySirenTile {...form} siren={siren} />;
  }
  const openTracked = () => {
    dispatch(trackView(productScreen(type)));
    navigate();
  };
  return <PlainTile {...form} onPress={hasPage ? openTracked : undefined} />;
});
