import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { KeyboardAwareScreen } from "@/components/pages/keyboard-aware-screen";
import { WidthContainer } from "@/components/screen/width-container";
import { TextWithBold } from "@/components/text/text-with-bold";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { StatusScreen } from "@/parts/install/status-screen";
import { WifiForm } from "@/parts/wifi-manager/wifi-form";
import { WifiManager } from "@/parts/wifi-manager/wifi-manager";
import { isIos } from "@/phone/profile";
import { dismissPermissionPrompt, sendWifiCredentials, startPollWifiList } from "@/state/install-cad/actions";
import { getShowPermissionPrompt } from "@/state/install-cad/selectors";
import { setWifiCredentials, startNetworkDiscovery } from "@/state/network/actions";
import {
  getCurrentNetworkId,
  getCurrentNetworkIsSecure,
  getIsSearching,
  getNetworksInRange,
} from "@/state/network/selectors";
import { TextBold3, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { accessPointMessages, homeWifiMessages, searchMessages } from "./messages";
import { LocationPermissionModal } from "./modals";
import { HeroPage, Page, PageButtons, useJourney } from "./page";
import { AccessPointPicture, HomeWifiPicture, SearchPicture } from "./pictures";

/** Has the user join the bridge's network in the phone's settings. */
export function ConnectAccessPoint() {
  const send = useJourney();
  const dispatch = useDispatch();
  const isPrompted = useSelector(getShowPermissionPrompt);
  return (
    <HeroPage picture={<AccessPointPicture />} title={accessPointMessages.title}>
      <View style={styles.text}>
        <TextWithBold message={accessPointMessages.body} baseText={TextRegular3} activeText={TextBold3} />
      </View>
      {!isIos() && (
        <>
          <PageButtons
            buttons={[
              {
                message: accessPointMessages.goToSettings,
                hint: a11yMessages.a11yContinue,
                onPress: () => send("GO_TO_PHONE_SETTINGS"),
              },
            ]}
          />
          <LocationPermissionModal
            isVisible={isPrompted}
            onClose={() => dispatch(dismissPermissionPrompt())}
          />
        </>
      )}
    </HeroPage>
  );
}

/** Shown until the bridge has answered. */
export const WaitingForCADDeviceInfo = () => (
  <Page>
    <StatusScreen
      status="LOADING"
      image={<AccessPointPicture />}
      imageHeight={240}
      title={accessPointMessages.connecting}
    />
  </Page>
);

/** Shown until the bridge has told which networks it hears. */
export function SearchingWifiNetworks() {
  const send = useJourney();
  const hasNetworks = useSelector(getNetworksInRange).length > 0;
  const isSearching = useSelector(getIsSearching);
  useEffect(() => {
    if (hasNetworks && !isSearching) send("NEXT");
  }, [hasNetworks, isSearching, send]);
  return (
    <Page>
      <StatusScreen
        status="LOADING"
        image={<SearchPicture />}
        imageHeight={420}
        title={searchMessages.title}
        content={[searchMessages.text]}
      />
    </Page>
  );
}

/** The networks that the bridge hears. */
export function ConnectWifi() {
  const send = useJourney();
  const dispatch = useDispatch();
  const hasAsked = useRef(false);
  const search = () => {
    // The first list is there already, and stays until the next one has come.
    if (hasAsked.current) dispatch(startNetworkDiscovery());
    hasAsked.current = true;
    dispatch(startPollWifiList());
  };
  return (
    // Without a way back, nobody whose network isn't there would get out, and an iPhone has no internet here.
    <Page hasWayBack>
      <WidthContainer style={styles.list}>
        <WifiManager
          title={homeWifiMessages.title}
          subtitle={homeWifiMessages.subtitle}
          onNetworkDiscovery={search}
          onShowWifiForm={(network) => {
            dispatch(setWifiCredentials(network));
            send("NEXT");
          }}
        />
      </WidthContainer>
    </Page>
  );
}

/** The bridge tries the network before it answers. What comes of that shows on another page. */
function useSending() {
  const isVisible = useIsScreenVisible();
  const [isSending, setIsSending] = useState(false);
  useEffect(() => {
    if (!isVisible) setIsSending(false);
  }, [isVisible]);
  return { isSending, begin: () => setIsSending(true) };
}

/** Asks for the password of the home's network, and for its name if that isn't known. */
export function ConnectWifiForm() {
  const dispatch = useDispatch();
  const { isSending, begin } = useSending();
  const chosen = useSelector(getCurrentNetworkId);
  const networkId = chosen.trim() && chosen;
  return (
    // What the bridge answers leads on from this page alone.
    <Page hasWayBack={!isSending}>
      <KeyboardAwareScreen>
        <WidthContainer style={styles.form}>
          <WifiForm
            networkId={networkId}
            isSecure={useSelector(getCurrentNetworkIsSecure)}
            title={networkId ? undefined : homeWifiMessages.otherTitle}
            note={homeWifiMessages.otherDesc}
            nextMessage={homeWifiMessages.next}
            isLoading={isSending}
            onSubmitForm={(credentials) => {
              begin();
              dispatch(sendWifiCredentials(credentials));
            }}
          />
        </WidthContainer>
      </KeyboardAwareScreen>
    </Page>
  );
}

/** Shown until the platform has the bridge, or can't have it. */
export const ConnectingToWifi = () => (
  <Page hasWayBack>
    <StatusScreen
      status="LOADING"
      image={<HomeWifiPicture />}
      title={homeWifiMessages.connecting}
      content={[homeWifiMessages.connectingText]}
    />
  </Page>
);

const styles = StyleSheet.create({
  text: { marginBottom: size.ss6 },
  list: { flex: 1, minHeight: 0, paddingHorizontal: size.ss8 },
  form: { padding: size.ss8 },
});
