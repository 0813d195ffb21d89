import { useDispatch } from "react-redux";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { Button } from "@/components/button/button";
import { DualLine } from "@/components/cell/line-rows";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { typeNames } from "@/nodes/profile";
import { HeatPumpMakerLogo } from "@/parts/account-links/maker-logos";
import { MakerOverview } from "@/parts/account-links/maker-overview";
import { SettingRow } from "@/parts/device-settings/setting-row";
import { settingTypes } from "@/parts/device-settings/setting-types";
import { SettingsListPage } from "@/parts/device-settings/settings-list-page";
import { StillHome } from "@/parts/device-settings/still-home";
import { useRemoval } from "@/parts/device-settings/use-removal";
import { trackAction } from "@/state/analytics/actions";
import { deviceFeedbackMessages } from "@/state/devices/feedback-messages";
import { getDayMeasurements } from "@/state/heat-pump/actions";
import { COMPLETENESS_DAYS, getDataCompleteness } from "@/state/heat-pump/selectors";
import { useDeleteNodes } from "@/state/nodes/use-commit-updates";
import { getProductsByTypeList } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { messages as general } from "@/texts/general";
import { useMeasurements } from "./history-frame";
import { settingsMessages as messages } from "./messages";
import { eventActions, eventScreens } from "./vocabulary";

interface ById {
  /** Of the heat pump. */
  id: string;
}

/** How much of what the heat pump has done lately is known. */
function Completeness({ id }: ById) {
  const share = useStored(getDataCompleteness, { id });
  const { hasFailed, read } = useMeasurements(getDayMeasurements({ id, days: COMPLETENESS_DAYS }));
  if (hasFailed) {
    return <DualLine text={messages.dataCompleteness} subtext={messages.notRead} onPress={read} hasKeyline />;
  }
  const value = hasFailed === undefined ? general.updating : `${share}%`;
  return <DualLine text={messages.dataCompleteness} subtext={value} hasKeyline />;
}

/** Removes the heat pump once the user has confirmed it. */
function Removal({ id }: ById) {
  const dispatch = useDispatch();
  const sheet = useModalVisible(false);
  const { deleteNodes, isLoading } = useDeleteNodes([id], deviceFeedbackMessages.deviceRemoveError);
  const track = (event: string) => dispatch(trackAction(eventScreens.SETTINGS_SCREEN, event));
  const remove = useRemoval({
    id,
    onDelete: deleteNodes,
    onGone: () => track(eventActions.DEVICE_REMOVED),
    postDeleteAction: () => void corvelNavigate.popToRoot(),
  });
  const ask = () => {
    track(eventActions.REMOVE_DEVICE);
    sheet.open();
  };
  const confirm = () => {
    sheet.close();
    void remove();
  };
  return (
    <>
      <SettingRow
        item={settingTypes.DELETE}
        title={messages.removeDevice}
        isDisabled={isLoading}
        isDestructive
        onPress={ask}
      />
      <ActionSheet
        isModalVisible={sheet.isVisible}
        onClose={sheet.close}
        title={messages.removeDevice}
        content={[messages.removeDeviceBody]}
        buttons={[{ title: messages.remove, action: confirm, Component: Button.Destructive }]}
        cancelButtonText={messages.cancel}
      />
    </>
  );
}

const countHeatPumps = (state: RootState) => getProductsByTypeList(state, { types: HEAT_PUMPS }).length;
const HEAT_PUMPS = [typeNames.HEAT_PUMP];

function Settings({ id }: ById) {
  return (
    <SettingsListPage
      id={id}
      trackedName={eventScreens.SETTINGS_SCREEN}
      overview={
        <MakerOverview
          logo={<HeatPumpMakerLogo />}
          title={messages.daikinAccount}
          note={messages.linkedAccount}
        />
      }
    >
      <DualLine text={messages.connectedUnits} subtext={String(useStored(countHeatPumps))} hasKeyline />
      <Completeness id={id} />
      <Removal id={id} />
    </SettingsListPage>
  );
}

/** What there is to know of a heat pump that has come with its maker's account. */
export const HeatPumpSettings = ({ deviceId }: { deviceId: string }) => (
  <StillHome>
    <Settings id={deviceId} />
  </StillHome>
);
