import "@/theme/lazy-styles";
import "./features";
import { createRoot } from "react-dom/client";
import { followOtherWindows } from "@/app/other-windows";
import { chooseFirstScreen, finishStart, openApp, openIncomingLink } from "@/app/start-up";
import type { Screen } from "@/navigation/screen-table";
import { loadShownScreens, StackView } from "@/navigation/stack-view";
import { followLinks } from "@/phone/incoming-links";
import { followLine } from "@/phone/line";
import { allowHttpLinks } from "@/phone/open-link";
import { simulatePhone } from "@/phone/simulated-phone";
import { isWithoutScreen } from "@/phone/without-screen";
import { WaitingScreen } from "@/screens/shell/waiting-screen";
import { withProvider } from "@/screens/shell/with-provider";
import { getEnv, getEnvironmentName, getIdentityClientId } from "@/state/config/environments";

/** Brings the last session back and draws the first screen. The phone's storage must be open. */
export async function run(isOldDataLeft: boolean): Promise<void> {
  if (isOldDataLeft) {
    const { moveOldData } = await import("@/storage/move-old-data");
    await moveOldData(getIdentityClientId());
  }
  const phoneUrl = getEnv()?.phoneUrl;
  // Before the store, whose workflows ask the phone's services at once.
  if (phoneUrl) {
    simulatePhone(String(phoneUrl));
    followLine("task", async (call) => (await import("@/app/outside-calls")).answerCall(call));
  }
  const store = await openApp();
  allowHttpLinks(getEnvironmentName() === "local");
  if (isWithoutScreen) {
    followOtherWindows(store);
    await finishStart(store);
    return;
  }
  const wrap = (screen: Screen, id: string) => withProvider(screen, store, id);
  const page = document.getElementById("root");
  if (!page) throw new Error("The page has no root element");
  await chooseFirstScreen(store);
  await loadShownScreens(wrap);
  createRoot(page).render(<StackView wrap={wrap} Waiting={WaitingScreen} />);
  followOtherWindows(store);
  await finishStart(store);
  followLinks((link) => openIncomingLink(store, link));
  // If this code can't be loaded, the next launch just begins with an empty screen.
  const picture = await import("@/app/launch-picture").catch(() => undefined);
  picture?.keepLaunchPicture(store);
}
