/*
 * Lists numbered advice after a search without result, with one button to search again and one to
 * leave the set-up. The exported screen reads the support number from the stored config and passes
 * it on with its props, so the inner component depends on props alone for it. The box with the
 * number is drawn only if there is one.
 */
import { StyleSheet, View } from "react-native";
import { Icon } from "@/icons/icon";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { StepPage } from "@/parts/install/step-page";
import { getConfig } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { TextMedium4, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { troubleshootingMessages as messages } from "./messages";

/**
 * The order here sets the numbers on the page: item1 is at place 0 and shows as "1. ".
 */
const items = [messages.item1, messages.item2, messages.item3, messages.item4];

export const PhoneBox = ({ phoneNumber }: { phoneNumber: string }) => (
  <View style={styles.phone}>
    <Icon type="CALL" />
    <TextMedium4>{phoneNumber}</TextMedium4>
  </View>
);

interface TroubleshootingProps {
  /** Has the journey that has led here search again. */
  tryAgain?: () => void;
}

export function InstallDevicesTroubleshootingComponent(
  props: TroubleshootingProps & { phoneNumber?: string },
) {
  const { phoneNumber, tryAgain } = props;
  // The pop is awaited first, so the new search starts only once this page has been left. Without
  // a tryAgain the button just goes back, as the back action does.
  const goBack = async () => {
    await corvelNavigate.pop(screenIds.installDevicesTroubleshooting);
    tryAgain?.();
  };
  return (
    <StepPage
      headerTitle={messages.title}
      buttons={[
        { text: messages.tryAgain, onPress: () => void goBack() },
        { text: messages.exit, onPress: () => void corvelNavigate.dismissModal(), isSecondary: true },
      ]}
      backAction={() => void corvelNavigate.pop(screenIds.installDevicesTroubleshooting)}
    >
      <View style={styles.page}>
        <TextRegular3>{messages.instruction}</TextRegular3>
        {items.map((item, place) => {
          // The number and the text form one string, so the message has to be formatted here
          // first.
          const line = `${place + 1}. ${formatMessage(item)}`;
          return <TextRegular3 key={item.id}>{line}</TextRegular3>;
        })}
        {phoneNumber && <PhoneBox phoneNumber={phoneNumber} />}
      </View>
    </StepPage>
  );
}

/** What a user can do when a search has found nothing. */
export const InstallDevicesTroubleshooting = (props: TroubleshootingProps) => (
  <InstallDevicesTroubleshootingComponent
    {...props}
    phoneNumber={useStored(getConfig, "help:supportTelephoneNumber") as string | undefined}
  />
);

const styles = StyleSheet.create({
  page: { gap: size.ss6 },
  phone: { flexDirection: "row", alignItems: "center", gap: size.ss5, marginTop: size.ss6 },
});
