/*
 * Lists error and help stages of the camera set-up, one row for each, named by nameStage. A tap
 * hands the stage straight to updateStage instead of sending an event, so the steps that normally
 * lead to it are not gone through. Only the way back uses send.
 */
import { TextRow } from "@/components/cell/text-rows";
import { Screen } from "@/components/screen/screen";
import { ContentScrollView } from "@/components/text/content-styles";
import { cameraInstallStages as stages } from "@/state/install-camera/stages";
import { nameStage } from "./stage-name";
import type { StageProps } from "./stage-props";
import { TouchableCellWrapper } from "./touchable-cell-wrapper";

/**
 * The rows appear in this order. A stage also serves as the React key of its row, so it may stand
 * here only once. A stage that is not listed can't be opened from this page.
 */
const errors = [
  stages.RESTART_PAIRING_MODE_HELP,
  stages.RESET_CORVEL_VISTEL_HELP,
  stages.BLUETOOTH_CANT_FIND_CORVEL_VISTEL,
  stages.LOCATION_SERVICE_DISABLED,
  stages.TURN_BLUETOOTH_ON,
  stages.BLUETOOTH_PAIRING_FAILED,
  stages.BLUETOOTH_DISCONNECTED,
  stages.BLUETOOTH_CONNECTION_LOST,
  stages.CORVEL_VISTEL_ALREADY_REGISTERED,
  stages.PLATFORM_ERROR,
  stages.INVALID_PASSWORD,
  stages.CANT_CONNECT_CORVEL,
  stages.CAMERA_NOT_RESPONDING,
  stages.CORVEL_VISTEL_NOT_RESERVED,
  stages.CORVEL_VISTEL_NOT_REGISTERED,
  stages.CONNECTING_ERROR_WIFI,
];

/** Leads developers to the pages that are hard to come by. */
export const DebugOnboardingErrors = ({ send, updateStage }: StageProps) => (
  <Screen backAction={() => send("BACK")} hideSettings contentAlignment="stretch">
    <ContentScrollView>
      {errors.map((stage, place) => (
        <TouchableCellWrapper
          key={stage}
          listIndex={place}
          a11yProps={{ label: nameStage(stage), role: "button" }}
          onPress={() => updateStage(stage)}
        >
          <TextRow text={nameStage(stage)} hasSpacing hasKeyline />
        </TouchableCellWrapper>
      ))}
    </ContentScrollView>
  </Screen>
);
