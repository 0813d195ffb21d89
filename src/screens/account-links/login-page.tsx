import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Alert } from "@/components/alert/alert";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { ContentScrollView, UnderlinedTextRegular2 } from "@/components/text/content-styles";
import { Secret } from "@/log/secret";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { canOpenLink } from "@/phone/open-link";
import { createSignIns, type SignInAnswer } from "@/phone/sign-in-window";
import { linkActions } from "@/state/account-links/actions";
import { linkSelectors } from "@/state/account-links/selectors";
import { trackAction } from "@/state/analytics/actions";
import { useOpenConfiguredPage } from "@/state/config/use-open-configured-page";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { TextMedium2, TextMedium5, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { FormattedTextLink } from "./formatted-text-link";
import type { AccountLink } from "./links";
import { messages } from "./messages";
import { eventActions } from "./tracking";

function LogIn({ link }: { link: AccountLink }) {
  const { login, screens, views } = link;
  const { fetchAuthUrl } = linkActions[link.name];
  const { getAuthUrl, getIsFetchingAuthUrl } = linkSelectors[link.name];
  const dispatch = useDispatch();
  const address = useSelector(getAuthUrl);
  const isFetching = useSelector(getIsFetchingAuthUrl);
  /** Before that, the store holds the address of an earlier visit. */
  const [isAsked, setIsAsked] = useState(false);
  const [isRefused, setIsRefused] = useState(false);
  const signIns = useRef<ReturnType<typeof createSignIns>>(undefined);

  const take = useEffectEvent(({ code }: SignInAnswer) => {
    setIsRefused(!code);
    if (code) void corvelNavigate.push(screens.register, { code: new Secret(code) });
  });
  const ask = useEffectEvent(() => {
    dispatch(fetchAuthUrl());
    setIsAsked(true);
  });
  useEffect(() => {
    const opened = createSignIns((answer) => take(answer));
    signIns.current = opened;
    ask();
    return opened.end;
  }, []);

  const isBusy = isFetching || !isAsked;
  const canLogIn = isBusy || canOpenLink(address);
  const logIn = () => {
    setIsRefused(false);
    dispatch(trackAction(views.LINK_ACCOUNT_SCREEN, eventActions.TAP_LOGIN));
    signIns.current?.open(address);
    // The next attempt needs an address of its own, and has to have it before the press.
    dispatch(fetchAuthUrl());
  };
  const problem = canLogIn ? isRefused && messages.refused : messages.addressFailed;
  return (
    <View>
      <View role="alert">{problem && <TextMedium2 style={styles.problem}>{problem}</TextMedium2>}</View>
      <Button
        message={canLogIn ? login.loginButton : messages.askAgain}
        a11yHint={a11yMessages.a11yContinue}
        isLoading={isBusy}
        onPress={canLogIn ? logIn : () => void dispatch(fetchAuthUrl())}
      />
    </View>
  );
}

/** Leads to the maker's own page, on which the user signs in. */
export function LoginPage({ link }: { link: AccountLink }) {
  const { login, logo, tipAddress } = link;
  useTrackView(link.views.LINK_ACCOUNT_SCREEN);
  const homeId = useSelector(getCurrentHomeId);
  const openPage = useOpenConfiguredPage();
  return (
    <Container>
      <Header hideSettings />
      <Alert />
      <ContentScrollView contentContainerStyle={styles.page}>
        <WidthContainer style={styles.column}>
          {logo}
          <TextMedium5 role="heading">{login.title}</TextMedium5>
          <TextRegular2>{login.body}</TextRegular2>
          <View style={styles.tip}>
            <FormattedTextLink
              message={login.tip}
              BaseText={TextRegular2}
              ActiveText={UnderlinedTextRegular2}
              onPressEvents={[() => openPage(tipAddress)]}
            />
          </View>
          {/* A sign-in is for one home. */}
          <LogIn key={homeId} link={link} />
        </WidthContainer>
      </ContentScrollView>
    </Container>
  );
}

const PALE_SAPPHIRE = `${theme.colors.sapphire}1A`;

const styles = StyleSheet.create({
  page: { paddingTop: size.ss4, paddingBottom: 100 },
  column: { gap: size.ss6, paddingHorizontal: size.ss8 },
  tip: { padding: size.ss6, borderRadius: 10, backgroundColor: PALE_SAPPHIRE },
  problem: { marginBottom: size.ss5, color: theme.colors.cranberry },
});
