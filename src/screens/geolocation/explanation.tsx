import type { ReactNode } from "react";
import { VerticalScreen } from "@/components/pages/vertical-screen";
import { BodyText } from "@/components/text/content-styles";
import type { MessageDescriptor } from "@/texts/messages";

interface ExplanationProps {
  text: MessageDescriptor;
  /** What the user can do about it. */
  children: ReactNode;
}

/** A text in paragraphs, with buttons at the bottom of the page. */
export const Explanation = ({ text, children }: ExplanationProps) => (
  <VerticalScreen top={<BodyText>{{ ...text, values: { break: "\n\n" } }}</BodyText>} bottom={children} />
);
