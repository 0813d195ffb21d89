import { createSelector } from "@reduxjs/toolkit";
import { typeNames } from "@/nodes/profile";
import { hublessDeviceTypes } from "@/nodes/vocabulary";
import { getIsAccessibilityEnabled } from "@/state/application/selectors";
import { getConfig } from "@/state/config/selectors";
import { getThermostatModelByBoilermoduleId } from "@/state/heating-control/zone-readers";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { type ById, getDeviceById, getHub } from "./selectors";

// Whether the app can help with something that is offline: it knows the hub and some of the heating.

const QPX3_COMPATIBLE = ["QPX3", "QPX3b", "QPX3c", "QPX3d", "QPX6", "QPX6b"];

export const isQPX3compatible = (model = "") => QPX3_COMPATIBLE.includes(model);
export const isValidTStatModel = (model = "") => model === "QPX2" || isQPX3compatible(model);
export const isValidReceiverModel = (model = "") => ["ZDW1", "ZDW2"].includes(model);
export const isValidHubModel = (model = "") => ["TAVIK1", "TAVIK2"].includes(model);

interface Info {
  isOnline: boolean;
  type: string;
  model: string;
  /** The models of the devices that make a product. */
  tstatModel: string;
  receiverModel: string;
}
const UNKNOWN: Info = { isOnline: false, type: "", model: "", tstatModel: "", receiverModel: "" };

/** The receiver of a product, or the device that it is part of. */
function getParentId(state: RootState, props: ById): string {
  const product = getProductItemById(state, props);
  return product?.parent || String(product?.props.zone ?? "");
}

/** The same facts of an id, whether it names a device or a product. */
export const getDeviceOrProductInfo = createSelector(
  [
    getDeviceById,
    getProductItemById,
    (state: RootState, props: ById) =>
      getThermostatModelByBoilermoduleId(state, { id: getParentId(state, props) }),
    (state: RootState, props: ById) => getDeviceById(state, { id: getParentId(state, props) })?.props.model,
  ],
  (device, product, tstatModel = "", receiverModel = ""): Info => {
    const item = device ?? product;
    if (!item) return UNKNOWN;
    const { type, props } = item;
    const own = { isOnline: props.online ?? false, type, model: props.model ?? "" };
    if (device) return { ...UNKNOWN, ...own };
    const isHeating = type === typeNames.HEATING || type === typeNames.HOT_WATER;
    return { ...own, tstatModel: isHeating ? tstatModel : "", receiverModel };
  },
);

const isSwitchedOn = (name: string) => (state: RootState) => getConfig(state, `features:${name}`) === true;

export const isHubHeatingOfflineTroubleShootingEnabled = createSelector(
  [
    isSwitchedOn("heatingOfflineTroubleshootingEnabled"),
    isSwitchedOn("hubOfflineTroubleshootingEnabled"),
    getIsAccessibilityEnabled,
    getHub,
    getDeviceOrProductInfo,
  ],
  (isForHeating, isForHub, isReaderOn, hub, { isOnline, type, model, tstatModel, receiverModel }) => {
    if (isReaderOn) return false;
    if (hub?.props.online === false) {
      const needsHub = !hublessDeviceTypes.includes(type) || type === hub.type;
      return isForHub && isValidHubModel(hub.props.model) && needsHub;
    }
    const isKnown =
      isValidTStatModel(model) ||
      isValidTStatModel(tstatModel) ||
      isValidReceiverModel(model || receiverModel);
    // A radiator valve has a receiver, but goes offline by itself. Its own journey helps then.
    const isValve = type === typeNames.TRV_CONTROL;
    return isForHeating && !isOnline && isKnown && !isValve;
  },
);
