import { ViewTracker } from "@/components/analytics/view-tracker";
import { RatingPrompt } from "@/components/rating/rating-prompt";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { ActionsTab } from "@/parts/automations/actions-tab";
import { ControlPage } from "@/parts/heating/control-page";
import { ScheduleTitle } from "@/parts/heating/schedule-title";
import { messages as control } from "@/parts/product-control/messages";
import type { RefreshLocks } from "@/parts/product-control/pull-to-refresh";
import { ScheduleTab } from "@/parts/schedule/schedule-tab";
import { ProductOffline } from "@/parts/support/device-offline";
import { getIsProductOnline, getNameForProduct } from "@/state/products/selectors";
import { useStored } from "@/state/use-stored";
import { PlugControlTab } from "./plug-control-tab";

const CONTROL = "plug.control";
const SCHEDULE = "plug.schedule";

interface PlugProps {
  id: string;
}

export const PlugScheduleTab = ({ id, ...locks }: PlugProps & RefreshLocks) => (
  <ScheduleTab
    {...locks}
    productId={id}
    trackingScreenId={SCHEDULE}
    title={<ScheduleTitle productId={id} inUse={control.scheduleInUse} />}
  />
);

export const PlugActionsTab = ({ id, ...locks }: PlugProps & RefreshLocks) => (
  <ActionsTab {...locks} productId={id} kind="plug" />
);

/** The page of a plug. */
export function ActivePlug({ id }: PlugProps) {
  const name = useStored(getNameForProduct, { id }) ?? "";
  if (!useStored(getIsProductOnline, { id })) return <ProductOffline id={id} />;
  return (
    <ViewTracker name={CONTROL}>
      <RatingPrompt analyticsMessage={`${CONTROL}.appRatingPrompt`} />
      <ControlPage
        id={id}
        title={name}
        onOpenSettingsOverride={() =>
          void corvelNavigate.push(screenIds.activePlugSettings, { deviceId: id })
        }
        tabs={[
          {
            title: control.tabControl,
            trackingName: CONTROL,
            render: () => <PlugControlTab id={id} />,
          },
          {
            title: control.tabSchedule,
            trackingName: SCHEDULE,
            render: (locks) => <PlugScheduleTab id={id} {...locks} />,
          },
          {
            title: control.tabActions,
            trackingName: "plug.myActions",
            render: (locks) => <PlugActionsTab id={id} {...locks} />,
          },
        ]}
      />
    </ViewTracker>
  );
}
