import type { AccessibilityProps } from "react-native";
import { devConsole, TAGS } from "@/log/dev-console";
import { isIos } from "@/phone/profile";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor, MessageValues } from "@/texts/messages";
import { isIntlDescriptor } from "@/theme/text";
import { a11yMessages } from "./a11y-messages";
import { getQAProps, isQAMode } from "./qa-mode";

type SpokenPart = string | MessageDescriptor | null | undefined | false;
/** The parts of a list are spoken as one text; empty ones are left out. */
export type SpokenText = SpokenPart | readonly SpokenPart[];

/** How a view describes itself to a screen reader. */
export interface A11yArgs {
  /** What the view is. */
  label?: SpokenText;
  /** What activating it does. */
  hint?: SpokenText;
  role?: AccessibilityProps["accessibilityRole"];
  accessibilityState?: AccessibilityProps["accessibilityState"];
  /** Android only. */
  important?: AccessibilityProps["importantForAccessibility"];
  accessible?: boolean;
  /** Whether the view is made anew when its spoken text changes, so that the new text is heard. */
  forceUpdate?: boolean;
}

/** Spread onto a view, except for the key, which React wants by itself. */
export interface SpokenProps extends AccessibilityProps {
  key?: string;
  testID?: string;
  "aria-pressed"?: boolean;
  "aria-level"?: number;
}

/** A text may hold other texts, which are translated first. */
function translate({ values, ...descriptor }: MessageDescriptor): string {
  const spoken: MessageValues = Object.fromEntries(
    Object.entries(values ?? {}).map(([name, value]) => [
      name,
      isIntlDescriptor(value) ? translate(value) : value,
    ]),
  );
  return formatMessage(descriptor, spoken);
}

function parsePart(part: unknown): string {
  if (typeof part === "string") return part.replaceAll("*", "");
  if (isIntlDescriptor(part)) return translate(part);
  devConsole.error(TAGS.A11Y, "You passed an imcompatible argument to getA11yProps=", part);
  return "";
}

export const parseA11yText = (text: SpokenText): string =>
  Array.isArray(text)
    ? text
        .filter(Boolean)
        .map(parsePart)
        .join(". ")
        .replaceAll(/(?<!\.)\.\. /g, ". ")
    : parsePart(text);

/** In a browser only parts of a set are selected. A button is pressed. */
const SELECTABLE: A11yArgs["role"][] = ["tab"];

function browserState({ role, accessibilityState }: A11yArgs): SpokenProps {
  if (accessibilityState?.selected === undefined || SELECTABLE.includes(role)) return { accessibilityState };
  const { selected, ...state } = accessibilityState;
  return { accessibilityState: state, "aria-pressed": selected };
}

const onlySet = (props: SpokenProps): SpokenProps =>
  Object.fromEntries(Object.entries(props).filter(([, value]) => value !== undefined && value !== ""));

export function getA11yProps(args: A11yArgs): SpokenProps {
  const { role, accessibilityState, important, accessible = true, forceUpdate = true } = args;
  const label = args.label ? parseA11yText(args.label) : "";
  const hint = accessibilityState?.disabled ? a11yMessages.a11yDisabled : args.hint;
  const spokenHint = hint ? parseA11yText(hint) : "";
  const importance = isIos() ? undefined : important;
  return onlySet({
    accessible,
    importantForAccessibility: importance,
    // Browsers ignore the two properties above and go by this one.
    "aria-hidden": importance === "no-hide-descendants" || undefined,
    accessibilityRole: role,
    // It heads a part of a page, whose title has level 1.
    "aria-level": role === "header" ? 2 : undefined,
    accessibilityLabel: label,
    accessibilityHint: spokenHint,
    ...browserState(args),
    key: forceUpdate ? label + spokenHint : undefined,
  });
}

const NO_PROPS: SpokenProps = {};

/**
 * What a view tells a screen reader or, in QA mode, the test id that replaces it. The parts of the id name the view from
 * the general to the specific.
 */
export function getA11yQAProps(first?: A11yArgs | string, ...rest: string[]): SpokenProps {
  const parts = typeof first === "string" ? [first, ...rest] : rest;
  if (isQAMode()) return parts.length > 0 ? getQAProps(...parts) : NO_PROPS;
  return first && typeof first !== "string" ? getA11yProps(first) : NO_PROPS;
}
