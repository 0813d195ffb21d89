import { useDispatch, useSelector } from "react-redux";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { Closable } from "@/components/permissions/closable";
import { WidthContainer } from "@/components/screen/width-container";
import { SensorStatusPulsing } from "@/components/status/sensor-status-pulsing";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { ControlPage } from "@/parts/heating/control-page";
import { messages as controlMessages } from "@/parts/product-control/messages";
import { ProductOffline } from "@/parts/support/device-offline";
import { getActiveSensor, getIsMonitoringAll, getQuentaIdByParentId } from "@/state/audio-hub/monitoring";
import { useMonitoring } from "@/state/audio-hub/use-monitoring";
import { getIsHubUpgrading } from "@/state/devices/selectors";
import { quentaLog } from "@/state/event-logs/actions";
import { getHideQuentaEventLog } from "@/state/feature-flags/selectors";
import { getClosedReason } from "@/state/permissions/closed-reason";
import { getIsProductOnline, getNameForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { theme } from "@/theme/theme";
import { LogWrapper } from "./log-wrapper";
import { messages } from "./messages";
import { Prompts } from "./prompts";
import { UpdatingQuentaModal } from "./updating-quenta-modal";

interface AudioHubProps {
  /** Of the audio hub. */
  id: string;
}

/** What the hub hears now. */
function getCurrentDeviceActivityMessage(state: RootState, id: string): MessageDescriptor {
  if (getHideQuentaEventLog(state)) return messages.noActivity;
  if (!getIsMonitoringAll(state, { id })) return messages.monitoringOff;
  const { sensor = "" } = getActiveSensor(state, { id }) ?? {};
  return (messages as Record<string, MessageDescriptor | undefined>)[sensor] ?? messages.noActivity;
}

function Status({ id }: AudioHubProps) {
  const activity = useStored(getCurrentDeviceActivityMessage, id);
  const isQuiet = activity === messages.noActivity || activity === messages.monitoringOff;
  return (
    <SensorStatusPulsing
      icon="QUENTA"
      color={isQuiet ? theme.colors.slate : theme.colors.sapphire}
      title={activity}
      hideStatusMessage
    />
  );
}

function MonitoringSwitch({ id }: AudioHubProps) {
  const { isMonitoring, toggle } = useMonitoring(id);
  const name = deviceSettingsMessages.quentaMonitoringAllToggleLabel;
  return (
    <Closable reason={useStored(getClosedReason, id)} name={name}>
      <SingleLineToggle text={name} isToggleActive={isMonitoring} onPress={toggle} hasKeyline />
    </Closable>
  );
}

function Page({ id }: AudioHubProps) {
  const dispatch = useDispatch();
  const isLogHidden = useSelector(getHideQuentaEventLog);
  const trackingName = "quenta.control";
  return (
    <ViewTracker name={trackingName}>
      <ControlPage
        id={id}
        title={useStored(getNameForProduct, { id }) || messages.title}
        tabs={[
          {
            title: controlMessages.tabControl,
            trackingName,
            onRefresh: () => dispatch(quentaLog.changeSelectedDay({ id })),
            render: () => (
              <WidthContainer>
                <Status id={id} />
                <MonitoringSwitch id={id} />
                <Prompts id={id} />
                {!isLogHidden && <LogWrapper id={id} />}
              </WidthContainer>
            ),
          },
        ]}
      />
    </ViewTracker>
  );
}

/** Whether the hub listens, and what it has heard. It can also be opened by the id of the whole hub. */
export function AudioHub(props: AudioHubProps) {
  const id = useStored(getQuentaIdByParentId, { parent: props.id }) ?? props.id;
  const isOnline = useStored(getIsProductOnline, { id });
  if (useSelector(getIsHubUpgrading))
    return <UpdatingQuentaModal backAction={() => void corvelNavigate.pop()} />;
  return isOnline ? <Page id={id} /> : <ProductOffline id={id} />;
}
