/*
 * Keeps the wish for each kind of news as a plain yes or no and translates it to and from the
 * service's form, where each kind has a list of channels. Both directions walk the same `options`
 * table, so a kind added to `notificationOptions` is covered in both.
 */
import type { WireNotificationPreferences } from "@/api/heating-costs";
import { notificationOptions, notificationTypes } from "./constants";

/** Of what the users of a home want to hear. */
export interface NotificationPreferences {
  /** Without it they hear of nothing. */
  enabled: boolean;
  preferences: Record<keyof typeof notificationOptions, boolean>;
}

/** What the user has touched of them. */
export interface PreferencesChange {
  enabled?: boolean;
  preferences?: Partial<NotificationPreferences["preferences"]>;
}

export const placeOfPreferences = (homeId: string) => `news of heating costs ${homeId}`;

/**
 * Whatever the change leaves out keeps its value, and an `enabled` of false still gets through
 * `??`.
 */
export const changePreferences = (
  { enabled, preferences }: NotificationPreferences,
  change: PreferencesChange,
): NotificationPreferences => ({
  enabled: change.enabled ?? enabled,
  preferences: { ...preferences, ...change.preferences },
});

const options = Object.entries(notificationOptions) as [keyof typeof notificationOptions, string][];

export const formatNotificationPreferencesToAPI = ({
  enabled,
  preferences,
}: NotificationPreferences): WireNotificationPreferences => ({
  enabled,
  preferences: Object.fromEntries(
    options.map(([name, wireName]) => [
      wireName,
      [preferences[name] ? notificationTypes.push : notificationTypes.none],
    ]),
  ),
});

/**
 * One channel other than "NONE" is enough for a yes. A kind that the service leaves out, or gives
 * an empty list, becomes false.
 */
export const readNotificationPreferences = ({
  enabled,
  preferences,
}: WireNotificationPreferences): NotificationPreferences => ({
  enabled,
  preferences: Object.fromEntries(
    options.map(([name, wireName]) => [
      name,
      preferences[wireName]?.some((channel) => channel !== notificationTypes.none) ?? false,
    ]),
  ) as NotificationPreferences["preferences"],
});
