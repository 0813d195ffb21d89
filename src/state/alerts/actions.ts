import { createAction } from "@reduxjs/toolkit";
import type { ScreenFor } from "@/navigation/screen-props";
import { now } from "@/phone/clock";
import type { MessageDescriptor, MessageValues } from "@/texts/messages";
import type { Attempt } from "./attempts";

export const alertTypes = {
  INFO: "INFO",
  SUCCESS: "SUCCESS",
  WARNING: "WARNING",
  ERROR: "ERROR",
  HIDDEN: "HIDDEN",
} as const;
export type AlertType = keyof typeof alertTypes;

export interface CallToAction {
  type: string;
  payload?: unknown;
  label: MessageDescriptor;
  navigation?: { route: ScreenFor<{ id: string }>; options: { id: string } };
  /** Can dismiss its own alert, and others by their ids. */
  onPress?: (dismiss: (id?: string) => void) => void;
}

export interface AlertText extends MessageDescriptor {
  isInternalLink?: boolean;
  linkHref?: ScreenFor<{ productId: string }>;
  passProps?: { productId: string };
  href?: string;
}

export interface AlertRequest {
  /** A fixed id lets the owner dismiss the alert later. */
  id?: string;
  text?: AlertText;
  title?: MessageDescriptor;
  type?: AlertType;
  /** Stays until it is dismissed by id. */
  isPersistent?: boolean;
  /** Shown by every banner, also by one that lists the alerts it shows. */
  isGeneric?: boolean;
  cta?: CallToAction[];
  dismissLabel?: MessageDescriptor;
  suppressTracking?: boolean;
  intlValues?: MessageValues;
  expiryMs?: number;
  /** What it tells the end of. The next attempt at the same takes it away. */
  attempt?: Pick<Attempt, "keys" | "getIsMade"> & { endedAt: number };
}

export interface AlertItem extends AlertRequest {
  id: string;
  contentId: string;
  type: AlertType;
  isPersistent: boolean;
  isGeneric: boolean;
}

export const UNKNOWN_ALERT_ID = "UNKNOWN_ALERT_ID";

export const requestAlert = createAction("corvel/alerts/REQUEST_ALERT", (request: AlertRequest) => {
  const type = request.type ?? alertTypes.INFO;
  const { id: textId = UNKNOWN_ALERT_ID, values = {} } = request.text ?? request.title ?? {};
  // The same words about two people are two alerts. One with a fixed id is one, whatever it tells.
  const contentId = request.id === undefined ? [textId, ...Object.values(values)].join("_") : textId;
  const payload: AlertItem = {
    ...request,
    type,
    contentId,
    id: request.id ?? `${contentId}_${type}_${Math.floor(now() / 1000)}`,
    isPersistent: request.isPersistent ?? false,
    isGeneric: request.isGeneric ?? request.id === undefined,
  };
  return { payload };
});
/** Tells the user that something went wrong. */
export const requestErrorAlert = (text: AlertText) => requestAlert({ text, type: alertTypes.ERROR });
export const dismissAlert = createAction("corvel/alerts/DISMISS_ALERT", (id: string) => ({
  payload: { id },
}));
export const dismissAllAlerts = createAction("corvel/alerts/DISMISS_ALL_ALERTS");

/** A short message that shows for a moment. */
export interface Toast {
  id: string;
  message: MessageDescriptor | string;
  /** Tells good news from bad. */
  isHappy: boolean;
  /** As for alerts. */
  attempt?: AlertRequest["attempt"];
}

export const requestToast = createAction<Toast>("corvel/alerts/REQUEST_TOAST");
/** The toast has been shown, and the next one follows. */
export const consumeToast = createAction<{ id: string }>("corvel/alerts/CONSUME_TOAST");
