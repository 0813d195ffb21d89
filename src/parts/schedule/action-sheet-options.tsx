import { useContext } from "react";
import { ActionSheet } from "@/components/action-sheet/options-sheet";
import type { SheetOption } from "@/components/action-sheet/options-sheet-item";
import { FloatingActionButton } from "@/components/controls/floating-action-button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { dayNames } from "@/state/schedules/events";
import type { Day } from "@/state/schedules/variations";
import { formatMessage } from "@/texts/format-message";
import { confirmDestruction } from "./confirm-destruction";
import { WeekClosedReason } from "./event-in-force";
import { commonMessages, messages } from "./messages";

interface ActionSheetOptionsProps {
  activeDay: Day;
  onAddSchedule: () => void;
  onCopySchedule: () => void;
  onResetSchedule: () => void;
  isAddNewEventDisabled: boolean;
}

/** What can be done with a whole day, behind a round button. */
export function ActionSheetOptions(props: ActionSheetOptionsProps) {
  const { activeDay, onAddSchedule, onCopySchedule, onResetSchedule, isAddNewEventDisabled } = props;
  const { isVisible, toggle, close } = useModalVisible(false);
  const values = { dayOfWeek: formatMessage(dayNames[activeDay]) };
  const thenClose = (act: () => void) => () => {
    act();
    close();
  };
  const confirmReset = () =>
    confirmDestruction(
      { ...messages.resetTimeSlotConfirmTitle, values },
      { ...messages.resetTimeSlotConfirmBody, values },
      commonMessages.reset,
      onResetSchedule,
    );
  const options: SheetOption[] = [
    {
      label: messages.addTimeSlot,
      icon: "PLUS",
      isDisabled: isAddNewEventDisabled,
      qaProp: "add",
      onPress: thenClose(onAddSchedule),
    },
    {
      label: { ...messages.copyTimeSlot, values },
      icon: "COPY",
      qaProp: "copy",
      onPress: thenClose(onCopySchedule),
    },
    {
      label: messages.resetTimeSlot,
      icon: "RESET_RELOAD",
      qaProp: "reset",
      onPress: close,
      onPressAfterDismiss: () => void confirmReset(),
    },
  ];
  return (
    <>
      <FloatingActionButton
        iconType="OVERFLOW"
        qaName="schedule"
        a11yMessage={messages.voiceoverScheduleFabButton}
        closedReason={useContext(WeekClosedReason)}
        onPress={toggle}
      />
      <ActionSheet isActionSheetOpen={isVisible} options={options} onCancel={toggle} />
    </>
  );
}
