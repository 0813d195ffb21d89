/*
 * Finds the longest frame while a light's handle is dragged, next to the longest one of an idle
 * page. The light's page is mounted once and given 60 frames to settle, then made-up pointer
 * events move along the arch for 120 frames. The value text is collected on the way as proof that
 * the handle followed.
 */
import { createRoot } from "react-dom/client";
import { Bulbs } from "@/screens/bulbs/bulbs";
import { withProvider } from "@/screens/shell/with-provider";
import { PersistenceManager } from "@/storage/persistence-manager";
import { largeHome } from "../../simulator/large-home";
import { FRAMES, longestFrame, nextFrame, openHome } from "./open-home";

const LIGHT = "living-room-light";

const page = document.getElementById("root") as HTMLElement;

/** Drags the handle of a light's page along the whole arch and back, as a finger does. */
async function measureArch() {
  const idle = await longestFrame(() => {});
  const Wrapped = withProvider(() => <Bulbs id={LIGHT} />, await openHome(largeHome(100)), "bench");
  createRoot(page).render(<Wrapped />);
  for (let frame = 0; frame < 60; frame += 1) await nextFrame();
  const arch = page.querySelector("[role=slider]") as HTMLElement;
  const touchArea = arch.querySelector("path:last-of-type") as SVGPathElement;
  // Only a real finger can be captured.
  touchArea.setPointerCapture = () => {};
  const { left, top, width } = arch.getBoundingClientRect();
  const touch = (type: string, share: number) => {
    // A share of 0 gives the left end of the half circle, 0.5 its top and 1 the right end. The
    // radius is half the width, so the top lies at the upper edge of the element.
    const angle = Math.PI * (1 + share);
    const clientX = left + (width / 2) * (1 + Math.cos(angle));
    const clientY = top + (width / 2) * (1 + Math.sin(angle));
    touchArea.dispatchEvent(new PointerEvent(type, { bubbles: true, clientX, clientY, pointerId: 1 }));
  };
  const shown = new Set<string | null>();
  touch("pointerdown", 0);
  const dragging = await longestFrame((frame) => {
    // The share is 1 at frames 30 and 90 and about 0 at frame 60, so the finger goes along the
    // arch and back twice.
    touch("pointermove", Math.abs(Math.sin((2 * Math.PI * frame) / FRAMES)));
    shown.add(arch.getAttribute("aria-valuetext"));
  });
  touch("pointercancel", 0);
  if (shown.size < 20) throw new Error("The arch doesn't follow the finger");
  return { idle, dragging };
}

await PersistenceManager.open();
Object.assign(window, { result: await measureArch() });
