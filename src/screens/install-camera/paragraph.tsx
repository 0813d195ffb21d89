import { BodyText, BoldBodyText } from "@/components/text/content-styles";
import { TextWithBold } from "@/components/text/text-with-bold";
import type { MessageDescriptor } from "@/texts/messages";

/** Its words between two "**" are bold. */
export const Paragraph = ({ text }: { text: MessageDescriptor }) => (
  <TextWithBold message={text} baseText={BodyText} activeText={BoldBodyText} />
);
