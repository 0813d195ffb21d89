import { ScrollView, StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { Spacer } from "@/components/screen/spacer";
import { WidthContainer } from "@/components/screen/width-container";
import { typeNames } from "@/nodes/profile";
import { contactOptions } from "@/parts/support/contact";
import { ContactActionSheet } from "@/parts/support/contact-action-sheet";
import { openWeb } from "@/state/application/actions";
import { getConfigText } from "@/state/config/selectors";
import { eventScreens } from "@/state/mixergy/constants";
import { useStored } from "@/state/use-stored";
import { TextMedium3, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { offlineMessages as messages } from "./messages";

const ways = [contactOptions.EMAIL, contactOptions.PHONE];

/** Helps with a tank that can't be reached. It goes on heating by itself. */
export function MixergyOffline({ id }: { id: string }) {
  const dispatch = useDispatch();
  const userGuide = useStored(getConfigText, "mixergy:userGuide");
  const sheet = useModalVisible(false);
  useTrackView(eventScreens.OFFLINE_SCREEN);
  return (
    <ViewTracker name="mixergy.offline">
      <Container>
        <Header title={messages.title} a11yFocusOnTitle hideSettings />
        <ScrollView>
          <WidthContainer style={styles.content}>
            <Spacer size={8} />
            <TextMedium3>{messages.highlight}</TextMedium3>
            <TextRegular3>{messages.body}</TextRegular3>
            {userGuide !== "" && (
              <Button message={messages.userGuide} onPress={() => dispatch(openWeb(userGuide))} hasNoMargin />
            )}
            <Button.Secondary message={messages.contactSupport} onPress={sheet.open} hasNoMargin />
            <Spacer size={8} />
          </WidthContainer>
        </ScrollView>
        <ContactActionSheet
          type={typeNames.MIXERGY}
          deviceId={id}
          isOpen={sheet.isVisible}
          onCancel={sheet.close}
          phoneNumber={useStored(getConfigText, "mixergy:contactPhone")}
          emailAddress={useStored(getConfigText, "mixergy:contactEmail")}
          contactOptions={ways}
          disableLiveChat
        />
      </Container>
    </ViewTracker>
  );
}

const styles = StyleSheet.create({ content: { gap: size.ss5, paddingHorizontal: size.ss8 } });
