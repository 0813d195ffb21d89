/*
 * Shows in one line whether the app is offline, is updating, or how long ago the home was loaded.
 * `LastUpdated` takes these facts from the store and hands them to `LastUpdatedComponent`, which
 * turns the load time into an age and the age into a message. `useNow` draws the line again at an
 * interval, so that the age grows without any change in the store.
 */
import { useEffect, useReducer } from "react";
import { useSelector } from "react-redux";
import { getA11yQAProps, type SpokenText } from "@/components/accessibility/a11y-props";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { now } from "@/phone/clock";
import { getHomeState } from "@/state/homes/feature-selectors";
import { getHasNoHome } from "@/state/homes/selectors";
import { getIsOnline } from "@/state/network/selectors";
import { useStored } from "@/state/use-stored";
import { messages } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import { Text } from "@/theme/text";

interface LastUpdatedProps {
  isOnline: boolean;
  isPolling: boolean;
  /** In milliseconds; nothing before the first load. */
  refreshFinishedAt?: number;
  a11yHint?: SpokenText;
}

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const WEEK = 7 * DAY;

/**
 * Rounds to the nearest whole number: 89 seconds are 1 minute, 90 are 2.
 */
const atLeastOne = (count: number) => Math.max(1, Math.round(count));

/** How long ago the home was read, in seconds, as a text. */
function getAgeMessage(age?: number): MessageDescriptor {
  const { updatedXMinutesAgo, updatedXHoursAgo, updatedXDaysAgo, updatedXWeeksAgo } = messages;
  if (age === undefined) return messages.notUpdatedYet;
  // A negative age, as when the clock was set back, also ends up here.
  if (age < 30) return messages.updatedJustNow;
  if (age < MINUTE) return messages.updated30secs;
  // The unit is chosen before rounding, so 3599 seconds read as 60 minutes, not as 1 hour.
  if (age < HOUR) return { ...updatedXMinutesAgo, values: { minutes: atLeastOne(age / MINUTE) } };
  if (age < DAY) return { ...updatedXHoursAgo, values: { hours: atLeastOne(age / HOUR) } };
  if (age < WEEK) return { ...updatedXDaysAgo, values: { days: atLeastOne(age / DAY) } };
  return { ...updatedXWeeksAgo, values: { weeks: atLeastOne(age / WEEK) } };
}

/** The time, renewed at that interval while somebody looks, and with all else that is drawn anew. */
function useNow(interval: number): number {
  const isVisible = useIsScreenVisible();
  // The count itself is never read; raising it only makes React draw again.
  const [, renew] = useReducer((renewals: number) => renewals + 1, 0);
  useEffect(() => {
    if (!isVisible) return;
    // No timer runs while the screen is hidden, so the text is renewed at once when it shows
    // again.
    renew();
    const timer = setInterval(renew, interval);
    return () => clearInterval(timer);
  }, [interval, isVisible]);
  return now();
}

export function LastUpdatedComponent(props: LastUpdatedProps) {
  const { isOnline, isPolling, refreshFinishedAt, a11yHint } = props;
  // Ticks each second while offline and polling, otherwise every 30 seconds.
  const time = useNow(!isOnline && isPolling ? 1000 : 30_000);
  const age = refreshFinishedAt && Math.floor((time - refreshFinishedAt) / 1000);
  // Being offline hides the other two states, and updating hides the age.
  const label = !isOnline ? messages.networkOffline : isPolling ? messages.updating : getAgeMessage(age);
  // React wants a `key` passed by itself, not within spread props.
  const { key, ...a11y } = getA11yQAProps({ hint: a11yHint });
  return (
    <Text key={key} {...a11y} {...{ dataSet: { passing: true } }} size={1} medium center>
      {label}
    </Text>
  );
}

/** How fresh the shown values of the home are. */
export function LastUpdated({ a11yHint }: { a11yHint?: SpokenText }) {
  const isOnline = useSelector(getIsOnline);
  // Not every form of `hub` has this field; where it is absent, nothing is polling.
  const isPolling = useStored(({ hub }) => "isPolling" in hub && hub.isPolling === true);
  const refreshFinishedAt = useStored((state) => getHomeState(state).products.loadedAt);
  if (useSelector(getHasNoHome)) return null;
  return (
    <LastUpdatedComponent
      isOnline={isOnline}
      isPolling={isPolling}
      refreshFinishedAt={refreshFinishedAt}
      a11yHint={a11yHint}
    />
  );
}
