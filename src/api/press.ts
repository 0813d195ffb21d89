import { appState } from "@/phone/app-state";
import { steadyNow } from "@/phone/clock";
import { isNetworkOnline } from "@/phone/network";
import { followSession } from "./session-access";

/** As long as a user still thinks of what they have pressed. */
export const LONGEST_PRESS = 30_000;

/** What somebody has asked for. It may have to wait, or the phone may sleep, before it is sent. */
export interface Press {
  readonly pressedAt: number;
  /** From when on it ages. `waitForTurn` moves that on. */
  at: number;
  /** Whoever presses without a network is told so, and has to press again. */
  wasOnline: boolean;
  isSameSession: () => boolean;
}

export function notePress(): Press {
  const pressedAt = steadyNow();
  return { pressedAt, at: pressedAt, wasOnline: isNetworkOnline.get(), isSameSession: followSession() };
}

/** From now on it ages by itself, also while `waitForTurn` keeps the press young for what still waits. */
export const ageAlone = (press: Press): Press => ({ ...press });

/** The clock goes on while the phone sleeps, unlike timers. */
export const getAge = ({ at }: Pick<Press, "at">) => steadyNow() - at;

/** Whether it may still be sent: nobody expects what they pressed long ago, or what somebody else did. */
export const isInTime = (press: Press) => getAge(press) < LONGEST_PRESS && press.isSameSession();

/** Whether somebody else may have set the same since, and seen it done. */
export const hasWaitedLong = ({ pressedAt }: Press) => getAge({ at: pressedAt }) > LONGEST_PRESS;

/** Between two looks at whether the phone is awake. */
export const BEAT = 1000;

/**
 * Waits until what comes first has ended, however long that takes: whoever watches the app still expects the rest. Meanwhile
 * a press ages only while they look away, the phone sleeps, as no timer runs then, or there is no network.
 */
export async function waitForTurn<T>(press: Press, earlier: Promise<T>): Promise<T> {
  const renew = () => {
    if (!isInTime(press)) clearInterval(timer);
    else if (appState.get() === "active" && isNetworkOnline.get()) press.at = steadyNow();
  };
  const timer = setInterval(renew, BEAT);
  try {
    return await earlier;
  } finally {
    clearInterval(timer);
    renew();
  }
}

export const tooLate = () => new Error("It was pressed too long ago");
