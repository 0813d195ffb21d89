import { useDispatch, useSelector } from "react-redux";
import { CellToggle } from "@/parts/cameras/cell-toggle";
import { SettingPicker, SettingToggle } from "@/parts/cameras/setting-controls";
import { CameraSettingsPage, RowExplanation } from "@/parts/cameras/settings-page";
import { resolutionOptions } from "@/state/cameras/vocabulary";
import { toggleStats } from "@/state/webrtc-diagnostics/actions";
import { areStatsVisible, diagnosticsEnabled } from "@/state/webrtc-diagnostics/selectors";
import { videoMessages as messages } from "./messages";

const qualities = {
  [resolutionOptions["720P"]]: messages.quality720p,
  [resolutionOptions["1080P"]]: messages.quality1080p,
};

/** Lays what goes on between phone and camera over the live picture. */
function DiagnosticsToggle() {
  const dispatch = useDispatch();
  const isOn = useSelector(areStatsVisible);
  if (!useSelector(diagnosticsEnabled)) return null;
  return (
    <CellToggle
      text={messages.showDiagnosticsTitle}
      supportText={messages.showDiagnosticsDescription}
      qaName="diagnostics"
      on={isOn}
      toggle={() => dispatch(toggleStats())}
    />
  );
}

/** The picture that a camera takes, and whether it listens. */
export const CameraVideoSetting = ({ id }: { id: string }) => (
  <CameraSettingsPage id={id}>
    <SettingPicker
      id={id}
      setting="resolution"
      text={messages.qualityTitle}
      options={qualities}
      hasKeyline={false}
    />
    <RowExplanation>{messages.qualityDescription}</RowExplanation>
    <SettingToggle
      id={id}
      setting="invertImage"
      text={messages.invertImageTitle}
      supportText={messages.invertImageDescription}
    />
    <SettingToggle
      id={id}
      setting="nightVision"
      text={messages.nightVisionTitle}
      supportText={messages.nightVisionDescription}
    />
    <SettingToggle
      id={id}
      setting="cameraAudio"
      text={messages.includeAudioTitle}
      supportText={messages.includeAudioDescription}
    />
    <DiagnosticsToggle />
  </CameraSettingsPage>
);
