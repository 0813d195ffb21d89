import type { ReactNode } from "react";
import { useDispatch, useSelector } from "react-redux";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { RatingPrompt } from "@/components/rating/rating-prompt";
import { WidthContainer } from "@/components/screen/width-container";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import type { ScreenFor } from "@/navigation/screen-props";
import { ActionsTab } from "@/parts/automations/actions-tab";
import { SensorLog } from "@/parts/event-log/sensor-log";
import { ControlPage } from "@/parts/heating/control-page";
import { messages } from "@/parts/product-control/messages";
import type { EventLogActions } from "@/state/event-logs/actions";
import { getNameForProduct } from "@/state/products/selectors";
import { getIsUserInSecurityMode } from "@/state/security/selectors";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";

interface SensorPageProps {
  /** Of the sensor. */
  id: string;
  /** Heads the page of a sensor without a name. */
  title: MessageDescriptor;
  /** The kind of sensor as analytics know it. */
  trackedKind: "contactSensor" | "motionSensor";
  settings: ScreenFor<{ deviceId: string }>;
  log: EventLogActions;
  readEvents?: Parameters<typeof SensorLog>[0]["readEvents"];
  /** What it tells now. */
  children: ReactNode;
}

/** The page of a sensor: what it tells now, and what it has noticed. */
export function SensorPage(props: SensorPageProps) {
  const { id, title, trackedKind, settings, log, readEvents, children } = props;
  const dispatch = useDispatch();
  const name = useStored(getNameForProduct, { id }) || title;
  const isInSecurityMode = useSelector(getIsUserInSecurityMode);
  const trackingName = `${isInSecurityMode ? "security." : ""}${trackedKind}.control`;
  return (
    <ViewTracker name={trackingName}>
      <RatingPrompt analyticsMessage={`${trackedKind}.control.appRatingPrompt`} />
      <ControlPage
        id={id}
        title={name}
        onOpenSettingsOverride={() => void corvelNavigate.push(settings, { deviceId: id })}
        tabs={[
          {
            title: messages.tabControl,
            trackingName,
            // The events of today, however far back the user has gone.
            onRefresh: () => dispatch(log.changeSelectedDay({ id })),
            render: () => (
              <WidthContainer>
                {children}
                <SensorLog id={id} log={log} readEvents={readEvents} />
              </WidthContainer>
            ),
          },
          {
            title: messages.tabActions,
            trackingName: `${trackedKind}.myActions`,
            render: (locks) => (
              <ActionsTab
                {...locks}
                productId={id}
                kind={trackedKind === "contactSensor" ? "contact-sensor" : "motion-sensor"}
              />
            ),
          },
        ]}
      />
    </ViewTracker>
  );
}
