/*
 * Takes an e-mail address and password, sends them off as an action and waits for the store to
 * show how it ended. In the display journey the sign-in is followed by linking the smart meter,
 * and both count as one wait. The end leads to the success page, the choice of an address, a toast
 * or the error modal. Entries and messages live in this component, while the token, the errors and
 * the progress come from selectors. Both signIn and linkAgain first dispatch and then call
 * awaitEnd, which has the outcome handled once the work is over.
 */
import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Touchable } from "@/components/accessibility/touchable";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import { useStatusBarHeight } from "@/components/layout/status-bar";
import { HEADER_HEIGHT } from "@/components/screen/header-height";
import { TextInput, type TextInputHandle } from "@/components/text-input/text-input";
import { Toast } from "@/components/toast/toast";
import { Secret } from "@/log/secret";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { trackAction } from "@/state/analytics/actions";
import { openWeb } from "@/state/application/actions";
import { emailRegex } from "@/state/authentication/password-rules";
import { getConfigText } from "@/state/config/selectors";
import * as actions from "@/state/supplier-link/actions";
import * as errors from "@/state/supplier-link/errors";
import * as link from "@/state/supplier-link/selectors";
import { useRequestEnd } from "@/state/use-request-end";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { type ErrorKind, ErrorModal, errorModals } from "./error-modal";
import { logError } from "./log-error";
import { loginMessages as messages } from "./messages";
import { SupplierLogo } from "./supplier-logo";
import { eventIds, getQVScreenIds, type JourneyProps } from "./tracking";

/**
 * Only refused credentials get their own text. Any other error, a new one included, falls back to
 * the system text.
 */
const toastOf = (tokenError?: errors.TokenError) =>
  tokenError === errors.LOGIN_ATTEMPT_FAILED
    ? messages.loginCredentialsErrorToast
    : messages.loginSystemErrorToast;

/** Those that no other entry would mend get more than a toast. */
const modalOf: Partial<Record<errors.TokenError, ErrorKind>> = {
  [errors.ACCOUNT_LOCKED]: errorModals.LOCKED,
  [errors.SYSTEM_FAILURE]: errorModals.UNAVAILABLE,
};

/** Signs in to the account at the energy supplier, and in the set-up of an energy display links it. */
export function Login({ isCADJourney }: JourneyProps) {
  const dispatch = useDispatch();
  const { qvLogin } = getQVScreenIds({ isCADJourney });
  useTrackView(qvLogin);
  const [email, setEmail] = useState("");
  const [password, setPassword] = useState("");
  // Set only by a press on sign-in, so nobody is told off while still typing. The next change to
  // the address clears it.
  const [isRefused, setIsRefused] = useState(false);
  // ErrorModal needs a kind even while closed, so LINKING here is just a start value. Closing
  // keeps the last kind, so the texts don't change while the modal goes away.
  const [modal, setModal] = useState<{ isOpen: boolean; type: ErrorKind }>({
    isOpen: false,
    type: "LINKING",
  });
  const [toast, setToast] = useState<MessageDescriptor>();
  const statusBarHeight = useStatusBarHeight();
  const passwordInput = useRef<TextInputHandle>(null);
  const resetAddress = useStored(getConfigText, "qvo:resetPasswordURL");
  const reference = useStored(getConfigText, "qvo:issueReference");

  const accessToken = useSelector(link.getAccessToken);
  const tokenError = useSelector(link.getAccessTokenError);
  const linkingError = useSelector(link.getSmartMeterLinkingError);
  const isLinked = useSelector(link.getSmartMeterAccountLinked);
  const isFetching = useSelector(link.getFetchingToken);
  // The useSelector call has to stay on the left of the "or". On the right it would be skipped
  // while the token is being fetched, and React needs the same hooks on every render.
  const isBusy = Boolean(useSelector(link.getSmartMeterAccountLinking)) || isFetching;

  const tellError = (error: errors.TokenError) => {
    dispatch(trackAction(qvLogin, eventIds.loginFailed));
    setToast(toastOf(error));
    // A wrong entry is the user's to mend and isn't reported. An ACCOUNT_LOCKED, for example, gets
    // the system toast, a report and the LOCKED modal.
    if (error !== errors.LOGIN_ATTEMPT_FAILED) logError({ accessTokenError: error, reference });
    const type = modalOf[error];
    if (type) setModal({ isOpen: true, type });
  };
  const awaitEnd = useRequestEnd(isBusy, () => {
    // The token error comes first, since without a token there was nothing to link. Outside the
    // display journey the sign-in alone is enough, so isLinked doesn't matter there. In it,
    // several addresses are a question to the user and not a failure; whatever remains opens the
    // LINKING modal.
    if (tokenError) tellError(tokenError);
    else if (isLinked || !isCADJourney) {
      // Emptied on success, so that the password doesn't stay in this page's state.
      setPassword("");
      void corvelNavigate.push(screenIds.qvAccountSuccess, { isCADJourney });
    } else if (linkingError === errors.MULTIPLE_ADDRESSES) {
      void corvelNavigate.push(screenIds.qvAccountAddressSelection, { isCADJourney });
    } else setModal({ isOpen: true, type: errorModals.LINKING });
  });

  // Blanks around the address are dropped before any check, so an entry of two blanks counts as
  // empty. The password is taken as typed, since blanks may belong to it.
  const username = email.trim();
  const signIn = () => {
    // The button is disabled for empty fields, but the keyboard's done key calls this too and
    // knows nothing of the button. The check on isBusy keeps a second request from starting beside
    // the first.
    if (isBusy || username === "" || password === "") return;
    if (!emailRegex.test(username)) {
      setIsRefused(true);
      return;
    }
    const login = isCADJourney ? actions.qvoSmartMeterLogin : actions.qvoHeatingLogin;
    // A toast from the last attempt would otherwise still show during this one.
    setToast(undefined);
    // The password goes into the action wrapped in a Secret and not as a plain string.
    dispatch(login({ username, password: new Secret(password) }));
    awaitEnd();
  };
  const linkAgain = () => {
    // Repeats only the linking, with the token from the sign-in, so the user needn't enter
    // anything again. Without a token nothing is sent, and the form is there for a new sign-in.
    if (!accessToken) return;
    dispatch(actions.qvoSmartMeterLinkAccount({ accessToken }));
    awaitEnd();
  };
  const resetPassword = () => {
    dispatch(trackAction(qvLogin, eventIds.forgotPassword));
    dispatch(openWeb(resetAddress));
  };
  return (
    <>
      <FormPage
        title={messages.loginTitle}
        actions={
          <Button
            message={messages.loginButton}
            onPress={signIn}
            isLoading={isBusy}
            isDisabled={username === "" || password === ""}
          />
        }
      >
        <SupplierLogo />
        {/* One form, so that the browser fills both fields together. */}
        <View role="form" style={styles.fields}>
          <TextInput
            label={messages.loginEmail}
            value={email}
            onChangeText={(text) => {
              // The text is stored untrimmed, so that the field shows just what was typed.
              setEmail(text);
              setIsRefused(false);
            }}
            error={isRefused ? messages.loginEmailError : undefined}
            editable={!isBusy}
            autoComplete="username"
            autoCapitalize="none"
            autoCorrect={false}
            keyboardType="email-address"
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => passwordInput.current?.focusInput()}
            qaName="input.qv-email"
          />
          <TextInput
            ref={passwordInput}
            label={messages.loginPassword}
            value={password}
            onChangeText={setPassword}
            editable={!isBusy}
            autoComplete="current-password"
            autoCapitalize="none"
            autoCorrect={false}
            secureTextEntry
            returnKeyType="done"
            onSubmitEditing={signIn}
            qaName="input.qv-password"
          />
        </View>
        <Touchable
          a11y={{ role: "link", label: messages.loginForgotPassword }}
          onPress={resetPassword}
          style={styles.link}
        >
          <TextMedium2 style={styles.linkText}>{messages.loginForgotPassword}</TextMedium2>
        </Touchable>
      </FormPage>
      {toast && (
        <Toast
          isHappy={false}
          message={toast}
          top={statusBarHeight + HEADER_HEIGHT}
          onHide={() => setToast(undefined)}
        />
      )}
      <ErrorModal
        {...modal}
        isCADJourney={isCADJourney}
        onClose={() => setModal({ ...modal, isOpen: false })}
        onRetry={linkAgain}
      />
    </>
  );
}

const styles = StyleSheet.create({
  fields: { gap: size.ss5 },
  link: { minHeight: 44, alignSelf: "flex-start", justifyContent: "center" },
  linkText: { color: theme.colors.slate, textDecorationLine: "underline" },
});
