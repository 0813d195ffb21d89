import { type CSSProperties, useEffect, useEffectEvent, useRef, useSyncExternalStore } from "react";
import { Canvas } from "@/icons/canvas";
import { type BackCamera, openBackCamera } from "@/phone/back-camera";
import { createCodeReader } from "@/phone/code-reader";
import { windowSize } from "@/phone/window";
import { theme } from "@/theme/theme";

/** Five pictures a second. */
const PAUSE = 200;
const MARGIN = 48;

/** The clear square of the mask. On a phone held sideways, it leaves its right to a text. */
export function getScanWindow({ width, height }: { width: number; height: number }) {
  const side = Math.min(width, height) - 2 * MARGIN;
  const y = width > height ? MARGIN : (height - side) / 2 - MARGIN;
  return { x: MARGIN, y, side, isSideways: width > height };
}

/** Veils the camera's picture, except for where the code belongs. */
export function QRMask() {
  const size = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  const { width, height } = size;
  const { x, y, side } = getScanWindow(size);
  return (
    <Canvas {...{ width, height }} viewBox={`0 0 ${width} ${height}`} style={OVER_ALL}>
      {(ownId) => (
        <>
          <mask id={ownId("window")}>
            <rect width={width} height={height} fill="white" />
            <rect {...{ x, y }} width={side} height={side} rx={12} fill="black" />
          </mask>
          <rect
            width={width}
            height={height}
            fill={theme.colors.black}
            fillOpacity={0.7}
            mask={`url(#${ownId("window")})`}
          />
        </>
      )}
    </Canvas>
  );
}

interface CodeCameraProps {
  /** Gets the text of a QR code as long as the camera sees it, several times a second. */
  onCode: (text: string) => void;
  /** The phone has no camera that the app may use. */
  onUnavailable: () => void;
}

/** What the phone's back camera sees, over the whole screen. */
export function CodeCamera({ onCode, onUnavailable }: CodeCameraProps) {
  const element = useRef<HTMLVideoElement>(null);
  const tell = useEffectEvent(onCode);
  const giveUp = useEffectEvent(onUnavailable);
  useEffect(() => {
    const video = element.current;
    if (!video) return;
    let camera: BackCamera | undefined;
    let timer: ReturnType<typeof setInterval> | undefined;
    let isClosed = false;
    const start = (opened: BackCamera) => {
      camera = opened;
      if (isClosed) {
        opened.close();
        return;
      }
      video.srcObject = opened.stream;
      video.play().catch(() => undefined);
      const read = createCodeReader(video);
      timer = setInterval(() => {
        const text = read();
        if (text) tell(text);
      }, PAUSE);
    };
    openBackCamera().then(start, () => {
      if (!isClosed) giveUp();
    });
    return () => {
      isClosed = true;
      clearInterval(timer);
      camera?.close();
      video.srcObject = null;
    };
  }, []);
  return <video ref={element} muted playsInline aria-hidden style={COVER} />;
}

const OVER_ALL: CSSProperties = { position: "absolute", top: 0, left: 0 };
const COVER: CSSProperties = { ...OVER_ALL, width: "100%", height: "100%", objectFit: "cover" };
