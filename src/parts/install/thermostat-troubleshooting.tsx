import { StyleSheet } from "react-native";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { ButtonGradientOverlay } from "@/components/controls/button-gradient-overlay";
import { TextContent } from "@/components/hero/text-content";
import { OrderedList, type Step } from "@/components/list/ordered-list";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { useBackControl } from "@/components/screen/back-handler";
import { Screen } from "@/components/screen/screen";
import { Spacer } from "@/components/screen/spacer";
import { WidthContainer } from "@/components/screen/width-container";
import { ContentScrollView } from "@/components/text/content-styles";
import type { IconType } from "@/icons/glyphs";
import { typeNames } from "@/nodes/profile";
import { contactOptions } from "@/parts/support/contact";
import { ContactActionSheet } from "@/parts/support/contact-action-sheet";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { thermostatMessages as messages } from "./thermostat-messages";

const defaultSteps: readonly Step[] = [
  { title: messages.noThermostatLabel1, subtitle: messages.noThermostatText1 },
  { title: messages.noThermostatLabel2, subtitle: messages.noThermostatText2 },
  { title: messages.noThermostatLabel3, subtitle: messages.noThermostatText3 },
];

interface ThermostatTroubleshootingProps {
  backAction: () => void;
  retryAction: () => void;
  title: MessageDescriptor;
  backIcon?: IconType;
  /** What the user can try, in place of the usual steps. */
  textListItems?: readonly Step[];
}

/** Tells that the set-up of a thermostat can't go on, and what may help. */
export function ThermostatTroubleshooting(props: ThermostatTroubleshootingProps) {
  const { backAction, retryAction, title, backIcon, textListItems = defaultSteps } = props;
  const { isVisible, toggle } = useModalVisible(false);
  useBackControl(backAction);
  return (
    <Screen
      backAction={backAction}
      backIcon={backIcon}
      hideSettings
      contentAlignment="stretch"
      qaName="screen.install-thermostat.troubleshooting"
    >
      <Alert />
      <ContentScrollView contentContainerStyle={styles.page}>
        <WidthContainer style={styles.text}>
          <TextContent title={title} a11yFocusOnTitle />
          <Spacer size={5} />
          <OrderedList items={textListItems} isLight />
        </WidthContainer>
      </ContentScrollView>
      <ButtonGradientOverlay>
        <WidthContainer style={styles.buttons}>
          <Button message={messages.tryAgainButton} onPress={retryAction} hasNoMargin />
          <Button.Secondary message={messages.contactButton} onPress={toggle} hasNoMargin />
        </WidthContainer>
      </ButtonGradientOverlay>
      <ContactActionSheet
        isOpen={isVisible}
        type={typeNames.THERMOSTAT_UI}
        contactOptions={[contactOptions.EMAIL, contactOptions.PHONE, contactOptions.LIVE_CHAT]}
        onCancel={toggle}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  // What lies behind the buttons can be scrolled out.
  page: { paddingBottom: 200 },
  text: { paddingTop: size.ss5, paddingHorizontal: size.ss8 },
  buttons: { gap: size.ss5, padding: size.ss8, paddingTop: size.ss0 },
});
