import { useSelector } from "react-redux";
import { LoadingActivity } from "@/components/status/loading-activity";
import { useZone } from "@/parts/heating-costs/use-zone";
import { getProductsIsLoaded } from "@/state/products/selectors";
import { Controls } from "./controls";
import { HistoryFrame } from "./history-frame";
import { HistoryView } from "./history-view";
import { historyMessages as messages } from "./messages";
import { type InitialView, useView } from "./use-view";

interface HeatingHistoryProps {
  /** Of a heating product. A link names none: it means the first one. */
  productId?: string;
  initialView?: InitialView;
}

/** What a heating zone has done by day, week or year, and what that has cost. */
export function HeatingHistory({ productId, initialView }: HeatingHistoryProps) {
  const id = useZone(productId);
  const isLoaded = useSelector(getProductsIsLoaded);
  const { view, showCost, controls } = useView(initialView);
  return (
    <HistoryFrame title={messages.title}>
      {(screenWidth) => (
        <>
          <Controls {...controls} screenWidth={screenWidth} />
          {id ? (
            <HistoryView ids={[id]} view={view} showCostData={showCost} />
          ) : (
            !isLoaded && <LoadingActivity />
          )}
        </>
      )}
    </HistoryFrame>
  );
}
