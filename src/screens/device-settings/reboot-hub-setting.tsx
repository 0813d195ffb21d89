/*
 * Asks for a restart of one hub and shows how that stands. The given id is first turned into the
 * id of its linked device, and both the restarting status and the dispatched action use that
 * second id. The button therefore shows progress for the same device that a press restarts. The
 * component holds no state of its own: a press only dispatches, and the loading look comes and
 * goes with the store.
 */
import { useDispatch } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { VerticalScreen } from "@/components/pages/vertical-screen";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { restartHub } from "@/state/devices/actions";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { getDeviceRestartingStatus } from "@/state/devices/selectors";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";
import { TextRegular3 } from "@/theme/text";

/**
 * The description has two {break} placeholders, so whoever shows it must supply a value for them;
 * the body is plain text and needs none.
 */
export const rebootHubMessages = defineMessages({
  cancel: { id: "reboot-hub-setting.cancel", defaultMessage: "Cancel" },
  rebootHub: { id: "reboot-hub-setting.reboot-hub", defaultMessage: "Reboot Hub" },
  description: {
    id: "reboot-hub-setting.description",
    defaultMessage:
      "Rebooting your hub will temporarily disconnect your devices.{break}{break}Once the hub is back online, you should see a flashing white light.",
  },
  body: {
    id: "reboot-hub-setting.body",
    defaultMessage:
      "Rebooting your hub will take a few minutes. During this time you will not be able to control any of your devices.",
  },
  a11yRebootHub: {
    id: "reboot-hub-setting.a11y-reboot-hub",
    defaultMessage: "Double tap to reboot your hub",
  },
});
const messages = rebootHubMessages;

/** Restarts a hub; an audio hub's listening part stands for the hub that it is part of. */
export function RebootHubSetting({ id }: { id: string }) {
  const dispatch = useDispatch();
  // Must come before the status is read, because the status is looked up by this id. With the
  // given id in its place, an audio hub's listening part would be asked about itself.
  const hubId = useStored(getLinkedDeviceId, { id });
  const isRestarting = useStored(getDeviceRestartingStatus, { id: hubId });
  return (
    <ResponsiveContainer before={<Alert />}>
      <VerticalScreen
        top={<TextRegular3>{messages.body}</TextRegular3>}
        bottom={
          <Button
            message={messages.rebootHub}
            a11yMessage={messages.rebootHub}
            a11yHint={messages.a11yRebootHub}
            isLoading={isRestarting}
            onPress={() => dispatch(restartHub({ id: hubId }))}
          />
        }
      />
    </ResponsiveContainer>
  );
}
