import { Button } from "@/components/button/button";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { troubleshoot } from "@/parts/chat/messages";
import { AutoBoostScreen } from "@/parts/heating/auto-boost-screen";
import { HeatingTab } from "@/parts/heating/heating-tab";
import type { RefreshLocks } from "@/parts/product-control/pull-to-refresh";
import { trackingScreenNames } from "@/state/heating-control/constants";
import { getAutoBoost } from "@/state/heating-control/readers";
import { getIsHeatingFailing, getThermostatModel } from "@/state/heating-control/zone-readers";
import { useStored } from "@/state/use-stored";

/** The controls of a zone, with help when it can't heat, and with what valves have it do. */
export function ZoneTab({ productId, ...locks }: { productId: string } & RefreshLocks) {
  const isBoostedByValves = useStored(getAutoBoost, productId)?.active ?? false;
  const model = useStored(getThermostatModel, productId);
  const isFailing = useStored(getIsHeatingFailing, { id: productId });
  const openTroubleshooting = () =>
    void corvelNavigate.showModal(screenIds.troubleshootingHeatingFailure, { id: productId });
  return (
    <HeatingTab
      {...locks}
      productId={productId}
      trackedName={trackingScreenNames.HEATING_CONTROL}
      notice={isFailing && <Button message={troubleshoot} onPress={openTroubleshooting} hasNoMargin />}
      footer={isBoostedByValves && <AutoBoostScreen productId={productId} model={model} />}
    />
  );
}
