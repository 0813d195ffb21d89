import { useDispatch } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { VerticalScreen } from "@/components/pages/vertical-screen";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { BodyText } from "@/components/text/content-styles";
import { showDialog } from "@/phone/dialogs";
import { rebootCamera, resetCamera } from "@/state/cameras/actions";
import { getDeviceSerialNumber } from "@/state/devices/field-selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { rebootMessages, resetMessages } from "./messages";

interface CommandPage {
  command: typeof rebootCamera;
  paragraphs: readonly MessageDescriptor[];
  title: MessageDescriptor;
  question: MessageDescriptor;
  cancel: MessageDescriptor;
  confirm: MessageDescriptor;
  hint: MessageDescriptor;
}

const CONFIRM = 1;

/** A page with one button, which has the camera do something once the user has confirmed it. */
const commandPage =
  ({ command, paragraphs, title, question, cancel, confirm, hint }: CommandPage) =>
  ({ id }: { id: string }) => {
    const dispatch = useDispatch();
    const cameraId = useStored(getDeviceSerialNumber, { id });
    const ask = async () => {
      const answer = await showDialog({
        title: formatMessage(title),
        message: formatMessage(question),
        buttons: [formatMessage(cancel), formatMessage(confirm)],
      });
      if (answer === CONFIRM) dispatch(command({ cameraId }));
    };
    return (
      <ResponsiveContainer before={<Alert />}>
        <VerticalScreen
          top={paragraphs.map((paragraph) => <BodyText key={paragraph.id}>{paragraph}</BodyText>)}
          bottom={<Button.Secondary message={confirm} a11yHint={hint} onPress={() => void ask()} />}
        />
      </ResponsiveContainer>
    );
  };

export const CameraRebootSetting = commandPage({
  command: rebootCamera,
  paragraphs: [rebootMessages.content1],
  title: rebootMessages.title,
  question: rebootMessages.alertDescription,
  cancel: rebootMessages.cancelButton,
  confirm: rebootMessages.rebootButton,
  hint: rebootMessages.a11yRebootButton,
});

export const CameraResetSetting = commandPage({
  command: resetCamera,
  paragraphs: [resetMessages.content1, resetMessages.content2, resetMessages.content3],
  title: resetMessages.resetTitle,
  question: resetMessages.resetAlertDescription,
  cancel: resetMessages.cancelButton,
  confirm: resetMessages.resetButton,
  hint: resetMessages.a11yResetButton,
});
