/*
 * Scans the code on the bridge and puts the phone on the bridge's network. The screen first asks
 * for the camera; each text it reads goes through takeCode and readBridgeCode to join, which
 * reports the result to the store and the journey. A refused or unavailable camera, or a refused
 * location, sends the user on to connect by hand. While a join runs, a spinner replaces the
 * camera, and isScanInHand keeps further readings out.
 */
import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { filledText, record } from "@/api/shapes";
import { Button } from "@/components/button/button";
import { ScreenWrapperWithBarHeightOffset } from "@/components/pages/bar-height-offset";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { useBackControl } from "@/components/screen/back-handler";
import { Header } from "@/components/screen/screen-header";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { showDialog } from "@/phone/dialogs";
import { type PermissionName, permissionService, permissionStatuses } from "@/phone/permissions";
import { isIos } from "@/phone/profile";
import { phoneWifi } from "@/phone/wifi";
import { windowSize } from "@/phone/window";
import { connectDeviceToNetworkError, connectDeviceToNetworkSuccess } from "@/state/network/actions";
import { formatMessage } from "@/texts/format-message";
import { css } from "@/theme/browser-styles";
import { TextMedium5Center, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { CodeCamera, getScanWindow, QRMask } from "./code-camera";
import { locationRequestMessages, scanMessages as messages } from "./messages";
import { useJourney } from "./page";

const SECOND = 1000;
/** Until the user has seen why the journey goes on by hand. */
const REFUSAL_PAUSE = SECOND;
/** The same code may still be in view. */
const RETRY_PAUSE = 2 * SECOND;

/**
 * Both fields must be there and filled, so a code with an empty password counts as no code at all.
 */
const credentials = record({ SSID: filledText, Password: filledText });

/** What the code on a bridge says; nothing for any other code. */
export function readBridgeCode(text: string) {
  try {
    // JSON.parse throws on text that isn't JSON, such as a web address, and the catch turns that
    // into undefined. A code of another shape gives no record, which the optional chaining below
    // lets through to the same result.
    const found = credentials(JSON.parse(text));
    return found?.SSID.startsWith("GEO CAD") ? found : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Asks in order: a permission already granted needs no explanation, and a refused explanation
 * means that the phone's own prompt never appears. Without an explain function the request follows
 * at once.
 */
async function isGranted(name: PermissionName, explain: () => Promise<boolean> = async () => true) {
  const service = permissionService();
  if ((await service.check(name)) === permissionStatuses.GRANTED) return true;
  return (await explain()) && (await service.request(name)) === permissionStatuses.GRANTED;
}

async function explainLocation(): Promise<boolean> {
  const { title, subtitle, deny, allow } = locationRequestMessages;
  const answer = await showDialog({
    title: formatMessage(title),
    message: formatMessage(subtitle),
    buttons: [formatMessage(deny), formatMessage(allow)],
  });
  // The answer is the index of the button, so Allow is 1. Swapping the buttons above would turn a
  // refusal into consent.
  return answer === 1;
}

/** Joins the bridge's network by the code on its back. */
export function ScanWifiCredentials() {
  const send = useJourney();
  const dispatch = useDispatch();
  const isVisible = useIsScreenVisible();
  const [camera, setCamera] = useState<"granted" | "refused">();
  const [isJoining, setIsJoining] = useState(false);
  // A ref, because the camera may report the same code again before a new state has been rendered.
  // The ref changes at once and stops the second join.
  const isScanInHand = useRef(false);
  const retry = useRef<ReturnType<typeof setTimeout>>(undefined);
  const goBack = () => send("BACK");
  useBackControl(goBack);

  useEffect(() => {
    // The permission may be answered after the screen has gone, and that answer must then be
    // dropped.
    let isLeft = false;
    void isGranted("camera").then((granted) => {
      if (!isLeft) setCamera(granted ? "granted" : "refused");
    });
    return () => {
      isLeft = true;
      clearTimeout(retry.current);
    };
  }, []);
  const goOnByHand = useEffectEvent(() => send("CONNECT_MANUALLY"));
  useEffect(() => {
    // Waits only while the screen is in view. If another page covers it within the second, the
    // timer is cleared, and a full second starts on the return.
    if (camera !== "refused" || !isVisible) return;
    const timer = setTimeout(() => goOnByHand(), REFUSAL_PAUSE);
    return () => clearTimeout(timer);
  }, [camera, isVisible]);

  const join = async ({ SSID, Password }: NonNullable<ReturnType<typeof readBridgeCode>>) => {
    // Only phones other than iOS need the location here. On a refusal the scan stays in hand while
    // the journey moves on.
    if (!isIos() && !(await isGranted("location", explainLocation))) {
      send("CONNECT_MANUALLY");
      return;
    }
    const result = await phoneWifi.join(SSID, Password);
    if (result === "joined") {
      dispatch(connectDeviceToNetworkSuccess());
      send("CONNECT_AUTOMATICALLY");
      return;
    }
    setIsJoining(false);
    // The camera is back as soon as isJoining is false, but its readings are ignored for another
    // 2000 ms. Only then can a code start a new join, and only "failed" is reported as an error;
    // any other result just allows another try.
    retry.current = setTimeout(() => {
      isScanInHand.current = false;
      if (result === "failed") dispatch(connectDeviceToNetworkError());
    }, RETRY_PAUSE);
  };
  const takeCode = (text: string) => {
    const found = isScanInHand.current ? undefined : readBridgeCode(text);
    if (!found) return;
    isScanInHand.current = true;
    setIsJoining(true);
    void join(found);
  };

  if (isJoining) {
    return (
      <ScreenWrapperWithBarHeightOffset>
        <View
          role="status"
          aria-label={formatMessage(messages.joining)}
          style={[styles.page, styles.joining]}
        >
          <IndeterminateCircularIndicator size={51} color={theme.colors.white} />
        </View>
      </ScreenWrapperWithBarHeightOffset>
    );
  }
  // Another page may cover this one for long.
  if (camera !== "granted" || !isVisible) return null;
  return (
    <ScreenWrapperWithBarHeightOffset>
      {(statusBarHeight) => (
        <View style={styles.page}>
          <CodeCamera onCode={takeCode} onUnavailable={() => setCamera("refused")} />
          <QRMask />
          <View style={{ marginTop: statusBarHeight }}>
            <Header transparent light hideSettings backAction={goBack} />
          </View>
          <Guide bottom={statusBarHeight} connectManually={() => send("CONNECT_MANUALLY")} />
        </View>
      )}
    </ScreenWrapperWithBarHeightOffset>
  );
}
ScanWifiCredentials.options = { statusBar: { style: "light", backgroundColor: "transparent" } } as const;

function Guide({ bottom, connectManually }: { bottom: number; connectManually: () => void }) {
  // Subscribes to the window's size, so turning the phone lays the guide out anew. Sideways, it
  // starts at the right edge of the scan window: with x 100 and side 200, at 300.
  const { x, side, isSideways } = getScanWindow(useSyncExternalStore(windowSize.subscribe, windowSize.get));
  return (
    <View style={[styles.guide, { bottom }, isSideways && { left: x + side }]}>
      <TextMedium5Center role="heading" style={styles.text}>
        {messages.title}
      </TextMedium5Center>
      <TextRegular3Center style={styles.text}>{messages.body}</TextRegular3Center>
      {/* A flat one would be dark on the dark veil. */}
      <Button.SemiTransparent message={messages.manually} onPress={connectManually} isXtraSmall hasNoMargin />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: "stretch", backgroundColor: theme.colors.black, ...css({ overflow: "clip" }) },
  joining: { alignItems: "center", justifyContent: "center" },
  guide: { position: "absolute", left: 0, right: 0, alignItems: "center", gap: size.ss4, padding: size.ss8 },
  text: { color: theme.colors.white },
});
