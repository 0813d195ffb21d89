/*
 * Takes the credentials, dispatches the sign-in and follows its outcome through the store. The
 * action returns nothing to this screen: selectors report progress, alerts and challenges, and
 * each one that turns true triggers one navigation. Alerts do double duty, as messages and as the
 * signal to empty the password field. The form, its links and the keyboard's submit are all held
 * back by the same entering state.
 */
import { lazy, Suspense, useEffect, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { prepareSignIn } from "@/api/identity/identity-client";
import { Alert } from "@/components/alert/alert";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { Spacer } from "@/components/screen/spacer";
import { WidthContainer } from "@/components/screen/width-container";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { appInfo } from "@/phone/app-info";
import { loadCode } from "@/phone/installed-app";
import { dismissAllAlerts } from "@/state/alerts/actions";
import { getAlertItems } from "@/state/alerts/selectors";
import { loginScreenName } from "@/state/analytics/screen-names";
import { attemptLogIn, resetLoginAttempts } from "@/state/application/actions";
import {
  getIsAppReadyLoggedIn,
  getIsEmailOTPLoginChallengeRequested,
  getIsLoggingIn,
  getIsMFAChallengeRequested,
  getLoginAttempts,
} from "@/state/application/selectors";
import { loginStatuses } from "@/state/application/sign-in-workflows";
import { getIsTokenLoginInProgress } from "@/state/authentication/selectors";
import { getIsOnline } from "@/state/network/selectors";
import { TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { LoginFormLinks } from "./login-form-links";
import { LoginInputs } from "./login-inputs";
import { Logo } from "./logo";
import { messages } from "./messages";
import { useOnRise } from "./use-on-rise";

/**
 * Reaching this number is enough: the offer of help comes at 3, not at 4.
 */
const MOST_ATTEMPTS = 3;

/**
 * False outside development builds, so the options are neither rendered nor their code requested
 * there.
 */
const LoginOptions =
  appInfo.isDevelopmentBuild &&
  lazy(async () => ({ default: (await import("./login-options")).LoginOptions }));

/** Loaded late, since only a sign-in with a token from the support shows it. */
const LoadingData = lazy(async () => ({
  default: (await loadCode(() => import("@/components/loading/loading-data"))).LoadingData,
}));

/** The root of the signed-out app. */
export function LoginScreen() {
  const dispatch = useDispatch();
  const alerts = useSelector(getAlertItems);
  const alertCount = alerts.length;
  // An expired password is recognised by the id of its alert; there is no separate flag for it.
  const isPasswordExpired = alerts.some(({ id }) => id === loginStatuses.RESET_PASSWORD);
  const isLoggingIn = useSelector(getIsLoggingIn);
  const isAppReadyLoggedIn = useSelector(getIsAppReadyLoggedIn);
  const isMFAChallengeRequested = useSelector(getIsMFAChallengeRequested);
  const isEmailOTPChallengeRequested = useSelector(getIsEmailOTPLoginChallengeRequested);
  const isTokenLoginInProgress = useSelector(getIsTokenLoginInProgress);
  const hasExceededMaxAttempts = useSelector(getLoginAttempts) >= MOST_ATTEMPTS;
  const [username, setUsername] = useState("");
  const [password, setPassword] = useState("");
  const credentials = { username: username.trim().toLowerCase(), password: password.trim() };
  const hasInvalidCredentials = !credentials.username || !credentials.password;

  useTrackView(loginScreenName);

  // The selector stands first so that its hook runs whatever the username is.
  const isTyping = useSelector(getIsOnline) && username !== "";
  useEffect(() => {
    // Depends on the boolean and not on the text, so it runs at the first character and not at
    // each one. It runs again if the field is emptied and refilled, or the connection returns.
    if (isTyping) prepareSignIn();
  }, [isTyping]);

  // Waits for a change to "signed in": during a sign-out the store still says so when this screen shows.
  useOnRise(isAppReadyLoggedIn, () => void corvelNavigate.goHome());

  // Both challenge screens are pushed on top of this one. A flag must fall to false before it can
  // open its screen again.
  useOnRise(isMFAChallengeRequested, () => void corvelNavigate.push(screenIds.mfaSMSVerificationCode));
  useOnRise(isEmailOTPChallengeRequested, () => void corvelNavigate.push(screenIds.mfaEmailVerificationCode));
  useOnRise(
    isPasswordExpired,
    () => void corvelNavigate.push(screenIds.forgottenPassword, { email: username, passwordExpired: true }),
  );
  // The count is reset only after the dialog is answered. The reset also takes the value back
  // below the limit, without which it could never rise a second time.
  useOnRise(hasExceededMaxAttempts, async () => {
    const { offerHelp } = await loadCode(() => import("./offer-help"));
    const wantsHelp = await offerHelp();
    dispatch(resetLoginAttempts());
    if (wantsHelp) await corvelNavigate.push(screenIds.loginHelp);
  });

  // A failed attempt shows as an alert; the password is typed anew.
  useEffect(() => {
    // Runs when the count changes to anything above zero, such as 0 to 1 or 1 to 2; the drop to
    // zero leaves the password alone.
    if (alertCount > 0) setPassword("");
  }, [alertCount]);

  // The home takes a moment to draw.
  const isEntering = isLoggingIn || isAppReadyLoggedIn;
  const attemptLogin = () => {
    // The button alone can't guard this, since Enter in the password field calls it directly and a
    // loading button still takes presses.
    if (hasInvalidCredentials || isEntering) return;
    // Clears old messages before the new try. It also lets the count rise from zero at the next
    // failure, which is what empties the password.
    if (alertCount > 0) dispatch(dismissAllAlerts());
    dispatch(attemptLogIn(credentials));
  };
  // Stands below all hooks, because an early return above any of them would change their number
  // between renders. The effects keep running meanwhile, so the way home still works.
  if (isTokenLoginInProgress) {
    return (
      <Suspense>
        <LoadingData />
      </Suspense>
    );
  }
  // The alert sits outside the scroll view and so doesn't scroll away with the form. With
  // "handled", a tap on the button counts at once while the keyboard is open.
  return (
    <>
      <Alert />
      <ScrollView
        style={styles.page}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        <WidthContainer style={styles.form}>
          <Logo />
          <Spacer size={9} />
          <TextRegular3Center role="heading">{messages.title}</TextRegular3Center>
          <Spacer size={7} />
          <LoginInputs
            username={username}
            password={password}
            setUsername={setUsername}
            setPassword={setPassword}
            enabled={!isEntering}
            onSubmit={attemptLogin}
          />
          <Spacer size={8} />
          <Button
            message={messages.login}
            onPress={attemptLogin}
            isDisabled={hasInvalidCredentials}
            isLoading={isEntering}
            a11yMessage={
              hasInvalidCredentials ? [messages.login, messages.voiceoverLoginButton] : messages.login
            }
          />
          <Spacer size={7} />
          <LoginFormLinks isDisabled={isEntering} />
          {LoginOptions && (
            <Suspense>
              <LoginOptions />
            </Suspense>
          )}
        </WidthContainer>
      </ScrollView>
    </>
  );
}

/**
 * flexGrow lets the content fill the page, so a short form is centred and a tall one can still
 * scroll.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: theme.colors.white },
  content: { flexGrow: 1, justifyContent: "center" },
  form: { paddingHorizontal: size.ss8, paddingVertical: size.ss9 },
});
