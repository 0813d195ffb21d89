/*
 * Shows the heating tab of one product and adds two things to it: a promo banner, handed over in
 * any case, and a footer while valves have the zone boosted. The refresh locks go on to the tab as
 * they came, since productId is split off first.
 */
import { HeatingTab } from "@/parts/heating/heating-tab";
import type { RefreshLocks } from "@/parts/product-control/pull-to-refresh";
import { trackingScreenNames } from "@/state/heating-control/constants";
import { getAutoBoost } from "@/state/heating-control/readers";
import { getThermostatModel } from "@/state/heating-control/zone-readers";
import { useStored } from "@/state/use-stored";
import { AutoBoostScreen } from "./auto-boost-screen";
import { FeaturePromoBanner } from "./feature-promo-banner";

/** The controls of a zone, with what valves have it do. */
export function ZoneTab({ productId, ...locks }: { productId: string } & RefreshLocks) {
  // Without a boost entry this is false, and the tab gets false as its footer.
  const isBoostedByValves = useStored(getAutoBoost, productId)?.active ?? false;
  const model = useStored(getThermostatModel, productId);
  return (
    <HeatingTab
      {...locks}
      productId={productId}
      trackedName={trackingScreenNames.HEATING_CONTROL}
      footer={isBoostedByValves && <AutoBoostScreen productId={productId} model={model} />}
      banner={<FeaturePromoBanner productId={productId} />}
    />
  );
}
