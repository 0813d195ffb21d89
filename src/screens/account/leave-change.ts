import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";

const STARTS: readonly string[] = [screenIds.accountDetails, screenIds.accountSecurity];

/** Leaves all pages of a change, for the page on which it began. There is none when a link has opened the first. */
export function leaveChange(): Promise<void> {
  const start = corvelNavigate.screenIdStack.findLast((id) => STARTS.includes(id));
  return start ? corvelNavigate.popTo(start) : corvelNavigate.popToRoot();
}
