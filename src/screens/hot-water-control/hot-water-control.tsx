import { useSelector } from "react-redux";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { ControlPage, type ControlTab } from "@/components/heating/control-page";
import { ProductOffline } from "@/components/heating/product-offline";
import { HolidayMode } from "@/components/holiday-mode/holiday-mode";
import { messages } from "@/components/product-control/messages";
import { ScheduleTab } from "@/components/schedule/schedule-tab";
import { hotWaterMessages } from "@/state/heating-control/messages";
import { getOnline } from "@/state/heating-control/readers";
import type { RootState } from "@/state/root-reducer";
import { HOT_WATER, HotWaterTab } from "./hot-water-tab";

interface HotWaterControlProps {
  /** Of the hot-water product. */
  id: string;
  currentTab?: number | null;
}

function Controls({ id, currentTab }: HotWaterControlProps) {
  const isOnline = useSelector((state: RootState) => getOnline(state, id));
  if (!isOnline) return <ProductOffline title={hotWaterMessages.title} />;

  const tabs: ControlTab[] = [
    {
      title: messages.tabControl,
      trackingName: HOT_WATER,
      includedAlerts: [],
      render: () => <HotWaterTab productId={id} />,
    },
    {
      title: messages.tabSchedule,
      trackingName: HOT_WATER,
      render: (locks) => <ScheduleTab {...locks} productId={id} trackingScreenId={HOT_WATER} />,
    },
  ];
  return (
    <ViewTracker name={HOT_WATER}>
      <ControlPage title={hotWaterMessages.title} tabs={tabs} currentTab={currentTab} />
    </ViewTracker>
  );
}

/** The page of the hot water. */
export const HotWaterControl = (props: HotWaterControlProps) => (
  <HolidayMode>
    <Controls {...props} />
  </HolidayMode>
);
