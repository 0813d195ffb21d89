import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";

/** Closes the page that proves the phone number. The user may have done so meanwhile: what shows then stays. */
export async function closeVerification(): Promise<void> {
  if (corvelNavigate.openModals.includes(screenIds.accountVerifyNumber)) await corvelNavigate.dismissModal();
}
