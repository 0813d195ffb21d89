import type { AccessibilityProps } from "react-native";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { a11yMessages } from "./a11y-messages";
import { getQAProps, isQAMode } from "./qa-mode";

type SpokenPart = string | MessageDescriptor | null | undefined | false;
/** The parts of a list are spoken as one text; empty ones are left out. */
export type SpokenText = SpokenPart | readonly SpokenPart[];

interface A11yArgs extends Pick<AccessibilityProps, "accessibilityState"> {
  label?: SpokenText;
  hint?: SpokenText;
  role?: AccessibilityProps["accessibilityRole"];
}

export function parseA11yText(text: SpokenText): string {
  const parts = [text].flat().filter(Boolean) as (string | MessageDescriptor)[];
  return parts.map((part) => (typeof part === "string" ? part : formatMessage(part))).join(". ");
}

export function getA11yProps({ label, hint, role, accessibilityState }: A11yArgs): AccessibilityProps {
  return {
    accessibilityRole: role,
    accessibilityLabel: parseA11yText(label) || undefined,
    accessibilityHint:
      parseA11yText(accessibilityState?.disabled ? a11yMessages.a11yDisabled : hint) || undefined,
    accessibilityState,
  };
}

/** What a view tells a screen reader or, in QA mode, the test id that replaces it. */
export function getA11yQAProps(args: A11yArgs, ...parts: string[]): AccessibilityProps & { testID?: string } {
  return isQAMode() ? getQAProps(...parts) : getA11yProps(args);
}
