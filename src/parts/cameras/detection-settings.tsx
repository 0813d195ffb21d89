/*
 * Lets the user set what a camera detects: motion, sound and activity zones, each in its own
 * section. The sections get just the camera's id and read their settings from the store; a change
 * is written back for that camera, and the rows follow the store. The zones wait inside OnceKnown
 * until their setting is known. The modal wraps the same page and adds a header and a button to go
 * on, so a change to a section shows in both places.
 */
import { Button } from "@/components/button/button";
import { Selection } from "@/components/cell/selection-rows";
import { GuideElement } from "@/components/guide/guide-element";
import { Closable } from "@/components/permissions/closable";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { CtaBox } from "@/components/text/content-styles";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { showDialog } from "@/phone/dialogs";
import { getCameraSetting, getIsCameraArmed } from "@/state/cameras/selectors";
import { useUpdateCamera } from "@/state/cameras/use-update-camera";
import { sensitivityOptions, settingOptions } from "@/state/cameras/vocabulary";
import { getActivityZones, MAXIMUM_ZONES } from "@/state/cameras/zones";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { messages as general } from "@/texts/general";
import { CellToggle } from "./cell-toggle";
import { detectionMessages as messages } from "./detection-messages";
import { SettingPicker, SettingToggle } from "./setting-controls";
import { CameraSettingsPage, OnceKnown, RowExplanation, SectionIntro, Spacer } from "./settings-page";

interface DetectionProps {
  /** Of the camera. */
  id: string;
}

/**
 * The keys are the values that are stored for the camera, the entries the texts shown for them. A
 * new kind of motion needs an entry here to be offered.
 */
const motionTypes = {
  [settingOptions.SMART]: messages.motionPeople,
  [settingOptions.ALL]: messages.motionAll,
};
const motionSensitivities = {
  [sensitivityOptions.LOW]: messages.motionSensitivityLow,
  [sensitivityOptions.MEDIUM]: messages.motionSensitivityMedium,
  [sensitivityOptions.HIGH]: messages.motionSensitivityHigh,
};
/**
 * The same three levels as for motion, but with texts of their own, so the two can be worded
 * apart.
 */
const soundSensitivities = {
  [sensitivityOptions.LOW]: messages.audioSensitivityLow,
  [sensitivityOptions.MEDIUM]: messages.audioSensitivityMedium,
  [sensitivityOptions.HIGH]: messages.audioSensitivityHigh,
};

/**
 * Runs after a type has been chosen. Detecting people reaches less far than the user may expect,
 * so that choice is followed by a note; the other types return at once. The note doesn't ask
 * anything, and the choice stands whatever is done with it.
 */
function tellRange(motionType: string): void {
  if (motionType !== settingOptions.SMART) return;
  void showDialog({
    title: formatMessage(messages.motionAlertTitle),
    message: formatMessage(messages.motionAlertMessage),
  });
}

const MotionSection = ({ id }: DetectionProps) => (
  <>
    <SectionIntro title={messages.motionTitle} text={messages.motionDescription} />
    <SettingPicker
      id={id}
      setting="motionDetection"
      text={messages.motionTypeTitle}
      options={motionTypes}
      onChosen={tellRange}
    />
    <SettingPicker
      id={id}
      setting="motionSensitivity"
      text={messages.motionSensitivityTitle}
      hasKeyline={false}
      options={motionSensitivities}
    />
  </>
);

function SoundSection({ id }: DetectionProps) {
  // A setting that isn't known yet counts as off, so the sensitivity row doesn't flash up before
  // there is an answer.
  const detection = useStored(getCameraSetting, id, "audioDetection") ?? settingOptions.OFF;
  // Anything but OFF is on. This decides both whether the sensitivity row follows and whether a
  // line is drawn to part the two.
  const isOn = detection !== settingOptions.OFF;
  return (
    <>
      <SettingToggle
        id={id}
        setting="audioDetection"
        text={messages.audioTitle}
        supportText={messages.audioDescription}
        hasKeyline={isOn}
        values={[settingOptions.ALL, settingOptions.OFF]}
      />
      {isOn && (
        <SettingPicker
          id={id}
          setting="audioSensitivity"
          text={messages.audioSensitivityTitle}
          hasKeyline={false}
          options={soundSensitivities}
        />
      )}
    </>
  );
}

/**
 * Closing the guide's hint needs no further step on this page.
 */
const stayHere = () => {};

function ZoneSection({ id }: DetectionProps) {
  // Compared with true, so a missing setting counts as off, and the first press then switches the
  // zones on.
  const areOn = useStored(getCameraSetting, id, "activityZonesEnabled") === true;
  const zoneCount = useStored(getActivityZones, id).length;
  // Zones have been drawn but don't count at present. With 2 zones and the switch off the
  // explanation appears below; with none there is nothing to explain. It also takes the line away
  // from the row above it.
  const areIdle = zoneCount > 0 && !areOn;
  const isArmed = useStored(getIsCameraArmed, id);
  const missingRight = useStored(getMissingRight);
  const { updateCamera } = useUpdateCamera(id);
  // The count picks the plural form: 0 gives "None", 1 gives "1 zone" and 3 gives "3 zones". The
  // same value is shown and read aloud.
  const value = { ...messages.activityZoneCreateZoneValue, values: { zoneCount } };
  // Drawing is possible only with the camera armed. Otherwise the user stays here and is told to
  // disable Privacy Mode first; nothing is switched for them.
  const draw = () => {
    if (isArmed) {
      void corvelNavigate.push(screenIds.cameraActivityZonePicker, { id });
      return;
    }
    void showDialog({
      title: formatMessage(messages.activityZoneCameraDisarmedAlertTitle),
      message: formatMessage(messages.activityZoneCameraDisarmedAlertContent),
    });
  };
  // Both rows get the same missing right, so they are closed or open together. The switch writes
  // the opposite of what is shown and doesn't touch the zones themselves, which is how they can be
  // idle.
  return (
    <>
      <Closable reason={missingRight} name={messages.activityZoneCellToggleTitle}>
        <CellToggle
          text={messages.activityZoneCellToggleTitle}
          supportText={{ ...messages.activityZoneCellToggleSubtitle, values: { maxZones: MAXIMUM_ZONES } }}
          qaName="activity-zones"
          hasKeyline
          on={areOn}
          toggle={() => void updateCamera({ activityZonesEnabled: !areOn })}
        />
      </Closable>
      <Closable reason={missingRight} name={messages.activityZoneCreateZoneTitle}>
        <GuideElement id="camera.detection.create-zones" placement="top" onClose={stayHere}>
          <Selection
            label={messages.activityZoneCreateZoneTitle}
            value={value}
            a11yMessage={[messages.activityZoneCreateZoneTitle, value]}
            qaName="create-zones"
            hasKeyline={!areIdle}
            onPress={draw}
          />
        </GuideElement>
      </Closable>
      {areIdle && <RowExplanation>{{ ...messages.activityZonesIdle, values: { zoneCount } }}</RowExplanation>}
    </>
  );
}

/** What a camera looks and listens for. */
export const CameraDetectionSetting = ({ id }: DetectionProps) => (
  <CameraSettingsPage id={id}>
    <MotionSection id={id} />
    <Spacer />
    <SoundSection id={id} />
    <Spacer />
    <OnceKnown id={id} setting="activityZones">
      <ZoneSection id={id} />
    </OnceKnown>
  </CameraSettingsPage>
);

/** The same as a step of something longer. */
export function CameraDetectionSettingsModal({ onNext, ...props }: DetectionProps & { onNext: () => void }) {
  // The next step begins once the modal has gone, so that whatever it opens doesn't meet a modal
  // still closing. If closing fails, onNext is not called.
  const goOn = async () => {
    await corvelNavigate.dismissModal();
    onNext();
  };
  // Going back closes the modal without calling onNext, so the longer course does not move on.
  // Settings changed until then stay, as there is no step here that saves or reverts them.
  return (
    <Container>
      <Header
        title={deviceSettingsMessages.CAMERA_DETECTION_TITLE}
        hideSettings
        a11yFocusOnTitle
        backAction={() => void corvelNavigate.dismissModal()}
      />
      <CameraDetectionSetting {...props} />
      <CtaBox>
        <Button message={general.next} onPress={() => void goOn()} hasNoMargin />
      </CtaBox>
    </Container>
  );
}
