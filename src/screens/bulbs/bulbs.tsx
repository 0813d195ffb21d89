import { ViewTracker } from "@/components/analytics/view-tracker";
import { ActionsTab } from "@/parts/automations/actions-tab";
import { ControlPage } from "@/parts/heating/control-page";
import { ScheduleTitle } from "@/parts/heating/schedule-title";
import { messages as control } from "@/parts/product-control/messages";
import { messages as schedule } from "@/parts/schedule/messages";
import { ScheduleTab } from "@/parts/schedule/schedule-tab";
import { ProductOffline } from "@/parts/support/device-offline";
import { getGroupOrProductIsOnline } from "@/state/groups/selectors";
import { getIsProductInMimicMode } from "@/state/mimic-mode/selectors";
import { getNameForProduct } from "@/state/products/selectors";
import { getIsSirenLight } from "@/state/security/place-selectors";
import { useStored } from "@/state/use-stored";
import { ControlScreen } from "./control-screen";
import { MimicMode } from "./mimic-mode";
import { BulbScheduleNotAvailable } from "./schedule-not-available";
import { getHasOwnSchedule } from "./selectors";

const CONTROL = "light.control";
const SCHEDULE = "light.schedule";

interface BulbsProps {
  /** Of the light or of a group. */
  id: string;
}

/** The page of a light or of a group of lights. */
export function Bulbs({ id }: BulbsProps) {
  const bulbName = useStored(getNameForProduct, { id }) || schedule.light;
  const isSiren = useStored(getIsSirenLight, { id });
  const hasOwnSchedule = useStored(getHasOwnSchedule, { id });
  const isMimicking = useStored(getIsProductInMimicMode, { id });
  if (!useStored(getGroupOrProductIsOnline, { id })) return <ProductOffline id={id} />;
  return (
    <ViewTracker name={CONTROL}>
      <ControlPage
        id={id}
        title={bulbName}
        tabs={[
          {
            title: control.tabControl,
            trackingName: CONTROL,
            render: (locks) => (
              <>
                <MimicMode id={id} />
                {!isMimicking && <ControlScreen id={id} isSiren={isSiren} {...locks} />}
              </>
            ),
          },
          {
            title: control.tabSchedule,
            trackingName: SCHEDULE,
            render: (locks) =>
              hasOwnSchedule ? (
                <ScheduleTab
                  {...locks}
                  productId={id}
                  trackingScreenId={SCHEDULE}
                  title={<ScheduleTitle productId={id} inUse={control.scheduleInUse} />}
                />
              ) : (
                <BulbScheduleNotAvailable id={id} />
              ),
          },
          {
            title: control.tabActions,
            trackingName: "light.myActions",
            render: (locks) => <ActionsTab {...locks} productId={id} kind="light" />,
          },
        ]}
      />
    </ViewTracker>
  );
}
