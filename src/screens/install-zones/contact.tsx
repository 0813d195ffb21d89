import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { TextContent } from "@/components/hero/text-content";
import { useBackControl } from "@/components/screen/back-handler";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { ContentScrollView, CtaBox } from "@/components/text/content-styles";
import { callPhone } from "@/state/application/actions";
import { getConfigText } from "@/state/config/selectors";
import { zones } from "@/state/install-zones/journey";
import { useSend } from "@/state/journeys/use-journey";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { contactMessages as messages } from "./messages";

export function PhoneButton({ phoneNumber }: { phoneNumber: string }) {
  const dispatch = useDispatch();
  return (
    <Button
      message={messages.callNow}
      a11yHint={a11yMessages.a11yCallButton}
      onPress={() => dispatch(callPhone(phoneNumber))}
      hasNoMargin
    />
  );
}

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
  const goBack = () => send("BACK");
  useBackControl(goBack);
  return (
    <Screen backAction={goBack} hideSettings contentAlignment="stretch" qaName="screen.install-zone.contact">
      <Alert />
      <ContentScrollView>
        <WidthContainer style={styles.page}>
          <TextContent title={title} body={[description]} a11yFocusOnTitle />
          <TextRegular3>{{ ...disclaimer, values: { supportHours } }}</TextRegular3>
        </WidthContainer>
      </ContentScrollView>
      <WidthContainer>
        <CtaBox>{phoneNumber !== "" && <PhoneButton phoneNumber={phoneNumber} />}</CtaBox>
      </WidthContainer>
    </Screen>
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

const styles = StyleSheet.create({ page: { paddingTop: size.ss5, paddingHorizontal: size.ss8 } });
