import { useEffect, useRef, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { WifiFormPage, WifiListPage } from "@/parts/wifi-manager/wifi-pages";
import { isIos } from "@/phone/profile";
import { dismissPermissionPrompt, sendWifiCredentials, startPollWifiList } from "@/state/install-cad/actions";
import { getShowPermissionPrompt } from "@/state/install-cad/selectors";
import { setWifiCredentials, startNetworkDiscovery } from "@/state/network/actions";
import { getCurrentNetworkId, getIsSearching, getNetworksInRange } from "@/state/network/selectors";
import { accessPointMessages, homeWifiMessages, searchMessages } from "./messages";
import { LocationPermissionModal } from "./modals";
import { Page, useJourney } from "./page";
import { AccessPointPicture, HomeWifiPicture, SearchPicture } from "./pictures";

/** Has the user join the bridge's network in the phone's settings. */
export function ConnectAccessPoint() {
  const send = useJourney();
  const dispatch = useDispatch();
  const isPrompted = useSelector(getShowPermissionPrompt);
  const { title, body, goToSettings } = accessPointMessages;
  const toSettings = {
    text: goToSettings,
    hint: a11yMessages.a11yContinue,
    onPress: () => send("GO_TO_PHONE_SETTINGS"),
  };
  return (
    <Page
      picture={<AccessPointPicture />}
      title={title}
      body={[body]}
      buttons={isIos() ? [] : [toSettings]}
      hasWayBack
    >
      <LocationPermissionModal
        isVisible={!isIos() && isPrompted}
        onClose={() => dispatch(dismissPermissionPrompt())}
      />
    </Page>
  );
}

/** Shown until the bridge has answered. */
export const WaitingForCADDeviceInfo = () => (
  <Page picture={<AccessPointPicture />} status="LOADING" title={accessPointMessages.connecting} />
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
    <Page
      picture={<SearchPicture />}
      status="LOADING"
      title={searchMessages.title}
      body={[searchMessages.text]}
    />
  );
}

/** The networks that the bridge hears. Nobody whose network isn't there would get out without a way back. */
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
    <WifiListPage
      picture={<SearchPicture />}
      title={homeWifiMessages.title}
      subtitle={homeWifiMessages.subtitle}
      onNetworkDiscovery={search}
      onShowWifiForm={(network) => {
        dispatch(setWifiCredentials(network));
        send("NEXT");
      }}
      backAction={() => send("BACK")}
    />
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
  const send = useJourney();
  const dispatch = useDispatch();
  const { isSending, begin } = useSending();
  const isNamed = useSelector(getCurrentNetworkId).trim() !== "";
  return (
    <WifiFormPage
      title={isNamed ? undefined : homeWifiMessages.otherTitle}
      note={homeWifiMessages.otherDesc}
      nextMessage={homeWifiMessages.next}
      onSubmitForm={(credentials) => {
        begin();
        dispatch(sendWifiCredentials(credentials));
      }}
      backAction={() => send("BACK")}
      isLoading={isSending}
    />
  );
}

/** Shown until the platform has the bridge, or can't have it. */
export const ConnectingToWifi = () => (
  <Page
    picture={<HomeWifiPicture />}
    status="LOADING"
    title={homeWifiMessages.connecting}
    body={[homeWifiMessages.connectingText]}
    hasWayBack
  />
);
