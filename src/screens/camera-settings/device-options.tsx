import { DateTime } from "luxon";
import { useDispatch } from "react-redux";
import { Closable } from "@/components/permissions/closable";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { SettingToggle } from "@/parts/cameras/setting-controls";
import { CameraSettingsPage } from "@/parts/cameras/settings-page";
import { SingleLineHint } from "@/parts/device-settings/single-line-hint";
import { now } from "@/phone/clock";
import { showDialog } from "@/phone/dialogs";
import { changeEventsSelectedDay } from "@/state/camera-events/actions";
import { eventLogSelectors } from "@/state/camera-events/selectors";
import { loadEventsCount } from "@/state/cameras/actions";
import { getCameraTimezone, getCameraTimezoneAbbreviation } from "@/state/cameras/selectors";
import { useUpdateCamera } from "@/state/cameras/use-update-camera";
import { dayKeyOf } from "@/state/event-logs/days";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { messages as general } from "@/texts/general";
import { messages } from "./device-option-messages";

/** The time by which a camera counts its days. */
export function CameraTimezoneSetting({ id }: { id: string }) {
  const dispatch = useDispatch();
  const initialTimezone = useStored(getCameraTimezone, id);
  const abbreviation = useStored(getCameraTimezoneAbbreviation, id);
  const { updateCamera } = useUpdateCamera(id);
  const change = async (timeZone: string) => {
    if (!(await updateCamera({ timeZone }))) return;
    // The log goes on with the day that it is there.
    const day = dayKeyOf(DateTime.fromMillis(now(), { zone: timeZone }));
    dispatch(changeEventsSelectedDay({ id, day, selectors: eventLogSelectors, eventLogClass: "CAMERA" }));
    dispatch(loadEventsCount({ id }));
  };
  const choose = () =>
    void corvelNavigate.push(screenIds.timezonePicker, {
      initialTimezone,
      onTimezoneChange: (timeZone: string) => void change(timeZone),
    });
  return (
    <Closable reason={useStored(getMissingRight)} name={messages.cameraTimezoneTitle}>
      <SingleLineHint
        text={messages.cameraTimezoneTitle}
        hint={abbreviation ?? ""}
        icon="ARROW_RIGHT"
        hasKeyline={false}
        onPress={choose}
      />
    </Closable>
  );
}

const DISABLE = 1;

const confirmSilence = async () => {
  const answer = await showDialog({
    title: formatMessage(messages.disableAllSoundsTitle),
    message: formatMessage(messages.disableAllSoundsDescription),
    buttons: [formatMessage(general.cancel), formatMessage(messages.disableAllSoundsButton)],
  });
  return answer === DISABLE;
};

/** The lights and sounds with which a camera tells how it is, and its time. */
export const CameraDeviceSetting = ({ id }: { id: string }) => (
  <CameraSettingsPage id={id}>
    <SettingToggle
      id={id}
      setting="ledRing"
      text={messages.cameraRingLightTitle}
      supportText={messages.cameraRingLightDescription}
    />
    <SettingToggle
      id={id}
      setting="ledDot"
      text={messages.cameraDotLightTitle}
      supportText={messages.cameraDotLightDescription}
    />
    <SettingToggle
      id={id}
      setting="soundAlert"
      text={messages.cameraStatusChimesTitle}
      supportText={messages.cameraStatusChimesDescription}
      confirmOff={confirmSilence}
    />
    <CameraTimezoneSetting id={id} />
  </CameraSettingsPage>
);
