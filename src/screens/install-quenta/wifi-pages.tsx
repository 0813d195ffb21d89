/*
 * Takes the user through joining the Wi-Fi: an intro, the list of networks, the form, the wait,
 * and two pages for a join that failed. Control leaves by two routes. The intro and the failure
 * pages send NEXT to the journey, while the list and the form dispatch actions to the store and
 * use `send` just for BACK. The waiting page does neither and only mirrors a flag from the store.
 */
import { useDispatch, useSelector } from "react-redux";
import { StepPage } from "@/parts/install/step-page";
import * as failures from "@/parts/install/wifi-failures";
import { WifiFormPage, WifiListPage } from "@/parts/wifi-manager/wifi-pages";
import * as actions from "@/state/install-quenta/actions";
import { getAvailableOnPlatform, getDeviceID } from "@/state/install-quenta/selectors";
import { getCurrentNetworkId } from "@/state/network/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { connectingMessages, wifiConnectIntroMessages as introMessages } from "./messages";
import { pictures } from "./pictures";
import type { StageProps } from "./stage-props";
import { Waiting } from "./waiting";

export const WifiConnectIntro = ({ send }: StageProps) => (
  <StepPage
    picture={pictures.generic1}
    sign="WIFI_3_BARS"
    subtitle={introMessages.subtitle}
    title={introMessages.title}
    body={[introMessages.contentOne, introMessages.contentTwo]}
    buttons={[{ text: introMessages.buttonFindWifi, onPress: () => send("NEXT") }]}
    backAction={() => send("BACK")}
    isCancel
  />
);

export function WiFiDiscovery({ send }: StageProps) {
  const dispatch = useDispatch();
  // The selector hook sits inside the JSX, which is fine as long as it runs on every render. Put
  // behind a condition, it would break the order of hooks. Choosing a network dispatches
  // `showWifiForm` and sends no NEXT.
  return (
    <WifiListPage
      picture={pictures.generic1}
      deviceId={useSelector(getDeviceID)}
      onNetworkDiscovery={(id) => dispatch(actions.startNetworkDiscovery(id))}
      onShowWifiForm={(choice) => dispatch(actions.showWifiForm(choice))}
      backAction={() => send("BACK")}
    />
  );
}

export function WiFiConnectionForm({ send }: StageProps) {
  const dispatch = useDispatch();
  // Submitting doesn't send NEXT either. The credentials travel in an action, so the move to the
  // waiting page has to follow from that action, not from this component.
  return (
    <WifiFormPage
      onSubmitForm={(credentials) => dispatch(actions.sendWiFiCredentials(credentials))}
      backAction={() => send("BACK")}
      qaName="screen.install-quenta.wifi-connection-form"
    />
  );
}

export function ConnectingTo() {
  const { titleCorvelConnected, titleCorvelConnecting } = connectingMessages;
  // One page with two texts: while the flag is false it says connecting, and once it turns true
  // the text changes in place, without a change of page.
  return (
    <Waiting
      message={useSelector(getAvailableOnPlatform) ? titleCorvelConnected : titleCorvelConnecting}
      qaName="screen.install-quenta.connecting-to.platform"
    />
  );
}

// The hub couldn't join the network.

const mapping = (state: RootState) => ({ networkID: getCurrentNetworkId(state) });

/**
 * The namespace import lets this page bear the same name as the shared one it wraps. NEXT means
 * "try again" here.
 */
export const WifiConnectionFailed = ({ send }: StageProps) => (
  <failures.WifiConnectionFailed
    {...useStored(mapping)}
    backAction={() => send("BACK")}
    onTryAgain={() => send("NEXT")}
  />
);

/**
 * Sends the same NEXT, this time for typing the password again. The journey tells the two apart by
 * the page it is on, not by the event.
 */
export const WifiIncorrectPassword = ({ send }: StageProps) => (
  <failures.WifiIncorrectPassword
    {...useStored(mapping)}
    backAction={() => send("BACK")}
    onReenterPassword={() => send("NEXT")}
  />
);
