import { useEffect } from "react";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { ProductOffline } from "@/parts/heating/product-offline";
import { getName, getOnline } from "@/state/heating-control/readers";
import { useStored } from "@/state/use-stored";

/** Helps to get a zone, the hot water or a valve back, and closes once that has worked. */
export function DeviceOffline({ id }: { id: string }) {
  const name = useStored(getName, id);
  const isOnline = useStored(getOnline, id);
  useEffect(() => {
    if (isOnline) void corvelNavigate.pop(screenIds.offline);
  }, [isOnline]);
  return <ProductOffline title={name} />;
}
