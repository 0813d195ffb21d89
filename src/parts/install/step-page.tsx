import type { SpokenText } from "@/components/accessibility/a11y-props";
import { SET_UP_ALERTS } from "@/state/alerts/ids";
import type { MessageDescriptor } from "@/texts/messages";
import { InstallScreen } from "./install-screen";
import type { SetUpPicture } from "./picture";
import { StepContent, type StepContentProps } from "./step-content";

interface StepPageProps extends StepContentProps {
  /** Heads the whole page. Few need it: the title says what the step is about. */
  headerTitle?: MessageDescriptor;
  /** Gives way where the texts and buttons need its room, so nothing may be known from it alone. */
  picture?: SetUpPicture;
  /** The texts speak of the picture, so it stays. */
  isPictureNeeded?: boolean;
  /** Leaves more room for a list. */
  isShort?: boolean;
  /** Without it the picture stands on the white page. */
  hasBackground?: boolean;
  /** The way back, also by the phone's own button. Without it there is none in the header. */
  backAction?: () => void;
  /** The way back gives the set-up up, or closes a page of help, so a cross stands in place of the arrow. */
  isCancel?: boolean;
  backLabel?: MessageDescriptor;
  backHint?: SpokenText;
  /** More alerts that concern the step. Those of set-ups show anyway; what goes on in the home besides doesn't matter here. */
  includedAlerts?: readonly string[];
  qaName?: string;
}

/**
 * A page of a set-up: a picture, how the step stands, what to do, and the ways on. All set-ups are made of it, so that they
 * look and behave alike.
 */
export function StepPage(props: StepPageProps) {
  const { headerTitle, picture, isShort, hasBackground, backAction, isCancel, backLabel, backHint } = props;
  const { includedAlerts = [], qaName, ...content } = props;
  return (
    <InstallScreen
      title={headerTitle}
      imageSource={picture}
      isPictureNeeded={props.isPictureNeeded}
      isShort={isShort}
      hasBackground={hasBackground}
      backAction={backAction}
      isCancel={isCancel}
      a11yBackMessage={backLabel}
      a11yBackHintMessage={backHint}
      a11yFocusOnTitle
      hideSettings
      includedAlerts={[...SET_UP_ALERTS, ...includedAlerts]}
      qaName={qaName}
    >
      <StepContent {...content} isLower={!picture && content.status !== undefined} />
    </InstallScreen>
  );
}
