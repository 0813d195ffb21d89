import { type Ref, useCallback, useImperativeHandle, useLayoutEffect, useRef } from "react";
import { Pressable, type PressableProps, StyleSheet, View } from "react-native";
import { type A11yArgs, getA11yQAProps } from "./a11y-props";
import { passFocusOn } from "./pass-focus-on";
import { recordSuccessor } from "./successors";

/** What a finger lies on, until the browser has made a press of that. A press on an element that has gone is lost. */
let held: EventTarget | null | undefined;
window.addEventListener("pointerdown", ({ target }) => (held = target), true);
for (const end of ["click", "pointercancel"]) window.addEventListener(end, () => (held = undefined), true);

interface TouchableProps extends Omit<PressableProps, "hitSlop" | "children"> {
  a11y?: A11yArgs;
  /** The parts of the test id. */
  qa?: readonly string[];
  /** By how much its touch area reaches beyond it on each side. */
  hitSlop?: number;
  children?: React.ReactNode;
  ref?: Ref<View>;
}

/** Whatever can be pressed: it speaks for itself, keeps the focus and is as easy to hit as it says. */
export function Touchable({ a11y, qa = [], hitSlop, children, ref, ...props }: TouchableProps) {
  const { key: spokenText, ...spoken } = getA11yQAProps(a11y, ...qa);
  const view = useRef<View>(null);
  const lastKey = useRef(spokenText);
  const isHeld = held instanceof Node && (view.current as Node | null)?.contains(held);
  const key = isHeld ? lastKey.current : spokenText;
  useLayoutEffect(() => {
    lastKey.current = key;
  }, [key]);
  const hadFocus = useRef(false);
  useImperativeHandle(ref, () => view.current as View);

  // A browser takes the focus from what is disabled, though that may be for a moment only.
  const isDisabled = props.disabled === true;
  const isFocusKept = useRef(false);
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    if (isDisabled) isFocusKept.current ||= document.activeElement === element;
    else {
      if (isFocusKept.current && document.activeElement === document.body) element?.focus();
      isFocusKept.current = false;
    }
  }, [isDisabled]);

  // A new spoken text replaces the element. The new one takes the focus over, so that the user keeps the place.
  const hold = useCallback((element: View | null) => {
    const last = view.current;
    if (!element) {
      const { activeElement, body } = document;
      hadFocus.current =
        activeElement === (last as unknown as Element) || (isFocusKept.current && activeElement === body);
      if (hadFocus.current) passFocusOn(last as unknown as HTMLElement);
      return;
    }
    if (last && last !== element) recordSuccessor(last, element);
    view.current = element;
    if (!hadFocus.current) return;
    element.focus();
    isFocusKept.current = document.activeElement !== (element as unknown as Element);
  }, []);
  return (
    <Pressable {...spoken} {...props} key={key} ref={hold}>
      {hitSlop !== undefined && <View style={[styles.area, { inset: -hitSlop }]} />}
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({ area: { position: "absolute" } });
