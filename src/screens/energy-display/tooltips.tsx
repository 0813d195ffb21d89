/*
 * Builds the tips that explain the yearly budget, one per fuel, from a shared factory, so the two
 * differ only in id and text.
 */
import { Button } from "@/components/button/button";
import type { GuideTip } from "@/components/guide/guide-element-cell";
import { TipBody } from "@/components/guide/tip-body";
import type { MessageDescriptor } from "@/texts/messages";
import { guideMessages as messages } from "./settings-messages";

interface TooltipText {
  id: string;
  content: MessageDescriptor;
}

/** Explains what to enter. Both of its buttons close it. */
export const createFieldTip = ({ id, content }: TooltipText): GuideTip => ({
  id,
  allowChildInteraction: false,
  backgroundColor: "transparent",
  // This `content` is a function that draws the tip, while the one it shows is the message. The
  // guide hands in `close`, and body and button share it.
  content: ({ close }) => (
    <TipBody content={content} close={close}>
      <Button.SemiTransparent
        message={messages.okay}
        onPress={close}
        qaName="close"
        isXtraSmall
        hasNoMargin
      />
    </TipBody>
  ),
});

export const gasTooltip = createFieldTip({ id: "cad-settings-gas", content: messages.gas });
export const electricityTooltip = createFieldTip({
  id: "cad-settings-electricity",
  content: messages.electricity,
});
