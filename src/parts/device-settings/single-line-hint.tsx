import { a11yMessages } from "@/components/accessibility/a11y-messages";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Cell } from "@/components/cell/cell";
import type { Content } from "@/components/cell/cell-parts";
import type { IconType } from "@/icons/glyphs";
import { TextRegular4 } from "@/theme/text";

interface SingleLineHintProps {
  text: Content;
  /** What is set now. */
  hint: Content;
  icon?: IconType;
  onPress: () => void;
  hasKeyline?: boolean;
  a11yHint?: SpokenText;
  qaName?: string;
}

/** A row that shows a setting with its value, and opens it. */
export function SingleLineHint({ text, hint, icon = "FORWARD", a11yHint, ...row }: SingleLineHintProps) {
  return (
    <Cell {...row} a11yMessage={[text, hint]} a11yHint={a11yHint ?? a11yMessages.a11yDoubleTapEdit}>
      <Cell.SpaceBetween>
        <Cell.Text text={text} withIcon />
        <TextRegular4>{hint}</TextRegular4>
      </Cell.SpaceBetween>
      <Cell.Icon type={icon} paddingLeft isSmallPadding />
    </Cell>
  );
}
