/** The notifications that the phone shows over whatever is in front. */
export interface Banner {
  title: string;
  text?: string;
  onTap: () => void;
}

const STYLE = `
.phone-banners { position: fixed; z-index: 10; inset: 8px 8px auto; display: grid; gap: 8px; justify-items: center; pointer-events: none; }
.phone-banners button { pointer-events: auto; width: min(420px, 100%); border: 0; border-radius: 14px; padding: 12px 16px; text-align: left; font: calc(15px + var(--text-size-offset, 0px))/1.35 system-ui, sans-serif; color: #26323d; background: #fffffff2; box-shadow: 0 4px 24px #141c2440; cursor: pointer; touch-action: none; }
.phone-banners strong { display: block; }
`;

let area: HTMLElement | undefined;

function openArea(): HTMLElement {
  if (area?.isConnected) return area;
  const style = document.createElement("style");
  style.textContent = STYLE;
  area = document.createElement("aside");
  area.className = "phone-banners";
  area.setAttribute("aria-label", "Notifications");
  document.body.append(style, area);
  return area;
}

/** Far enough up for more than a tap. */
const SWEEP = 24;

/** A sweep up, or Escape, puts the banner away, as it may lie over what the user wants to press. */
function letPutAway(banner: HTMLElement, putAway: () => void) {
  let start = 0;
  const wayUp = ({ clientY }: PointerEvent) => Math.max(start - clientY, 0);
  banner.addEventListener("pointerdown", (event) => {
    start = event.clientY;
    banner.setPointerCapture(event.pointerId);
  });
  banner.addEventListener("pointermove", (event) => {
    if (banner.hasPointerCapture(event.pointerId)) banner.style.translate = `0 ${-wayUp(event)}px`;
  });
  banner.addEventListener("pointerup", (event) => {
    if (wayUp(event) >= SWEEP) putAway();
  });
  banner.addEventListener("lostpointercapture", () => {
    banner.style.translate = "";
  });
  banner.addEventListener("keydown", (event) => {
    if (event.key !== "Escape") return;
    event.stopPropagation();
    putAway();
  });
}

/** Shows a notification until it is tapped or swept away, or the time is over. */
export function showBanner({ title, text = "", onTap }: Banner, duration = 10_000): () => void {
  const banner = document.createElement("button");
  const heading = document.createElement("strong");
  heading.textContent = title;
  banner.append(heading, text);
  const remove = () => banner.remove();
  const timer = setTimeout(remove, duration);
  banner.addEventListener("click", () => {
    clearTimeout(timer);
    remove();
    onTap();
  });
  letPutAway(banner, remove);
  openArea().append(banner);
  return remove;
}
