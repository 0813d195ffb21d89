/*
 * Lets the user sign in with the maker and takes the resulting code on to registration. On
 * mounting, the page sets up the sign-ins and requests an address; the button opens that address,
 * and the answer comes back to take. A code leads to the register screen, and an answer without
 * one shows a message here. If the user comes back while a registration is still running, the
 * button stays busy and this page waits for the end in place of the register page.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { useTrackView } from "@/components/analytics/use-track-view";
import { UnderlinedTextRegular2 } from "@/components/text/content-styles";
import { Secret } from "@/log/secret";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { StepPage } from "@/parts/install/step-page";
import { canOpenLink } from "@/phone/open-link";
import { createSignIns, type SignInAnswer } from "@/phone/sign-in-window";
import { linkActions } from "@/state/account-links/actions";
import { linkSelectors } from "@/state/account-links/selectors";
import { trackAction } from "@/state/analytics/actions";
import { useOpenConfiguredPage } from "@/state/config/use-open-configured-page";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { TextMedium2, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { FormattedTextLink } from "./formatted-text-link";
import type { AccountLink } from "./links";
import { messages } from "./messages";
import { useRegistration } from "./register-page";
import { eventActions } from "./tracking";

/** The button that leads to the maker's page, and what keeps the user from it. */
function useLogIn(link: AccountLink) {
  const { login, screens, views } = link;
  const { fetchAuthUrl } = linkActions[link.name];
  const { getAuthUrl, getIsFetchingAuthUrl } = linkSelectors[link.name];
  const dispatch = useDispatch();
  const address = useSelector(getAuthUrl);
  const isFetching = useSelector(getIsFetchingAuthUrl);
  /** Before that, the store holds the address of an earlier visit. */
  const [isAsked, setIsAsked] = useState(false);
  // Set by an answer without a code, and cleared by the next press or by an answer that has one.
  const [isRefused, setIsRefused] = useState(false);
  // Filled by the effect after the first render and empty until then, which is why logIn reaches
  // it with an optional call.
  const signIns = useRef<ReturnType<typeof createSignIns>>(undefined);

  // An answer without a code sets the refusal and navigates nowhere. A code is wrapped in Secret
  // before it goes into the screen's props, so that it doesn't travel there as a plain string.
  const take = useEffectEvent(({ code }: SignInAnswer) => {
    setIsRefused(!code);
    if (code) void corvelNavigate.push(screens.register, { code: new Secret(code) });
  });
  // From here on isBusy no longer rests on isAsked but on isFetching, so the request has to be
  // dispatched before the flag is set.
  const ask = useEffectEvent(() => {
    dispatch(fetchAuthUrl());
    setIsAsked(true);
  });
  // Runs once per mount, so that later renders neither replace the sign-ins nor request another
  // address. The effect events still see the current props. Ending on unmount belongs to the same
  // object that was opened here.
  useEffect(() => {
    const opened = createSignIns((answer) => take(answer));
    signIns.current = opened;
    ask();
    return opened.end;
  }, []);

  const isVisible = useIsScreenVisible();
  const { isRegistering, awaitEnd } = useRegistration(link);
  // As an effect event it can stay out of the dependencies below, so the wait starts when
  // isLinking changes and not with each new awaitEnd.
  const follow = useEffectEvent(awaitEnd);
  // The user has turned back from it. Another sign-in would link the accounts twice.
  const isLinking = isVisible && isRegistering;
  // While the register page lies on top, isLinking is false and that page does the waiting. Once
  // the user is back here, this effect takes over, and the result still leads to success or
  // failure.
  useEffect(() => {
    if (isLinking) follow();
  }, [isLinking]);

  // On the first render isAsked is false, so the button is loading even if the store already holds
  // an address.
  const isBusy = isFetching || !isAsked || isLinking;
  // A busy page counts as able to log in, because its address can't be judged yet. Otherwise the
  // error and the label for another try would flash up during each request. Once the request is
  // over without an address that can be opened, this turns false.
  const canLogIn = isBusy || canOpenLink(address);
  const logIn = () => {
    setIsRefused(false);
    dispatch(trackAction(views.LINK_ACCOUNT_SCREEN, eventActions.TAP_LOGIN));
    // Uses the address of this render, so it has to come before the request for the next one.
    signIns.current?.open(address);
    // The next attempt needs an address of its own, and has to have it before the press.
    dispatch(fetchAuthUrl());
  };
  // A missing address outranks a refusal. With canLogIn true and no refusal the value is false,
  // and LogIn then renders no text; with a refusal it is the refused message.
  const problem = canLogIn ? isRefused && messages.refused : messages.addressFailed;
  // When the address has failed, a press only requests a new one. It opens nothing, and the user
  // presses again once the button has its usual label back.
  const button = {
    text: canLogIn ? login.loginButton : messages.askAgain,
    hint: a11yMessages.a11yContinue,
    isLoading: isBusy,
    onPress: canLogIn ? logIn : () => void dispatch(fetchAuthUrl()),
  };
  return { problem, button };
}

function LogIn({ link }: { link: AccountLink }) {
  const { login, logo, tipAddress } = link;
  const openPage = useOpenConfiguredPage();
  const { problem, button } = useLogIn(link);
  // The alert's View stays in place while its text comes and goes, so a message appears inside a
  // region that is already there.
  return (
    <StepPage
      picture={<View style={styles.logo}>{logo}</View>}
      isShort
      title={login.title}
      body={[login.body]}
      buttons={[button]}
      backAction={() => void corvelNavigate.pop()}
    >
      <View style={styles.tip}>
        <FormattedTextLink
          message={login.tip}
          BaseText={TextRegular2}
          ActiveText={UnderlinedTextRegular2}
          onPressEvents={[() => openPage(tipAddress)]}
        />
      </View>
      <View role="alert">{problem && <TextMedium2 style={styles.problem}>{problem}</TextMedium2>}</View>
    </StepPage>
  );
}

/** Leads to the maker's own page, on which the user signs in. That is for one home. */
export function LoginPage({ link }: { link: AccountLink }) {
  useTrackView(link.views.LINK_ACCOUNT_SCREEN);
  // The home's id as key remounts LogIn when the home changes. That ends the old sign-ins, drops a
  // refusal and requests a new address. The view is tracked outside LogIn, so the remount alone
  // doesn't start that hook anew.
  return <LogIn key={useSelector(getCurrentHomeId)} link={link} />;
}

/**
 * The two hex digits added at the end are the opacity: 1A is 26 of 255, about a tenth. This works
 * only if the theme writes the colour as # and six digits.
 */
const PALE_SAPPHIRE = `${theme.colors.sapphire}1A`;

const styles = StyleSheet.create({
  // So that it isn't drawn larger than it is known.
  logo: { padding: size.ss8 },
  tip: { padding: size.ss6, borderRadius: 10, backgroundColor: PALE_SAPPHIRE },
  problem: { marginTop: size.ss6, color: theme.colors.cranberry },
});
