import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { IconTextActionSheet } from "@/components/action-sheet/icon-text-action-sheet";
import { Button } from "@/components/button/button";
import { onboardingMessages as messages } from "@/parts/heating-onboarding/messages";

interface HeatingOnboardingActionSheetProps {
  isVisible: boolean;
  /** It was put away without a choice. */
  onClose: () => void;
  onStart: () => void;
  onIgnore: () => void;
}

/** Invites to the set-up. Its owner opens and closes it. */
export const HeatingOnboardingActionSheet = (props: HeatingOnboardingActionSheetProps) => (
  <IconTextActionSheet
    isVisible={props.isVisible}
    onClose={props.onClose}
    icon="WARM_WISE"
    title={messages.sheetTitle}
    body={messages.sheetBody}
    hideA11yCloseBtn
    buttons={[
      {
        title: messages.buttonStart,
        action: props.onStart,
        a11yArgs: {
          label: a11yMessages.a11yGetStarted,
          hint: a11yMessages.a11yDoubleTapToGetStarted,
          role: "button",
        },
      },
      {
        title: messages.buttonLater,
        action: props.onIgnore,
        Component: Button.Secondary,
        a11yArgs: {
          label: a11yMessages.a11yDoItLater,
          hint: a11yMessages.a11yDoubleTapToDoItLater,
          role: "button",
        },
      },
    ]}
  />
);
