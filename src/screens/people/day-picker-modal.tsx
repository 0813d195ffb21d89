import isEqual from "lodash/isEqual";
import { useState } from "react";
import { View } from "react-native";
import { SingleLineCheck } from "@/components/cell/choice-rows";
import { PickerModal } from "@/components/picker/picker-modal";
import { usePicked } from "@/components/picker/use-picked";
import { listDays } from "@/nodes/weekly";
import { dayNames } from "@/state/schedules/events";
import type { Day } from "@/state/schedules/variations";
import type { MessageDescriptor } from "@/texts/messages";

interface DayPickerModalProps {
  isModalVisible: boolean;
  title: MessageDescriptor | string;
  selectedDays: readonly Day[];
  /** Called once the user is done. */
  onChangeSelectedDays: (days: Day[]) => void;
  onClose: () => void;
}

/** Lets the user choose at least one day of the week. */
export function DayPickerModal(props: DayPickerModalProps) {
  const { isModalVisible, title, selectedDays, onChangeSelectedDays, onClose } = props;
  const [days, setDays] = usePicked([...selectedDays], isModalVisible);
  const [known, setKnown] = useState(selectedDays);
  if (!isEqual(selectedDays, known)) {
    setKnown(selectedDays);
    setDays([...selectedDays]);
  }
  return (
    <PickerModal
      isModalVisible={isModalVisible}
      title={title}
      onClose={onClose}
      onSave={() => onChangeSelectedDays(days)}
      shouldDisableDoneButton={days.length === 0}
    >
      <View>
        {listDays.map((day) => (
          <SingleLineCheck
            key={day}
            text={dayNames[day]}
            noHorizontalPadding
            isCheckBoxActive={days.includes(day)}
            onValueChange={(isChosen) =>
              setDays(isChosen ? [...days, day] : days.filter((other) => other !== day))
            }
          />
        ))}
      </View>
    </PickerModal>
  );
}
