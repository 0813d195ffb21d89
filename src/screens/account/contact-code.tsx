import { useEffect, useEffectEvent, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import {
  CONFLICT,
  INVALID_VERIFICATION_CODE,
  LIMIT_EXCEEDED,
  TOO_MANY_REQUESTS,
} from "@/api/platform-errors";
import { APIError, isTold, UnansweredError } from "@/api/request";
import { useTrackView } from "@/components/analytics/use-track-view";
import { CodeForm } from "@/parts/verification-code/code-form";
import { messages as codeMessages } from "@/parts/verification-code/messages";
import {
  getOneMinuteFromNowAsTimestamp,
  isLessThan60SecondsFromLastResend,
} from "@/parts/verification-code/resend-wait";
import { requestAlert } from "@/state/alerts/actions";
import { failureText } from "@/state/alerts/tell-failure";
import { trackAction } from "@/state/analytics/actions";
import { eventIds, screenIds as trackedIds } from "@/state/analytics/screen-names";
import { confirmCode, type FieldKey, fieldKeys, verifyContact } from "@/state/user/actions";
import { contactErrors } from "@/state/user/messages";
import { isConflict } from "@/state/user/refusals";
import { getUserEmail } from "@/state/user/selectors";
import { CookieStore } from "@/storage/cookie-store";
import type { MessageDescriptor } from "@/texts/messages";
import { editMessages as messages } from "./messages";
import { VerificationConflict } from "./verification-conflict";

const RESEND_ALLOWED_SINCE = "retryResendAllowedSince";

export const getStoredResendTimestamp = () =>
  Number.parseInt(CookieStore.get(RESEND_ALLOWED_SINCE) ?? "", 10);

/** Where the last code went. Whoever comes back to the same address or number has it already. */
let lastSentTo: string | undefined;

export const getScreenId = (type: FieldKey) =>
  type === fieldKeys.EMAIL
    ? trackedIds.emailVerificationVerificationCode
    : trackedIds.mfaSetupVerificationCode;

/** What the user is told of a code that wasn't taken, by the service's word for it. */
const refusals: Partial<Record<string, MessageDescriptor>> = {
  [CONFLICT.code]: contactErrors.invalidEntry,
  [LIMIT_EXCEEDED.code]: codeMessages.tooManyAttempts,
  [TOO_MANY_REQUESTS.code]: codeMessages.tooManyAttempts,
};

function explain(reason: Error): MessageDescriptor {
  const { code, status } = reason instanceof APIError ? reason : {};
  // Some services say no more of a wrong code than that the request isn't right.
  const isWrong = code === INVALID_VERIFICATION_CODE.status;
  const text = isWrong ? codeMessages.wrongCode : codeMessages.unknownError;
  return failureText(reason, refusals[status?.[0]?.code ?? ""] ?? text);
}

interface ContactCodeProps {
  type: FieldKey;
  /** The new address or number. */
  value: string;
  onConfirmed: () => void;
  onPressBack?: () => void;
}

/** Proves with a code that a new address or number belongs to the user. */
export function ContactCode({ type, value, onConfirmed, onPressBack }: ContactCodeProps) {
  const dispatch = useDispatch();
  const email = useSelector(getUserEmail);
  const [isChecking, setIsChecking] = useState(false);
  const [explanation, setExplanation] = useState<MessageDescriptor>(codeMessages.sentTo);
  const [hasConflict, setHasConflict] = useState(false);
  const [error, setError] = useState<MessageDescriptor>();
  useTrackView(getScreenId(type));

  const showConflict = (reason: Error) => {
    if (isConflict(reason) && type !== fieldKeys.EMAIL) setHasConflict(true);
  };
  const send = (onSuccess?: () => void) => {
    CookieStore.set(RESEND_ALLOWED_SINCE, String(getOneMinuteFromNowAsTimestamp()));
    lastSentTo = value;
    setExplanation(codeMessages.sentTo);
    const onError = (reason: Error) => {
      // Nothing was sent, so there is nothing to wait for.
      CookieStore.remove(RESEND_ALLOWED_SINCE);
      setExplanation(reason instanceof UnansweredError ? messages.codeUnknown : messages.codeNotSent);
      showConflict(reason);
    };
    dispatch(verifyContact({ type, value, onSuccess, onError }));
  };
  const sendFirst = useEffectEvent(() => {
    if (lastSentTo !== value || !isLessThan60SecondsFromLastResend(getStoredResendTimestamp())) send();
  });
  useEffect(() => sendFirst(), []);

  const sendAnother = () => {
    const hasToWait = isLessThan60SecondsFromLastResend(getStoredResendTimestamp());
    dispatch(
      trackAction(getScreenId(type), hasToWait ? eventIds.tapResendInWaitLimit : eventIds.tapResendCode),
    );
    if (hasToWait) dispatch(requestAlert({ text: codeMessages.wait }));
    else send(() => dispatch(requestAlert({ text: codeMessages.resent })));
  };
  const submit = (code: string) => {
    setIsChecking(true);
    const onError = (reason: Error) => {
      setIsChecking(false);
      showConflict(reason);
      if (!isTold(reason)) setError({ ...explain(reason) });
    };
    dispatch(confirmCode({ type, value, code, onSuccess: onConfirmed, onError }));
  };

  if (hasConflict) return <VerificationConflict mobile={value} email={email} />;
  return (
    <CodeForm
      explanation={{ ...explanation, values: { value } }}
      isChecking={isChecking}
      error={error}
      clearError={() => setError(undefined)}
      onSubmit={submit}
      onResend={sendAnother}
      onPressBack={onPressBack}
      qaName="screen.account-details.verification-code"
    />
  );
}
