import { useDispatch } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import type { StepButton } from "@/parts/install/step-buttons";
import { StepPage } from "@/parts/install/step-page";
import { callPhone } from "@/state/application/actions";
import { getConfigText } from "@/state/config/selectors";
import { zones } from "@/state/install-zones/journey";
import { useSend } from "@/state/journeys/use-journey";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { contactMessages as messages } from "./messages";

interface Support {
  phoneNumber: string;
  supportHours: string;
}

interface InstallContactProps extends Support {
  title: MessageDescriptor;
  description: MessageDescriptor;
  disclaimer: MessageDescriptor;
}

/** For what only the support can solve. */
export function InstallContact(props: InstallContactProps) {
  const { phoneNumber, supportHours, title, description, disclaimer } = props;
  const send = useSend(zones);
  const dispatch = useDispatch();
  const call: StepButton = {
    text: messages.callNow,
    hint: a11yMessages.a11yCallButton,
    onPress: () => dispatch(callPhone(phoneNumber)),
  };
  return (
    <StepPage
      title={title}
      body={[description, { ...disclaimer, values: { supportHours } }]}
      buttons={phoneNumber === "" ? [] : [call]}
      backAction={() => send("BACK")}
      qaName="screen.install-zone.contact"
    />
  );
}

const getSupport = (state: RootState): Support => ({
  phoneNumber: getConfigText(state, "help:supportTelephoneNumber"),
  supportHours: getConfigText(state, "help:officeHours:message"),
});

export const InstallZoneWrongProduct = () => (
  <InstallContact
    {...useStored(getSupport)}
    title={messages.wrongProductTitle}
    description={messages.wrongProductNotSupported}
    disclaimer={messages.openingHours}
  />
);

export const InstallZoneFirmwareUpdate = () => (
  <InstallContact
    {...useStored(getSupport)}
    title={messages.firmwareUpdateTitle}
    description={messages.firmwareUpdateNotSupported}
    disclaimer={messages.openingHours}
  />
);
