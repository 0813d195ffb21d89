import { type ReactNode, useState } from "react";
import { Touchable } from "@/components/accessibility/touchable";
import { GuideElementCell, type GuideTip } from "@/components/guide/guide-element-cell";
import type { Placement } from "@/components/guide/place-bubble";
import type { MessageDescriptor } from "@/texts/messages";

interface TooltipUponTapProps {
  children: ReactNode;
  tooltip: GuideTip;
  placement?: Placement;
  buttonTitle?: MessageDescriptor | string;
  onClose?: () => void;
  /** Whether the tooltip shows from the start. */
  isVisible?: boolean;
}

/** Explains what it holds when that is tapped. */
export function TooltipUponTap(props: TooltipUponTapProps) {
  const { children, tooltip, placement, buttonTitle, onClose, isVisible = false } = props;
  const [isShown, setIsShown] = useState(isVisible);
  const close = () => {
    onClose?.();
    setIsShown(false);
  };
  if (!isShown) {
    return (
      <Touchable a11y={{ role: "button" }} onPress={() => setIsShown(true)}>
        {children}
      </Touchable>
    );
  }
  return (
    <GuideElementCell tooltip={tooltip} placement={placement} buttonTitle={buttonTitle} close={close}>
      {children}
    </GuideElementCell>
  );
}
