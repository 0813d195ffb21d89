import { realNow } from "@/phone/clock";
import { followSession } from "./session-access";

/** As long as a user still thinks of what they have pressed. */
export const LONGEST_PRESS = 30_000;

/** Within that time, nobody sees what somebody else has changed, and takes it back. */
export const LONGEST_DOUBT = 5000;

/** What somebody has asked for. It may have to wait, or the phone may sleep, before it is sent. */
export interface Press {
  at: number;
  isSameSession: () => boolean;
}

export const notePress = (): Press => ({ at: realNow(), isSameSession: followSession() });

/** The clock goes on while the phone sleeps, unlike timers. */
export const getAge = ({ at }: Pick<Press, "at">) => realNow() - at;

/** Whether it may still be sent: nobody expects what they pressed long ago, or what somebody else did. */
export const isInTime = (press: Press) => getAge(press) < LONGEST_PRESS && press.isSameSession();

/**
 * Of several requests, one was taken. The rest belongs to the same press, however slow the service is: half of it is what
 * nobody wants.
 */
export function prolong(press: Press): void {
  if (isInTime(press)) press.at = realNow();
}

export const tooLate = () => new Error("It was pressed too long ago");
