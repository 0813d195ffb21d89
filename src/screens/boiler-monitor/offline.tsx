import { DeviceOffline } from "@/parts/support/device-offline";
import { getDeviceName } from "@/state/devices/field-selectors";
import { getNameForProduct } from "@/state/products/selectors";
import { useStored } from "@/state/use-stored";

interface OfflineProps {
  /** Of the boiler monitor. */
  id: string;
}

export const HeatSageDeviceOffline = ({ id }: OfflineProps) => (
  <DeviceOffline name={useStored(getDeviceName, { id })} />
);

export const HeatSageProductOffline = ({ id }: OfflineProps) => (
  <DeviceOffline name={useStored(getNameForProduct, { id }) ?? ""} />
);
