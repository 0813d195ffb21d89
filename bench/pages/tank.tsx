import { createRoot } from "react-dom/client";
import { MixergyControl } from "@/screens/mixergy/mixergy-control";
import { withProvider } from "@/screens/shell/with-provider";
import { PersistenceManager } from "@/storage/persistence-manager";
import { largeHome } from "../../simulator/large-home";
import { FRAMES, longestFrame, nextFrame, openHome } from "./open-home";

const TANK = "hot-water-tank";

const page = document.getElementById("root") as HTMLElement;

/** Drags the thumb of a tank's page up and down, as a finger does. */
async function measureSlider() {
  const idle = await longestFrame(() => {});
  const Wrapped = withProvider(() => <MixergyControl id={TANK} />, await openHome(largeHome(100)), "bench");
  createRoot(page).render(<Wrapped />);
  for (let frame = 0; frame < 60; frame += 1) await nextFrame();
  const thumb = page.querySelector("[role=slider]") as HTMLElement;
  // Only a real finger can be captured.
  thumb.setPointerCapture = () => {};
  const touch = (type: string, clientY: number) =>
    thumb.dispatchEvent(new PointerEvent(type, { bubbles: true, clientY, pointerId: 1 }));
  const shown = new Set<string | null>();
  touch("pointerdown", 300);
  const dragging = await longestFrame((frame) => {
    touch("pointermove", 300 + 70 * Math.sin((2 * Math.PI * frame) / FRAMES));
    shown.add(thumb.getAttribute("aria-valuetext"));
  });
  touch("pointercancel", 300);
  if (shown.size < 20) throw new Error("The thumb doesn't follow the finger");
  return { idle, dragging };
}

await PersistenceManager.open();
Object.assign(window, { result: await measureSlider() });
