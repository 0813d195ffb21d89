import {
  type KeyboardEvent,
  useContext,
  useEffect,
  useEffectEvent,
  useId,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from "react";
import { ScrollView, StyleSheet, type Text, View } from "react-native";
import { getA11yQAProps, parseA11yText, type SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { useFocusShown } from "@/components/accessibility/use-focus-shown";
import { styleFor } from "@/components/base-cell/style-for";
import { windowSize } from "@/phone/window";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { TextMedium3Center, TextMedium4Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { Wheels } from "./wheels";

export interface PickerOption<T> {
  label: MessageDescriptor | string;
  value: T;
  /** Where a screen reader needs more than the label. */
  spoken?: SpokenText;
}

interface PickerProps<T> {
  options: readonly PickerOption<T>[];
  selectedValue?: T;
  /** The user has selected another option. */
  onValueChange: (value: T, index: number) => void;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  qaName?: string;
  /** For short options, such as numbers. */
  isLarge?: boolean;
}

const ITEM_HEIGHT = 44;
/** A phone on its side has room for fewer options. */
const LOW_WINDOW = 500;
/** The wheel has come to rest when it hasn't moved for this long. */
const REST_MS = 60;

const keys: Record<string, (place: number, last: number) => number> = {
  ArrowUp: (place) => place - 1,
  ArrowDown: (place) => place + 1,
  Home: () => 0,
  End: (_, last) => last,
};

/** Letters and digits that follow each other within this time belong together. */
const TYPING_MS = 1000;

/** Finds the option with a word that begins as the user types. */
function useTyping(labels: () => readonly string[]) {
  const last = useRef({ text: "", at: 0 });
  return ({ key, timeStamp, ctrlKey, metaKey, altKey }: KeyboardEvent): number | undefined => {
    if (ctrlKey || metaKey || altKey || !/^[\p{L}\d]$/u.test(key)) return undefined;
    const { text, at } = last.current;
    const typed = (timeStamp - at < TYPING_MS ? text : "") + key.toLowerCase();
    last.current = { text: typed, at: timeStamp };
    const begins = (word: string) => word.startsWith(typed);
    const found = labels().findIndex((label) => label.toLowerCase().split(/\s/).some(begins));
    return found < 0 ? undefined : found;
  };
}

/** Tells where a list comes to rest after the user has turned it, and brings it to where it stands. */
function useWheel(standing: number, onTurned: (place: number) => void) {
  const list = useRef<ScrollView>(null);
  const isHeld = useRef(false);
  /** The list moves by itself. A pause on its way, as on a slow phone, must not count as the user's choice. */
  const isReturning = useRef(false);
  /** An option was pressed. A list that still rolls may go past it once more, which must not count either. */
  const isChosen = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [turns, setTurns] = useState(0);

  const getPlace = () => Math.round((list.current?.getScrollableNode().scrollTop ?? 0) / ITEM_HEIGHT);
  const bringBack = useEffectEvent((animated: boolean) => {
    list.current?.scrollTo({ y: standing * ITEM_HEIGHT, animated });
    isReturning.current = getPlace() !== standing;
  });
  // After each turn, since the owner may not have taken the new value.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it stands elsewhere after each change of these
  useLayoutEffect(() => bringBack(turns > 0), [standing, turns]);

  const settle = useEffectEvent(() => {
    const place = getPlace();
    if (place === standing) return;
    if (isReturning.current || isChosen.current) return bringBack(false);
    onTurned(place);
    setTurns(turns + 1);
  });
  const rest = () => {
    clearTimeout(timer.current);
    if (!isHeld.current) timer.current = setTimeout(() => settle(), REST_MS);
  };
  useEffect(() => () => clearTimeout(timer.current), []);
  const wheels = useContext(Wheels);
  useEffect(() => {
    const stop = () => {
      clearTimeout(timer.current);
      settle();
    };
    wheels?.add(stop);
    return () => void wheels?.delete(stop);
  }, [wheels]);

  const hold = (isHolding: boolean) => () => {
    isHeld.current = isHolding;
    rest();
  };
  const turn = () => {
    isReturning.current = false;
    isChosen.current = false;
  };
  /** Keeps the list where the next choice puts it, until the user turns it. */
  const stay = () => {
    isChosen.current = true;
  };
  const onScroll = () => {
    if (getPlace() === standing) isReturning.current = false;
    rest();
  };
  const gestures = {
    onWheel: turn,
    onTouchStart: hold(true),
    onTouchMove: turn,
    onTouchEnd: hold(false),
    onTouchCancel: hold(false),
  };
  return { stay, wheel: { ref: list, onScroll, ...gestures } };
}

const textOf = (label: MessageDescriptor | string) =>
  typeof label === "string" ? label : formatMessage(label);

interface LabelProps {
  text: string;
  isSelected: boolean;
}

/** One line of text, or two small ones where that would be cut. */
function Label({ text, isSelected }: LabelProps) {
  const line = useRef<Text>(null);
  const [isLong, setIsLong] = useState(false);
  useLayoutEffect(() => {
    const { scrollWidth = 0, clientWidth = 0 } = (line.current as unknown as HTMLElement | null) ?? {};
    if (scrollWidth > clientWidth) setIsLong(true);
  }, []);
  const style = !isSelected && styles.beside;
  return isLong ? (
    <TextMedium3Center allowResize={false} numberOfLines={2} style={[styles.small, style]}>
      {text}
    </TextMedium3Center>
  ) : (
    <TextMedium4Center ref={line} numberOfLines={1} style={style}>
      {text}
    </TextMedium4Center>
  );
}

/** A wheel of options, of which the one in the middle is selected. */
export function Picker<T>(props: PickerProps<T>) {
  const { options, selectedValue, onValueChange, a11yMessage, a11yHint, qaName = "picker", isLarge } = props;
  const id = useId();
  const { height } = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  const place = options.findIndex(({ value }) => value === selectedValue);
  /** Where the wheel stands as long as nobody turns it. */
  const standing = Math.max(place, 0);

  const select = (wanted: number) => {
    const next = Math.min(Math.max(wanted, 0), options.length - 1);
    const option = options[next];
    if (option && next !== place) onValueChange(option.value, next);
  };
  const { stay, wheel } = useWheel(standing, select);
  const choose = (wanted: number) => {
    stay();
    select(wanted);
  };

  const findTyped = useTyping(() => options.map(({ label }) => textOf(label)));
  const onKeyDown = (event: KeyboardEvent) => {
    const next = keys[event.key]?.(place, options.length - 1) ?? findTyped(event);
    if (next === undefined) return;
    event.preventDefault();
    choose(next);
  };
  const [hasFocus, focusProps] = useFocusShown();
  const isLow = height < LOW_WINDOW;
  const beside = (isLow ? 1 : 2) * ITEM_HEIGHT;
  const { key, ...spoken } = getA11yQAProps(
    { label: a11yMessage, hint: a11yHint, forceUpdate: false },
    qaName,
  );
  const optionId = (index: number) => `${id}-${index}`;
  return (
    <View style={[styles.picker, isLarge && !isLow && styles.large]}>
      <View style={[styles.middle, hasFocus && styles.focused, styleFor("top", beside)]} />
      <ScrollView
        key={key}
        {...spoken}
        {...wheel}
        {...({ role: "listbox", tabIndex: 0, onKeyDown, ...focusProps } as object)}
        aria-activedescendant={place < 0 ? undefined : optionId(place)}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        style={[styles.wheel, styleFor("height", ITEM_HEIGHT + 2 * beside)]}
        contentContainerStyle={styleFor("paddingVertical", beside)}
      >
        {options.map(({ label, spoken: said }, index) => (
          <Touchable
            key={optionId(index)}
            nativeID={optionId(index)}
            role="option"
            aria-label={said ? parseA11yText(said) : undefined}
            aria-selected={index === place}
            tabIndex={-1}
            onPress={() => choose(index)}
            style={styles.option}
          >
            <Label key={textOf(label)} text={textOf(label)} isSelected={index === place} />
          </Touchable>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { width: "100%" },
  large: { marginVertical: ITEM_HEIGHT / 2, transform: [{ scale: 1.2 }] },
  middle: {
    position: "absolute",
    left: 0,
    right: 0,
    height: ITEM_HEIGHT,
    borderRadius: size.br1,
    backgroundColor: theme.colors.lightGrey,
  },
  /** The wheel itself fades out, and so would the frame that a browser draws around it. */
  focused: { borderWidth: 2, borderColor: theme.colors.slate },
  wheel: {
    ...css({ outlineStyle: "none" }),
    flexGrow: 0,
    borderRadius: size.br1,
    scrollSnapType: "y mandatory",
    maskImage: "linear-gradient(transparent, black 35%, black 65%, transparent)",
  },
  option: {
    height: ITEM_HEIGHT,
    justifyContent: "center",
    paddingHorizontal: size.ss1,
    scrollSnapAlign: "center",
    ...css({ outlineStyle: "none" }),
  },
  beside: { color: theme.colors.evening },
  small: { lineHeight: size.lh2 },
});
