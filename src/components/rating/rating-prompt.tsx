/*
 * Asks for a store rating once the screen has stayed visible for two seconds, and draws nothing
 * itself. One effect loads the install time into state and another runs the timer, which calls
 * `ask` to check the conditions. Off iOS a dialog comes before the store's request; on iOS the
 * request is made directly. Both a refusal and a finished request save the current time under
 * `APP_RATING_SEEN_AT`.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { now } from "@/phone/clock";
import { showDialog } from "@/phone/dialogs";
import { isIos } from "@/phone/profile";
import { getFirstInstallTime, requestStoreReview } from "@/phone/store-review";
import { trackAction } from "@/state/analytics/actions";
import { setAppSettings } from "@/state/app-settings/actions";
import { APP_RATING_SEEN_AT } from "@/state/app-settings/keys";
import { getAppRatingCheckFirstInstalledDate, getShowAppRatingPrompt } from "@/state/application/selectors";
import { formatMessage } from "@/texts/format-message";
import { messages as general } from "@/texts/general";
import { defineMessages } from "@/texts/messages";

const messages = defineMessages({
  title: { id: "app-rating.title", defaultMessage: "Enjoying Corvel?" },
  message: {
    id: "app-rating.message",
    defaultMessage: "We'd really appreciate it if you took a moment to rate us in the Google Play Store",
  },
  rate: { id: "app-rating.rate", defaultMessage: "Rate app" },
});

const WAIT_MS = 2000;
const WEEK = 7 * 24 * 60 * 60 * 1000;
const LEAST_WEEKS = 2;

/**
 * Only full weeks count: 13 days round down to 1 and are too new, 14 days give 2 and pass.
 */
const isTooNew = (installedAt: number) => Math.floor((now() - installedAt) / WEEK) < LEAST_WEEKS;

/**
 * The answer is the index of the pressed button, so 1 is "Rate app" and any other result counts as
 * a refusal.
 */
const wantsToRate = async () =>
  (await showDialog({
    title: formatMessage(messages.title),
    message: formatMessage(messages.message),
    buttons: [formatMessage(general.cancel), formatMessage(messages.rate)],
  })) === 1;

/** Asks for a rating once its screen has shown for a moment, when it is a good time for that. */
export function RatingPrompt({ analyticsMessage }: { analyticsMessage: string }) {
  const dispatch = useDispatch();
  const isVisible = useIsScreenVisible();
  const showPrompt = useSelector(getShowAppRatingPrompt);
  const checkInstallDate = useSelector(getAppRatingCheckFirstInstalledDate);
  // Zero means that the install time is not known yet, and `ask` does nothing until it is.
  const [installedAt, setInstalledAt] = useState(0);

  useEffect(() => {
    if (checkInstallDate) void getFirstInstallTime().then(setInstalledAt);
  }, [checkInstallDate]);

  // An effect event reads the values of the latest render, so the timer does not check outdated
  // ones.
  const ask = useEffectEvent(async () => {
    if (!showPrompt || !checkInstallDate || !installedAt || isTooNew(installedAt)) return;
    const recordAnswer = () => dispatch(setAppSettings({ [APP_RATING_SEEN_AT]: now() }));
    // A refusal is recorded too, but returns before the store request and the analytics action.
    if (!isIos() && !(await wantsToRate())) {
      recordAnswer();
      return;
    }
    // However it ends, the user has been asked.
    await requestStoreReview().catch(() => undefined);
    recordAnswer();
    dispatch(trackAction(analyticsMessage, ""));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change lets the user settle anew
  useEffect(() => {
    if (!isVisible) return;
    const timer = setTimeout(() => ask(), WAIT_MS);
    return () => clearTimeout(timer);
  }, [isVisible, showPrompt, checkInstallDate, installedAt, analyticsMessage]);
  return null;
}
