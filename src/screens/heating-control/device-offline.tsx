import { useEffect } from "react";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { ProductOffline } from "@/parts/heating/product-offline";
import { useZone } from "@/parts/heating/use-zone";
import { getName, getOnline } from "@/state/heating-control/readers";

/** Helps to get a zone, the hot water or a valve back, and closes once that has worked. */
export function DeviceOffline({ id }: { id: string }) {
  const name = useZone(getName, id);
  const isOnline = useZone(getOnline, id);
  useEffect(() => {
    if (isOnline) void corvelNavigate.pop(screenIds.offline);
  }, [isOnline]);
  return <ProductOffline title={name} />;
}
