import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Button } from "@/components/button/button";
import { Page, useJourney } from "@/parts/leak-sensor/set-up-page";
import { SensorPicture } from "@/parts/leak-sensor/set-up-pictures";
import { messages as wifiMessages } from "@/parts/wifi-manager/messages";
import { WifiFormPage, WifiListPage } from "@/parts/wifi-manager/wifi-pages";
import { isIos } from "@/phone/profile";
import { getConfigText } from "@/state/config/selectors";
import { phoneSettings } from "@/state/install/phone-settings";
import {
  type ConnectionStatus,
  connectionStatuses,
  requestWifiList,
  sendWifiCredentials,
  showWifiForm,
  trackGoToPhoneSettings,
} from "@/state/install-leak-sensor/actions";
import { trackingEvents } from "@/state/install-leak-sensor/analytics";
import { getAnalyticsScreenName } from "@/state/install-leak-sensor/journey";
import { getLeakConnectionStatus } from "@/state/install-leak-sensor/selectors";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4, TextRegular2, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { connectMessages as messages, statusMessages } from "./messages";

const { searching, searching2, connecting, configuring } = statusMessages;
const { failedPermission, failedNotFound, failedConnection } = statusMessages;

const lines: Record<ConnectionStatus, readonly MessageDescriptor[]> = {
  SEARCHING: [searching, searching2],
  CONNECTING: [connecting],
  CONFIGURING: [configuring],
  NO_PERMISSION: [failedPermission],
  NOT_FOUND: [failedNotFound],
  NO_CONNECTION: [failedConnection],
};

/** How far the phone has come with the sensor. */
function ConnectionLine() {
  const status = useSelector(getLeakConnectionStatus) as ConnectionStatus;
  const [first, ...others] = lines[status] ?? lines[connectionStatuses.SEARCHING];
  return (
    <View role="status" style={styles.status}>
      <TextRegular3>{first}</TextRegular3>
      {others.map((line) => (
        <TextRegular2 key={line.id} style={styles.pale}>
          {line}
        </TextRegular2>
      ))}
    </View>
  );
}

/** The password of every sensor's own network. */
function PasswordBox() {
  const password = useStored(getConfigText, "LEAK_ACCESS_POINT_PASSWORD");
  const [isCopied, setIsCopied] = useState(false);
  const copy = async () => {
    await navigator.clipboard.writeText(password);
    setIsCopied(true);
  };
  return (
    <View style={styles.password}>
      <TextMedium4 selectable>{password}</TextMedium4>
      <Button.Flat
        message={isCopied ? messages.copied : messages.copy}
        onPress={() => void copy().catch(() => setIsCopied(false))}
        isXtraSmall
        hasNoMargin
      />
    </View>
  );
}

export function ConnectAccessPoint() {
  const send = useJourney();
  const dispatch = useDispatch();
  const goToSettings = () => {
    const screenId = getAnalyticsScreenName("CONNECT_ACCESS_POINT") ?? "";
    dispatch(trackGoToPhoneSettings({ screenId, eventId: trackingEvents.GO_TO_PHONE_SETTINGS }));
    // An iPhone opens no other page than the app's own.
    if (isIos()) void phoneSettings.app();
    else send("GO_TO_SETTINGS");
  };
  return (
    <Page
      picture={<SensorPicture />}
      sign="WIFI_3_BARS"
      title={messages.apTitle}
      body={[messages.apBody]}
      buttons={[{ text: messages.goToSettings, onPress: goToSettings }]}
      hasWayBack
    >
      <PasswordBox />
      <ConnectionLine />
    </Page>
  );
}

export const ConnectWifiIntro = () => (
  <Page
    picture={<SensorPicture />}
    status="LOADING"
    title={messages.introTitle}
    body={[messages.introBody]}
  />
);

/** The networks that the sensor sees. Nobody whose network isn't there would get out without a way back. */
export function ConnectWifi() {
  const send = useJourney();
  const dispatch = useDispatch();
  return (
    <WifiListPage
      picture={<SensorPicture />}
      onNetworkDiscovery={() => dispatch(requestWifiList())}
      onShowWifiForm={(network) => dispatch(showWifiForm(network))}
      backAction={() => send("BACK")}
    />
  );
}

/** Nobody can go back while the sensor takes the password, as it would join the network all the same. */
export function ConnectWifiForm() {
  const send = useJourney();
  const dispatch = useDispatch();
  const [isSending, setIsSending] = useState(false);
  const goBack = () => send("BACK");
  return (
    <WifiFormPage
      note={wifiMessages.leakNetworkCompatibility}
      onSubmitForm={(credentials) => {
        setIsSending(true);
        dispatch(sendWifiCredentials(credentials));
      }}
      onChangeNetwork={isSending ? undefined : goBack}
      backAction={goBack}
      isLoading={isSending}
    />
  );
}

export const ConnectWifiInfo = () => (
  <Page picture={<SensorPicture />} status="LOADING" title={messages.infoTitle} body={[messages.infoBody]} />
);

export function ConnectComplete() {
  const send = useJourney();
  return (
    <Page
      picture={<SensorPicture />}
      status="SUCCESS"
      title={messages.completeTitle}
      body={[messages.completeBody]}
      buttons={[
        { text: messages.completeNext, hint: a11yMessages.a11yContinue, onPress: () => send("NEXT") },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  status: { gap: size.ss2, marginBottom: size.ss6 },
  pale: { color: theme.colors.evening },
  password: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss5,
    marginVertical: size.ss6,
    padding: size.ss5,
    borderWidth: 1,
    borderColor: theme.colors.stone,
    borderRadius: size.br1,
  },
});
