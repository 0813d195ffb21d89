import { useDispatch, useSelector } from "react-redux";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { RatingPrompt } from "@/components/rating/rating-prompt";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { ActionsTab } from "@/parts/automations/actions-tab";
import { ControlPage, type ControlTab } from "@/parts/heating/control-page";
import { HeatingAlertMultizone } from "@/parts/heating/heating-alert-banner";
import { HeatingOffline } from "@/parts/heating/heating-offline";
import { ScheduleTitle } from "@/parts/heating/schedule-title";
import { HolidayMode } from "@/parts/holiday-mode/holiday-mode";
import { messages } from "@/parts/product-control/messages";
import { ScheduleTab } from "@/parts/schedule/schedule-tab";
import { HEATING_ADVANCE_SUCCESS_ALERT_ID, HEATING_FAILURE_ALERT_ID } from "@/state/alerts/ids";
import { useAppSettings } from "@/state/app-settings/use-app-settings";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { getIsHeatingCostCalculatorOn } from "@/state/feature-flags/selectors";
import { trackingScreenNames } from "@/state/heating-control/constants";
import { messages as heatingMessages } from "@/state/heating-control/messages";
import { getName, getOnline, getOptimumStart } from "@/state/heating-control/readers";
import { getPtrHeatingCookieKey } from "@/state/heating-control/zone-readers";
import { requestAllHeatingCosts } from "@/state/heating-costs/request-all";
import { getHomeZone } from "@/state/hub/selectors";
import { useStored } from "@/state/use-stored";
import { BackplateRemovedTroubleshooting } from "./backplate-removed";
import { HistoryEntry } from "./history-entry";
import { HubUpgradeEntry } from "./hub-upgrade-entry";
import { PTRTooltip } from "./ptr-tooltip";
import { ZoneTab } from "./zone-tab";

interface HeatingControlProps {
  /** Of the heating product. */
  id: string;
  currentTab?: number | null;
  openedFromPushNotification?: boolean;
  /** The kind of that notification. */
  troubleshootingType?: string;
}

function Controls(props: HeatingControlProps) {
  const { id, currentTab, openedFromPushNotification, troubleshootingType } = props;
  const isAboutFailure = openedFromPushNotification && troubleshootingType === HEATING_FAILURE_ALERT_ID;
  const name = useStored(getName, id);
  const isReadyBy = useStored(getOptimumStart, id);
  const deviceId = useStored(getLinkedDeviceId, { id });
  const hintKey = getPtrHeatingCookieKey();
  const { getKey, setKey } = useAppSettings(hintKey);
  const dispatch = useDispatch();
  const timezone = useSelector(getHomeZone);
  const hasCosts = useSelector(getIsHeatingCostCalculatorOn);
  const openSettings = () => void corvelNavigate.push(screenIds.heatingSettings, { deviceId });

  const inUse = isReadyBy ? heatingMessages.readyByActive : heatingMessages.heatingScheduleActive;
  const tabs: ControlTab[] = [
    {
      title: messages.tabControl,
      trackingName: trackingScreenNames.HEATING_CONTROL,
      includedAlerts: [HEATING_ADVANCE_SUCCESS_ALERT_ID],
      onRefresh: () => {
        if (hasCosts) dispatch(requestAllHeatingCosts(timezone));
        if (!getKey()) setKey(true);
      },
      render: (locks) => (
        <>
          <PTRTooltip cookieKey={hintKey} />
          <HeatingAlertMultizone id={id} shouldOpenHFASheet={isAboutFailure} />
          <ZoneTab productId={id} {...locks} />
        </>
      ),
    },
    {
      title: messages.tabSchedule,
      trackingName: trackingScreenNames.HEATING_SCHEDULE,
      render: (locks) => (
        <ScheduleTab
          {...locks}
          productId={id}
          trackingScreenId={trackingScreenNames.HEATING_CONTROL}
          title={<ScheduleTitle productId={id} inUse={inUse} />}
        />
      ),
    },
    {
      title: messages.tabActions,
      trackingName: trackingScreenNames.HEATING_MY_ACTIONS,
      render: (locks) => <ActionsTab {...locks} productId={id} kind="heating" />,
    },
  ];
  return (
    <ViewTracker name={trackingScreenNames.HEATING_CONTROL}>
      <RatingPrompt analyticsMessage="heating.control.appRatingPrompt" />
      <ControlPage
        title={name}
        tabs={tabs}
        currentTab={currentTab}
        onOpenSettingsOverride={openSettings}
        renderRightAlignedIcon={() => (
          <>
            <HistoryEntry productId={id} />
            <HubUpgradeEntry />
          </>
        )}
      />
    </ViewTracker>
  );
}

/** The page of one heating zone. One that can't be reached needs help first, also during a holiday. */
export function HeatingControl(props: HeatingControlProps) {
  const name = useStored(getName, props.id);
  const isOnline = useStored(getOnline, props.id);
  if (!isOnline) return <HeatingOffline title={name} />;
  return (
    <BackplateRemovedTroubleshooting id={props.id} name={name}>
      <HolidayMode id={props.id}>
        <Controls {...props} />
      </HolidayMode>
    </BackplateRemovedTroubleshooting>
  );
}
