import { DateTime } from "luxon";
import { ScrollView, StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { useIsSideways } from "@/components/layout/use-is-sideways";
import { WidthContainer } from "@/components/screen/width-container";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import { LEAK_DETECTED } from "@/state/event-logs/event-types";
import { useStored } from "@/state/use-stored";
import { getUserFirstName } from "@/state/user/selectors";
import { formatMessage } from "@/texts/format-message";
import { getDeviceLocale } from "@/texts/locale";
import { TextMedium5, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { introMessages as messages } from "./messages";

interface IntroProps {
  eventType: string;
  /** In milliseconds. */
  eventTime: number;
  /** The home's time zone. */
  tz: string;
  launchTroubleshooting: () => void;
  ignore: () => void;
  /** The sensor is being told that the leak is ignored. */
  isIgnoring: boolean;
  close: () => void;
}

/** Says what the sensor has noticed, and offers to find out about it. */
export function Intro(props: IntroProps) {
  const { eventType, eventTime, tz, launchTroubleshooting, ignore, isIgnoring, close } = props;
  const name = useStored(getUserFirstName);
  const isSideways = useIsSideways();
  const type = formatMessage(eventType === LEAK_DETECTED ? messages.drip : messages.constantFlow);
  const moment = DateTime.fromMillis(eventTime, { zone: tz, locale: getDeviceLocale() });
  const date = moment.toFormat("HH:mm, d MMMM");
  return (
    <InstallScreenWrapper back={close} overrideBackButton>
      <ScrollView contentContainerStyle={styles.page}>
        <WidthContainer style={styles.texts}>
          <View style={styles.picture}>
            <DevicePicture name="leak-sensor" size={isSideways ? 72 : 160} />
          </View>
          <TextMedium5 role="heading">{{ ...messages.hello, values: { name } }}</TextMedium5>
          <TextRegular3>{{ ...messages.event, values: { type, date } }}</TextRegular3>
        </WidthContainer>
        <WidthContainer style={styles.buttons}>
          <Button
            message={messages.troubleshoot}
            onPress={launchTroubleshooting}
            isDisabled={isIgnoring}
            hasNoMargin
          />
          <Button.Secondary message={messages.ignore} onPress={ignore} isLoading={isIgnoring} hasNoMargin />
        </WidthContainer>
      </ScrollView>
    </InstallScreenWrapper>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: "space-between", gap: size.ss8, paddingBottom: size.ss8 },
  picture: { alignItems: "center" },
  texts: { gap: size.ss6, paddingHorizontal: size.ss8 },
  buttons: { gap: size.ss5, paddingHorizontal: size.ss8 },
});
