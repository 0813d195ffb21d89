import { now } from "./clock";
import { observedValue } from "./observed-value";
import { phoneProfile } from "./profile";

export interface StatusBar {
  /** The colour of its letters. */
  style: "light" | "dark";
  backgroundColor: string;
  isVisible: boolean;
}

export const DEFAULT_STATUS_BAR: StatusBar = {
  style: "dark",
  backgroundColor: "transparent",
  isVisible: true,
};

/** The bar with time and battery at the top of the phone, as the visible screen wants it. */
export const statusBar = observedValue(DEFAULT_STATUS_BAR);

const MINUTE = 60_000;
const time = () =>
  new Date(now()).toLocaleTimeString(phoneProfile.get().locales[0], {
    hour: "2-digit",
    minute: "2-digit",
    hourCycle: "h23",
  });

/** A real phone draws its own. A simulated one has none but this. */
function drawSimulatedBar(): void {
  const bar = document.createElement("div");
  bar.setAttribute("aria-hidden", "true");
  const draw = () => {
    const { style, backgroundColor, isVisible } = statusBar.get();
    bar.style.cssText = `position:fixed;inset:0 0 auto;z-index:2;height:${phoneProfile.get().insets.top}px;
      padding:0 24px;display:${isVisible ? "flex" : "none"};align-items:center;justify-content:space-between;
      box-sizing:border-box;pointer-events:none;font:600 13px system-ui,sans-serif;
      color:${style === "light" ? "#fff" : "#000"};background:${backgroundColor}`;
    bar.replaceChildren(time(), " ", "100 %");
  };
  draw();
  statusBar.subscribe(draw);
  setInterval(draw, MINUTE);
  document.body.append(bar);
}

if (phoneProfile.get().isSimulated) drawSimulatedBar();
