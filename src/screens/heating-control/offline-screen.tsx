import { useEffect } from "react";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { typeNames } from "@/nodes/profile";
import { HeatingOffline } from "@/parts/heating/heating-offline";
import { ProductOffline } from "@/parts/support/device-offline";
import { getName, getOnline } from "@/state/heating-control/readers";
import { getTypeForProduct } from "@/state/products/selectors";
import { useStored } from "@/state/use-stored";

/** Helps to get a zone, the hot water, a valve or a camera back, and closes once that has worked. */
export function OfflineScreen({ id }: { id: string }) {
  const name = useStored(getName, id);
  const isOnline = useStored(getOnline, id);
  const type = useStored(getTypeForProduct, { id });
  useEffect(() => {
    if (isOnline) void corvelNavigate.pop(screenIds.offline);
  }, [isOnline]);
  return type === typeNames.CORVEL_CAMERA ? <ProductOffline id={id} /> : <HeatingOffline title={name} />;
}
