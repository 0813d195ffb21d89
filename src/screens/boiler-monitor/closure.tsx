/*
 * Draws the farewell page of a monitor whose service has ended. Its one action removes the device
 * from the home and leaves the page at once. The button sits inside a permission check, so what a
 * guest can do here depends on their rights to the device settings.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { HOME_DEVICE_SETTINGS } from "@/api/rights";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Button } from "@/components/button/button";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { WarningBox } from "@/components/warning-box/warning-box";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { deviceFeedbackMessages } from "@/state/devices/feedback-messages";
import { useDeleteNodes } from "@/state/nodes/use-commit-updates";
import { getGuestPermissionKey } from "@/state/permissions/selectors";
import { useStored } from "@/state/use-stored";
import { TextMedium5, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { closureMessages as messages } from "./messages";

/** Says that the service of this monitor has ended, and takes the device out of the home. */
export function HeatSageClosure({ id }: { id: string }) {
  // The hook takes a list of nodes, hence the array around the single id. It also gets the message
  // about a failed removal, since this page may be gone by the time the removal fails.
  const { deleteNodes, isLoading } = useDeleteNodes([id], deviceFeedbackMessages.deviceRemoveError);
  const remove = () => {
    // Neither promise is awaited: the page is popped while the removal is still under way.
    // Awaiting the removal first would keep the user here until it has finished.
    void deleteNodes();
    void corvelNavigate.pop();
  };
  return (
    <Container {...getA11yQAProps("heat-sage-closure")}>
      <Header hideSettings />
      <ScrollView contentContainerStyle={styles.page}>
        <WidthContainer style={styles.content}>
          <TextMedium5 role="heading">{messages.title}</TextMedium5>
          <WarningBox text={messages.note} icon="UNAVAILABLE" showIcon noTitle />
          <TextRegular3>{messages.description1}</TextRegular3>
          <TextRegular3>{messages.description2}</TextRegular3>
          <View style={styles.end}>
            <TextRegular3>{messages.description3}</TextRegular3>
            <View>
              <PermissionsAwareFeature permission={useStored(getGuestPermissionKey, HOME_DEVICE_SETTINGS)}>
                <Button message={messages.button} isLoading={isLoading} onPress={remove} hasNoMargin />
              </PermissionsAwareFeature>
            </View>
          </View>
        </WidthContainer>
      </ScrollView>
    </Container>
  );
}

/**
 * The growing containers fill a tall screen and push the last paragraph and the button to its
 * bottom. On a small screen the same content simply scrolls.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  content: { flexGrow: 1, gap: size.ss7, padding: size.ss8 },
  end: { flexGrow: 1, justifyContent: "flex-end", gap: size.ss7 },
});
