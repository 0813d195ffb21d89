import { type KeyboardEvent, type PointerEvent, useEffect, useLayoutEffect, useRef } from "react";
import { type Text as NativeText, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { useKeyRun } from "@/components/gestures/use-key-run";
import { Canvas } from "@/icons/canvas";
import { requestAlert } from "@/state/alerts/actions";
import { formatMessage } from "@/texts/format-message";
import { size, theme } from "@/theme/theme";
import { archBackgroundImagesSource, archContainerSize, TRACK_WIDTH } from "./arch-background";
import { ArchButton, type ArchButtonProps } from "./arch-button";
import {
  ARCH_SPAN,
  archPathFillTotalLengths,
  archRadius,
  cartesianToAngle,
  createArchPathFillDescription,
  followFinger,
  MAX_ANGLE,
  MIN_ANGLE,
  minMaxValue,
} from "./arch-geometry";
import { arch, keepFromPage, paintArch, setGliding } from "./arch-motion";
import { pickerMessages } from "./messages";
import { describeValue, KEY_STEPS, pickerNames } from "./picker-texts";
import { type PickerType, pickerTypes } from "./pickers";
import { type ParentScroll, useScrollLock } from "./use-scroll-lock";

const HANDLE = 36;
/** As wide as a finger. */
const TOUCH_WIDTH = 56;
/** The share of the arch's radius that the button in its middle takes. */
const BUTTON_SHARE = 0.68;

const keys: Record<string, (angle: number, step: number) => number> = {
  ArrowUp: (angle, step) => angle + step,
  ArrowRight: (angle, step) => angle + step,
  ArrowDown: (angle, step) => angle - step,
  ArrowLeft: (angle, step) => angle - step,
  Home: () => MIN_ANGLE,
  End: () => MAX_ANGLE,
};

export interface ArchSliderProps extends ParentScroll, Pick<ArchButtonProps, "isGroup" | "isSiren"> {
  activePickerType: PickerType;
  /** Of the value that the light has. */
  angle: number;
  value: number;
  convertAngleToValue: (angle: number) => number;
  /** Gets the angle that the user has chosen: by a tap, at the end of a drag and after a run of keys. */
  valueChanged: (angle: number) => void;
  colourOf: (value: number) => string;
  /** In which the light shines, whatever the arch changes. */
  currentColor: string;
  /** How it shines, if that isn't what the arch changes. */
  otherWords?: string;
  /** The light is off. */
  disabled: boolean;
  breakpoint: string;
  bulbBrightness: number;
  toggleBulbOnOff: () => void;
}

/**
 * An arch along which a light is dimmed, toned or coloured, around the light's power button. It shows the value that the
 * home holds, except while the user chooses another.
 */
export function ArchSlider(props: ArchSliderProps) {
  const { activePickerType, angle, value, convertAngleToValue, valueChanged, colourOf, disabled } = props;
  const { currentColor, otherWords, breakpoint, bulbBrightness, toggleBulbOnOff, isGroup, isSiren } = props;
  const dispatch = useDispatch();
  const root = useRef<View>(null);
  const slider = useRef<View>(null);
  const label = useRef<NativeText>(null);
  const touchArea = useRef<SVGPathElement>(null);
  const shownAngle = useRef(angle);
  /** The finger that moves the handle, and where the arch lies meanwhile. */
  const drag = useRef<{ pointerId: number; left: number; top: number }>(undefined);
  const scroll = useScrollLock(props);
  const keyRun = useKeyRun(() => valueChanged(shownAngle.current));

  const side = archContainerSize(breakpoint);
  const radius = archRadius(breakpoint);
  const length = archPathFillTotalLengths(breakpoint);
  const path = createArchPathFillDescription(radius, side, MAX_ANGLE, MIN_ANGLE);
  const picture = archBackgroundImagesSource(activePickerType, breakpoint);

  const show = (next: number, shine?: string) => {
    shownAngle.current = next;
    const shown = convertAngleToValue(next);
    const isStored = shine !== undefined;
    const text = (isStored && otherWords) || describeValue(activePickerType, shown);
    // What colours the light leaves its brightness alone.
    const brightness = picture ? bulbBrightness : shown;
    const colour = colourOf(shown);
    paintArch(root, { angle: next, length, colour, shine: shine ?? colour, brightness });
    const spoken = slider.current as unknown as HTMLElement;
    spoken.setAttribute("aria-valuenow", String(shown));
    spoken.setAttribute("aria-valuetext", text);
    const element = label.current as unknown as HTMLElement;
    element.textContent = text;
    const named = activePickerType === pickerTypes.TONE ? text : shown;
    element.dataset.testid = `bulb-picker.${activePickerType}.${disabled ? "off" : "on"}.${named}`;
  };
  const showStored = () => show(minMaxValue(angle), currentColor);

  // Whatever draws the arch anew may have changed the light.
  useLayoutEffect(() => {
    if (drag.current || keyRun.isUnderWay()) return;
    // A finger chooses more finely than values are: the handle stays where it was let go.
    if (convertAngleToValue(shownAngle.current) === value) show(shownAngle.current, currentColor);
    else showStored();
  });
  // The way to the first position is none to be seen.
  useEffect(() => setGliding(root, true), []);
  useEffect(() => (disabled ? undefined : keepFromPage(touchArea.current as SVGPathElement)), [disabled]);

  const angleAt = ({ clientX, clientY }: PointerEvent) => {
    const { left = 0, top = 0 } = drag.current ?? {};
    return cartesianToAngle({ x: clientX - left, y: clientY - top }, side);
  };
  const moveTo = (event: PointerEvent) => show(followFinger(angleAt(event), shownAngle.current));
  const letGo = () => {
    drag.current = undefined;
    setGliding(root, true);
  };
  const abandon = () => {
    letGo();
    scroll.unlock();
    showStored();
  };
  const isOfDrag = ({ pointerId }: PointerEvent) => drag.current?.pointerId === pointerId;
  const gestures = {
    onPointerDown(event: PointerEvent) {
      if (disabled || drag.current || event.button !== 0) return;
      const { left, top } = (root.current as unknown as HTMLElement).getBoundingClientRect();
      event.currentTarget.setPointerCapture(event.pointerId);
      drag.current = { pointerId: event.pointerId, left, top };
      scroll.lock();
      setGliding(root, false);
      show(angleAt(event));
    },
    onPointerMove: (event: PointerEvent) => isOfDrag(event) && moveTo(event),
    onPointerUp(event: PointerEvent) {
      if (!isOfDrag(event)) return;
      // Somebody else may have turned the light off meanwhile.
      if (disabled) {
        abandon();
        return;
      }
      moveTo(event);
      letGo();
      scroll.unlockLater();
      valueChanged(shownAngle.current);
    },
    onPointerCancel: (event: PointerEvent) => isOfDrag(event) && abandon(),
    onClick: () => disabled && dispatch(requestAlert({ text: pickerMessages.a11yDisabledIconHint })),
  };
  const onKeyDown = (event: KeyboardEvent) => {
    const move = keys[event.key];
    if (!move || disabled) return;
    event.preventDefault();
    const range = convertAngleToValue(MAX_ANGLE) - convertAngleToValue(MIN_ANGLE);
    show(minMaxValue(move(shownAngle.current, (KEY_STEPS[activePickerType] / range) * ARCH_SPAN)));
    keyRun.press();
  };

  const buttonSize = Math.round(2 * radius * BUTTON_SHARE);
  const buttonPlace = { top: (side - buttonSize) / 2, left: (side - buttonSize) / 2 };
  return (
    // The square is empty below the button.
    <View ref={root} style={{ width: side, height: (side + buttonSize) / 2 + size.ss5 }}>
      <View
        ref={slider}
        role="slider"
        tabIndex={disabled ? -1 : 0}
        aria-label={formatMessage(pickerNames[activePickerType])}
        aria-valuemin={convertAngleToValue(MIN_ANGLE)}
        aria-valuemax={convertAngleToValue(MAX_ANGLE)}
        aria-disabled={disabled}
        testID="arch-slider"
        style={[styles.slider, { width: side, height: side }, disabled && styles.disabled]}
        {...{ onKeyDown, onBlur: keyRun.end }}
      >
        <Canvas width={side} height={side} viewBox={`0 0 ${side} ${side}`} style={unseen}>
          {picture ? (
            <image href={picture} width={side} height={side} />
          ) : (
            <>
              <path d={path} style={trackStyle} />
              <path d={path} style={{ ...fillStyle, strokeDasharray: `${arch.fill} ${2 * length}px` }} />
            </>
          )}
          <path ref={touchArea} d={path} style={touchStyle} {...gestures} />
        </Canvas>
        <View style={[styles.arm, { height: radius }]}>
          <View style={styles.handle}>
            <View style={styles.handleColour} />
          </View>
        </View>
      </View>
      <View style={[styles.button, buttonPlace]}>
        <ArchButton
          isOff={disabled}
          brightness={bulbBrightness}
          isGroup={isGroup}
          isSiren={isSiren}
          onPress={toggleBulbOnOff}
          diameter={buttonSize}
          label={label}
          hasWords={picture !== ""}
        />
      </View>
    </View>
  );
}

/** Only the arch itself takes touches, not the square around it. */
const unseen = { pointerEvents: "none" } as const;
const strokeStyle = { fill: "none", strokeWidth: TRACK_WIDTH, strokeLinecap: "round" } as const;
const trackStyle = { ...strokeStyle, stroke: theme.colors.lightGrey };
const fillStyle = {
  ...strokeStyle,
  stroke: arch.light,
  transition: `stroke-dasharray ${arch.glide} ease-out`,
};
const touchStyle = {
  ...strokeStyle,
  strokeWidth: TOUCH_WIDTH,
  stroke: "transparent",
  pointerEvents: "stroke",
  cursor: "grab",
} as const;

const styles = StyleSheet.create({
  slider: {
    pointerEvents: "box-none",
    position: "absolute",
    borderRadius: 9999,
    outlineOffset: size.ss1,
    outlineColor: theme.colors.sapphire,
  },
  disabled: { opacity: 0.4 },
  /** Turns around the middle of the arch, with the handle at its end. */
  arm: {
    position: "absolute",
    top: "50%",
    left: "50%",
    width: 0,
    pointerEvents: "none",
    transform: `rotate(${arch.angle})`,
    transformOrigin: "top",
    transitionProperty: "transform",
    transitionDuration: arch.glide,
    transitionTimingFunction: "ease-out",
  },
  handle: {
    position: "absolute",
    bottom: -HANDLE / 2,
    left: -HANDLE / 2,
    width: HANDLE,
    height: HANDLE,
    padding: 5,
    borderRadius: HANDLE / 2,
    backgroundColor: theme.colors.white,
    boxShadow: "0 0 6px rgba(31, 47, 61, 0.45)",
  },
  handleColour: { flex: 1, borderRadius: HANDLE / 2, backgroundColor: arch.light },
  button: { position: "absolute" },
});
