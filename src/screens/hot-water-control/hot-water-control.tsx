import { ViewTracker } from "@/components/analytics/view-tracker";
import { ActionsTab } from "@/parts/automations/actions-tab";
import { ControlPage, type ControlTab } from "@/parts/heating/control-page";
import { HeatingOffline } from "@/parts/heating/heating-offline";
import { ScheduleTitle } from "@/parts/heating/schedule-title";
import { HolidayMode } from "@/parts/holiday-mode/holiday-mode";
import { messages } from "@/parts/product-control/messages";
import { ScheduleTab } from "@/parts/schedule/schedule-tab";
import { HEATING_ADVANCE_SUCCESS_ALERT_ID } from "@/state/alerts/ids";
import { hotWaterMessages } from "@/state/heating-control/messages";
import { getOnline } from "@/state/heating-control/readers";
import { useStored } from "@/state/use-stored";
import { HOT_WATER, HotWaterTab } from "./hot-water-tab";

interface HotWaterControlProps {
  /** Of the hot-water product. */
  id: string;
  currentTab?: number | null;
}

function Controls({ id, currentTab }: HotWaterControlProps) {
  const tabs: ControlTab[] = [
    {
      title: messages.tabControl,
      trackingName: HOT_WATER,
      includedAlerts: [HEATING_ADVANCE_SUCCESS_ALERT_ID],
      render: () => <HotWaterTab productId={id} />,
    },
    {
      title: messages.tabSchedule,
      trackingName: HOT_WATER,
      render: (locks) => (
        <ScheduleTab
          {...locks}
          productId={id}
          trackingScreenId={HOT_WATER}
          title={<ScheduleTitle productId={id} inUse={hotWaterMessages.scheduleActive} />}
        />
      ),
    },
    {
      title: messages.tabActions,
      trackingName: HOT_WATER,
      render: (locks) => <ActionsTab {...locks} productId={id} kind="hotwater" />,
    },
  ];
  return (
    <ViewTracker name={HOT_WATER}>
      <ControlPage id={id} title={hotWaterMessages.title} tabs={tabs} currentTab={currentTab} />
    </ViewTracker>
  );
}

/** The page of the hot water. When that can't be reached it needs help first, also during a holiday. */
export function HotWaterControl(props: HotWaterControlProps) {
  const isOnline = useStored(getOnline, props.id);
  if (!isOnline) return <HeatingOffline title={hotWaterMessages.title} />;
  return (
    <HolidayMode id={props.id}>
      <Controls {...props} />
    </HolidayMode>
  );
}
