import type { ReactNode } from "react";
import { OwnScroll } from "@/parts/product-control/own-scroll";
import type { RefreshLocks } from "@/parts/product-control/pull-to-refresh";
import { DisplaySchedule } from "./display-schedule";
import { ScheduleConnect } from "./schedule-connect";

interface ScheduleTabProps extends RefreshLocks {
  productId: string;
  /** The name under which analytics know the page. */
  trackingScreenId?: string;
  /** What stands above the week. */
  title?: ReactNode;
}

/** The week of a product as a tab of its page. */
export const ScheduleTab = ({ title, productId, trackingScreenId, ...locks }: ScheduleTabProps) => (
  <OwnScroll {...locks}>
    {title}
    <ScheduleConnect productId={productId} trackingScreenId={trackingScreenId} render={DisplaySchedule} />
  </OwnScroll>
);
