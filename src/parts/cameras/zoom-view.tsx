import {
  type CSSProperties,
  type KeyboardEvent,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from "react";
import { type ReactZoomPanPinchContentRef, TransformComponent, TransformWrapper } from "react-zoom-pan-pinch";
import { parseA11yText, type SpokenText } from "@/components/accessibility/a11y-props";

const GREATEST_SCALE = 4;

interface ZoomViewProps {
  /** What it shows, and what a press does. */
  label: SpokenText;
  hint?: SpokenText;
  isZoomBlocked?: boolean;
  onPress: () => void;
  /** Gets each new scale. 1 is the whole picture. */
  onScaleChanged?: (scale: number) => void;
  children: ReactNode;
}

/** Enlarges a picture by two fingers, a double tap or the keys + and -. Not enlarged, it leaves drags to the page. */
export function ZoomView(props: ZoomViewProps) {
  const { label, hint, isZoomBlocked = false, onPress, onScaleChanged, children } = props;
  const zoom = useRef<ReactZoomPanPinchContentRef>(null);
  const [scale, setScale] = useState(1);
  const isZoomed = scale > 1;

  useEffect(() => {
    if (isZoomBlocked) void zoom.current?.resetTransform(0);
  }, [isZoomBlocked]);

  /** It may go before the last movement has been drawn. */
  const told = useRef(1);
  const follow = (next: number) => {
    if (next === told.current) return;
    told.current = next;
    setScale(next);
    onScaleChanged?.(next);
  };
  // Who takes its place begins with the whole picture.
  const leave = useEffectEvent(() => follow(1));
  useEffect(() => () => leave(), []);

  const pressByKey = (event: KeyboardEvent) => {
    if (event.key !== "Enter" && event.key !== " ") return;
    event.preventDefault();
    onPress();
  };
  return (
    <TransformWrapper
      ref={zoom}
      disabled={isZoomBlocked}
      maxScale={GREATEST_SCALE}
      panning={{ disabled: !isZoomed }}
      doubleClick={{ mode: "toggle" }}
      // The wheel alone scrolls the page.
      wheel={{ activationKeys: ["Control"] }}
      keyboard={{ disabled: isZoomBlocked }}
      onTransform={(_, state) => follow(state.scale)}
    >
      <TransformComponent
        disableStyleInjection
        wrapperProps={{
          role: "button",
          tabIndex: 0,
          "aria-label": parseA11yText(label),
          "aria-description": hint ? parseA11yText(hint) : undefined,
          onClick: onPress,
          onKeyDown: pressByKey,
        }}
        wrapperStyle={{ ...area, touchAction: isZoomed ? "none" : "pan-y" }}
        contentStyle={content}
      >
        {children}
      </TransformComponent>
    </TransformWrapper>
  );
}

const area: CSSProperties = {
  position: "absolute",
  inset: 0,
  overflow: "hidden",
  userSelect: "none",
  outlineOffset: -3,
};
const content: CSSProperties = {
  position: "relative",
  width: "100%",
  height: "100%",
  transformOrigin: "0 0",
};
