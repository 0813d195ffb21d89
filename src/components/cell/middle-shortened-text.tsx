import { useContext, useLayoutEffect, useRef, useState } from "react";
import { StyleSheet, type Text, View } from "react-native";
import { formatMessage } from "@/texts/format-message";
import { isIntlDescriptor, TextMedium4, TextSizeOffset, useLines } from "@/theme/text";
import { size } from "@/theme/theme";
import type { Content } from "./cell-parts";

const ELLIPSIS = "…";

/** The longest form that fits with its start and its end, and an ellipsis for what is left out between them. */
export function shortenMiddle(text: string, fits: (shortened: string) => boolean): string {
  if (fits(text)) return text;
  const characters = Array.from(text);
  const keep = (count: number) => {
    const end = characters.slice(characters.length - Math.floor(count / 2));
    return [...characters.slice(0, Math.ceil(count / 2)), ELLIPSIS, ...end].join("");
  };
  let fitting = 2;
  let tooMany = characters.length;
  while (tooMany - fitting > 1) {
    const middle = Math.floor((fitting + tooMany) / 2);
    if (fits(keep(middle))) fitting = middle;
    else tooMany = middle;
  }
  return keep(fitting);
}

const pen = document.createElement("canvas").getContext("2d");

/** The scroll width counts whole pixels, but a part of one too many costs a text its end. */
function isCut(element: HTMLElement): boolean {
  if (element.scrollHeight > element.clientHeight) return true;
  const content = document.createRange();
  content.selectNodeContents(element);
  return content.getBoundingClientRect().width > element.getBoundingClientRect().width + 0.01;
}

function shortenToFit(element: HTMLElement, text: string, short = text): string {
  if (!pen || !isCut(element)) return text;
  pen.font = getComputedStyle(element).font;
  return shortenMiddle(short, (shortened) => pen.measureText(shortened).width <= element.clientWidth);
}

interface MiddleShortenedTextProps {
  children?: Content;
  /** A shorter form of the text, which is tried before its middle is left out. */
  short?: string;
  /** Stands at the start of a row, not at its end. */
  isAtStart?: boolean;
  qaProps?: { testID?: string };
}

/** One line that loses its middle when it is too long. A browser itself shortens only the end. */
export function MiddleShortenedText(props: MiddleShortenedTextProps) {
  const { children, short, isAtStart = false, qaProps } = props;
  const text = isIntlDescriptor(children) ? formatMessage(children) : (children ?? "");
  const full = useRef<Text>(null);
  const [width, setWidth] = useState(0);
  const [shown, setShown] = useState(text);
  const textSize = useContext(TextSizeOffset);
  const lines = useLines(1);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the width and the text size decide what fits
  useLayoutEffect(() => {
    const element = full.current as unknown as HTMLElement | null;
    if (element) setShown(shortenToFit(element, text, short));
  }, [text, short, width, textSize]);

  const isShortened = shown !== text;
  const line = [styles.line, isAtStart && styles.startingLine];
  return (
    <View style={[styles.box, isAtStart && styles.startingBox]}>
      {/* The whole text is read aloud, and its width is what the row leaves to the value. */}
      <TextMedium4
        {...qaProps}
        ref={full}
        numberOfLines={lines}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={[line, isShortened && styles.unseen]}
      >
        {text}
      </TextMedium4>
      {isShortened && (
        <View style={[styles.over, isAtStart && styles.startingOver]} aria-hidden>
          <TextMedium4 numberOfLines={1} style={line}>
            {shown}
          </TextMedium4>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { maxWidth: "100%", paddingLeft: size.ss5 },
  startingBox: { paddingLeft: 0 },
  line: { maxWidth: "100%", textAlign: "right" },
  startingLine: { textAlign: "left" },
  unseen: { opacity: 0 },
  over: { position: "absolute", top: 0, right: 0, bottom: 0, left: size.ss5 },
  startingOver: { left: 0 },
});
