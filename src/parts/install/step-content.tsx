import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { TextContent } from "@/components/hero/text-content";
import { useBox } from "@/components/layout-aware/layout-aware";
import { useFieldInSight } from "@/components/pages/keyboard-aware-screen";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { ContentScrollView } from "@/components/text/content-styles";
import type { IconType } from "@/icons/glyphs";
import { windowSize } from "@/phone/window";
import { formatMessage } from "@/texts/format-message";
import { size } from "@/theme/theme";
import { StatusWrapper } from "./page-styles";
import type { PageText } from "./page-text";
import { StatusIndicator, type statuses } from "./status-indicator";
import { StepButtons, type StepControl } from "./step-buttons";

type Status = keyof typeof statuses;

export interface StepContentProps {
  /** Stands above all texts: something is going on, or has ended well or badly. Several stand one below the other. */
  status?: Status | readonly Status[];
  /** Stands in the same place, for what the step is about. */
  sign?: IconType;
  /** Stands above the title, such as the number of the step. */
  subtitle?: PageText;
  /** What the step asks for. A screen reader begins here. */
  title?: PageText;
  /** The paragraphs. Words between two "**" are bold, and links can be pressed. */
  body?: readonly (PageText | undefined)[];
  /** For pages that are read at a distance, with both hands at work. */
  hasLargeBody?: boolean;
  /** Follows the paragraphs: fields, choices, steps, a warning. */
  children?: ReactNode;
  /** At the bottom of the page, one below the other. The main one comes first. */
  buttons?: readonly StepControl[];
  /** Without a picture, the text begins lower where there is room, up to a quarter of the screen. */
  isLower?: boolean;
  /**
   * The other form of the page, which only asks: it begins lower, and the buttons follow the text small on the right, side by
   * side or one below the other.
   */
  answers?: "row" | "column";
  /** With the title, a screen reader says the paragraphs, too, at one go. */
  isReadOut?: boolean;
  /** What it says after the paragraphs. */
  alsoRead?: readonly (PageText | undefined)[];
}

const toSpoken = (text: PageText | undefined) => (typeof text === "object" ? formatMessage(text) : text);

const QUARTER = Math.floor(windowSize.get().height / 4);

/** What a step of a set-up tells and asks, and the ways on. */
export function StepContent(props: StepContentProps) {
  const { status, subtitle, title, body = [], children, buttons = [] } = props;
  const { answers, isReadOut = false, alsoRead = [] } = props;
  const { keyboard, page } = useFieldInSight();
  const { layout, box } = useBox();
  return (
    <View {...box} style={[styles.page, { paddingBottom: keyboard }]}>
      <View {...page} style={styles.page}>
        <ContentScrollView
          style={styles.scroll}
          contentContainerStyle={buttons.length > 0 && styles.scrolled}
          keyboardShouldPersistTaps="handled"
        >
          {(props.isLower || answers) && <View style={styles.above} />}
          <View style={!answers && styles.text}>
            {[status ?? []].flat().map((kind) => (
              <StatusIndicator key={kind} status={kind} />
            ))}
            {props.sign && (
              <StatusWrapper>
                <StatusCircle sign={props.sign} />
              </StatusWrapper>
            )}
            {title && (
              <View aria-live={status?.length ? "polite" : undefined}>
                <TextContent
                  subtitle={subtitle}
                  title={title}
                  body={body}
                  hasLargeBody={props.hasLargeBody}
                  a11yFocusOnTitle
                  a11yMessage={isReadOut ? [subtitle, title, ...body, ...alsoRead].map(toSpoken) : undefined}
                />
              </View>
            )}
            <View style={body.length === 0 && styles.afterTitle}>{children}</View>
          </View>
          <StepButtons buttons={buttons} answers={answers} room={layout.height - keyboard} />
        </ContentScrollView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The picture beside it gives way to its height, not to what is left.
  page: { flexGrow: 1, flexShrink: 1, minHeight: 0 },
  scroll: { flexGrow: 1, flexShrink: 1, flexBasis: "auto" },
  // The buttons bring the room below them.
  scrolled: { paddingBottom: 0 },
  above: { flexGrow: 1, maxHeight: QUARTER },
  text: { flexGrow: 1 },
  afterTitle: { paddingTop: size.ss4 },
});
