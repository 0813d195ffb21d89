import { useContext, useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { LoadingActivity } from "@/components/status/loading-activity";
import { type PageMessage, StyledWebView } from "@/components/web-view/web-view";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { ScreenContext } from "@/navigation/screen-context";
import { NotRead } from "@/parts/read-first/not-read";
import { appState } from "@/phone/app-state";
import { parseAddress } from "@/phone/open-link";
import { phoneProfile } from "@/phone/profile";
import { getConfig } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";
import { theme } from "@/theme/theme";

const messages = defineMessages({
  page: { id: "web-shop.page", defaultMessage: "Your web account" },
  notOpened: {
    id: "web-shop.not-opened",
    defaultMessage: "This page doesn't open.",
  },
});

/** A user waits so long for the page. One that comes later still shows. */
const LONGEST_WAIT = 20_000;

interface WebshopWebviewProps {
  /** The page's path on the shop's site. */
  webshopUri: string;
  openWebSSO: (address: string) => void;
  getSSOLink: (address: string, callback: (link: string) => void) => void;
}

/** A page of the web shop, with the user signed in. The page itself tells when it is ready, and when to close it. */
export function WebshopWebview({ webshopUri, openWebSSO, getSSOLink }: WebshopWebviewProps) {
  const { id } = useContext(ScreenContext);
  const site = String(useStored(getConfig, "webviewDomain") ?? "");
  // The phone's own browser reads pages out better than a page inside the app.
  const [isReadOut] = useState(() => phoneProfile.get().isScreenReaderOn);
  const [isReady, setIsReady] = useState(false);
  const [link, setLink] = useState("");
  const [attempt, setAttempt] = useState(1);
  const [failed, setFailed] = useState(0);

  // By its id, so that a page that asks twice closes nothing else.
  const close = () => void corvelNavigate.pop(id);
  const open = useEffectEvent(() => {
    const address = `${site}${webshopUri}?source=app`;
    if (isReadOut) openWebSSO(address);
    else getSSOLink(address, setLink);
  });
  const followApp = useEffectEvent(() => {
    if (isReadOut && appState.get() === "active") close();
  });
  useEffect(() => appState.subscribe(() => followApp()), []);
  useEffect(() => {
    open();
    const timer = setTimeout(setFailed, LONGEST_WAIT, attempt);
    return () => clearTimeout(timer);
  }, [attempt]);
  const tryAgain = () => {
    setLink("");
    setAttempt(attempt + 1);
  };

  const takeMessage = ({ origin, data }: PageMessage) => {
    if (origin !== parseAddress(site)?.origin) return;
    const [word] = data.split("#");
    if (word === "webviewReady") setIsReady(true);
    if (word === "backButton") close();
  };
  return (
    <Container>
      <ResponsiveContainer tabletHeight="95%">
        <View style={styles.page}>
          {link !== "" && (
            <StyledWebView source={{ uri: link }} title={messages.page} isPrivate onMessage={takeMessage} />
          )}
        </View>
      </ResponsiveContainer>
      {!isReady && (
        // Some pages never tell that they are ready, and no other way leads back from them.
        <View style={styles.cover}>
          <Header hideSettings />
          {!isReadOut &&
            (failed === attempt ? (
              <NotRead text={messages.notOpened} onRetry={tryAgain} />
            ) : (
              <LoadingActivity isOverlay={false} />
            ))}
        </View>
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden" },
  cover: { position: "absolute", inset: 0, backgroundColor: theme.colors.white },
});
