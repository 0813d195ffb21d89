import { type MouseEvent, type ReactNode, type Ref, useEffect, useRef, useSyncExternalStore } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { greedyLayoutAware, type Layout } from "@/components/layout-aware/layout-aware";
import { isIos, phoneProfile } from "@/phone/profile";
import { keyboardHeight, windowSize } from "@/phone/window";

const FIELD = "input, textarea, [contenteditable=true]";
const CONTROL = "button, a, [role=button], [role=link], [role=switch], [role=checkbox], [role=radio]";

const focusedField = () => document.activeElement?.closest<HTMLElement>(FIELD);

/** Scrolls the focused field as far above the keyboard as asked, but never out at the top. */
function showFocusedField(page: HTMLElement | null, wantedGap: number): void {
  const field = focusedField();
  if (!page || !field || !page.contains(field)) return;
  const keyboardTop = windowSize.get().height - keyboardHeight.get();
  const { top, bottom } = field.getBoundingClientRect();
  const room = keyboardTop - page.getBoundingClientRect().top - (bottom - top);
  const covered = bottom + Math.max(Math.min(wantedGap, room), 0) - keyboardTop;
  if (covered > 0) page.scrollBy({ top: covered, behavior: "smooth" });
}

/** A button would take the focus, and with it the keyboard, from the field that the user is typing in. */
function keepKeyboard(event: MouseEvent): void {
  const target = event.target as Element;
  if (focusedField() && target.closest(CONTROL) && !target.closest(FIELD)) event.preventDefault();
}

const FIRST_IOS_THAT_MAKES_ROOM = 13;
const needsRoom = isIos() && phoneProfile.get().version < FIRST_IOS_THAT_MAKES_ROOM;

const useKeyboardHeight = () => useSyncExternalStore(keyboardHeight.subscribe, keyboardHeight.get);

interface KeyboardAvoidingProps {
  minHeight: number;
  children?: ReactNode;
}

/** Old iPhones need room under the content while the keyboard is open. */
export function KeyboardAvoiding({ minHeight, children }: KeyboardAvoidingProps) {
  const keyboard = useKeyboardHeight();
  return (
    <View style={[styles.content, { minHeight, paddingBottom: needsRoom ? keyboard : 0 }]}>{children}</View>
  );
}

const GAP = 200;

/** Keeps the focused field above the keyboard, by as much as asked. The page is the view around what scrolls. */
export function useFieldInSight(gap = GAP) {
  const ref = useRef<View>(null);
  const keyboard = useKeyboardHeight();
  const showField = () => {
    const box = ref.current as unknown as HTMLElement | null;
    showFocusedField(box?.firstElementChild as HTMLElement | null, gap);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another keyboard moves the page
  useEffect(() => {
    if (keyboard > 0) showField();
  }, [keyboard]);
  const handlers = { onMouseDown: keepKeyboard, onFocus: () => keyboard > 0 && showField() };
  return { keyboard, page: { ref, ...(handlers as object) } };
}

interface KeyboardAwareScreenProps {
  /** What stays free between the focused field and the keyboard. */
  extraHeight?: number;
  /** Gets the scroll view. */
  innerRef?: Ref<ScrollView>;
  children?: ReactNode;
}

function KeyboardAwarePage(props: KeyboardAwareScreenProps & { layout: Layout }) {
  const { extraHeight = GAP, innerRef, layout, children } = props;
  const { keyboard, page } = useFieldInSight(extraHeight);
  return (
    <View {...page} style={styles.page}>
      <ScrollView
        ref={innerRef}
        style={styles.page}
        contentContainerStyle={styles.grow}
        keyboardShouldPersistTaps="handled"
      >
        <KeyboardAvoiding minHeight={layout.height}>{children}</KeyboardAvoiding>
        {keyboard > 0 && <View style={{ height: keyboard + extraHeight }} />}
      </ScrollView>
    </View>
  );
}

/** A scrolling page that is at least as high as the screen, and keeps the focused field above the keyboard. */
export const KeyboardAwareScreen = greedyLayoutAware(KeyboardAwarePage);

const styles = StyleSheet.create({
  page: { flex: 1, minHeight: 0 },
  grow: { flexGrow: 1 },
  content: { flexGrow: 1, flexShrink: 0 },
});
