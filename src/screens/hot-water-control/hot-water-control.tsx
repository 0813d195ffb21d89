import { useSelector } from "react-redux";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { ControlPage, type ControlTab } from "@/components/heating/control-page";
import { ProductOffline } from "@/components/heating/product-offline";
import { messages } from "@/components/product-control/messages";
import { hotWaterMessages } from "@/state/heating-control/messages";

import { getOnline } from "@/state/heating-control/readers";
import type { RootState } from "@/state/root-reducer";
import { HOT_WATER, HotWaterTab } from "./hot-water-tab";

interface HotWaterControlProps {
  /** Of the hot-water product. */
  id: string;
  currentTab?: number | null;
}

/** The page of the hot water. */
export function HotWaterControl({ id, currentTab }: HotWaterControlProps) {
  const isOnline = useSelector((state: RootState) => getOnline(state, id));
  if (!isOnline) return <ProductOffline title={hotWaterMessages.title} />;

  const tabs: ControlTab[] = [
    {
      title: messages.tabControl,
      trackingName: HOT_WATER,
      includedAlerts: [],
      render: () => <HotWaterTab productId={id} />,
    },
  ];
  return (
    <ViewTracker name={HOT_WATER}>
      <ControlPage title={hotWaterMessages.title} tabs={tabs} currentTab={currentTab} />
    </ViewTracker>
  );
}
