/*
 * Shows a modal in which the days to overwrite are ticked, singly or all at once, and hands them
 * with the source day to copyDay. The ticked days live in local state, and the toggle, the ticks
 * and the disabled state of the button are derived from them on each render. The button calls
 * copyDay and then close, at once or after the save has ended, depending on isSaveSynchronous.
 * Closing empties the selection, so that the next opening starts without ticks.
 */
import { useContext, useEffect, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { AccessibilityContext } from "@/components/accessibility/announcements";
import { SingleLineCheck, SingleLineToggle } from "@/components/cell/choice-rows";
import { Modal } from "@/components/modal/modal";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { isIos } from "@/phone/profile";
import { getWebsocketConnected } from "@/state/channel/selectors";
import { dayNames, daysBeside } from "@/state/schedules/events";
import type { Day } from "@/state/schedules/variations";
import { formatMessage } from "@/texts/format-message";
import { DoneOrSaveButton } from "./done-or-save-button";
import { messages } from "./messages";

interface CopyScheduleProps {
  isModalVisible: boolean;
  /** The day that is copied. */
  selectedDay: Day;
  /**
   * Gets the source first and the targets second, the targets in the order in which they were
   * ticked. This dialog passes true for saveNow.
   */
  copyDay: (copyFrom: Day, copyTo: readonly Day[], saveNow: boolean) => void;
  onCloseModal: () => void;
  isSaveSynchronous?: boolean;
  isSavingSchedule: boolean;
}

const { a11yChecked, a11yUnchecked, a11yDayCheckbox, a11yToggleButton } = a11yMessages;

/** Copies a day to others of the week, whose own events go. */
export function CopySchedule(props: CopyScheduleProps) {
  const { isModalVisible, selectedDay, copyDay, onCloseModal, isSavingSchedule } = props;
  // While the channel is connected the save counts as synchronous whatever the prop says. The prop
  // decides only when there is no connection.
  const isSaveSynchronous = useSelector(getWebsocketConnected) || props.isSaveSynchronous;
  const { announceForAccessibility, forceAnnouncements } = useContext(AccessibilityContext);
  // Belongs to this component and not to the visible modal, so hiding the modal does not reset it.
  // That is why close has to.
  const [selectedDays, setSelectedDays] = useState<readonly Day[]>([]);
  const availableDays = daysBeside(selectedDay);
  // Comparing lengths is enough as long as the selection holds nothing but available days, each of
  // them once. With six available days, ticking the sixth turns the toggle on, and unticking one
  // turns it off again.
  const isAll = selectedDays.length === availableDays.length;
  const source = formatMessage(dayNames[selectedDay]);

  // The short arrow form hands the result of forceAnnouncements to React. If that is a function,
  // React runs it as the cleanup of this effect, so braces without a return would drop it.
  useEffect(() => forceAnnouncements([a11yChecked, a11yUnchecked]), [forceAnnouncements]);
  // Android reads the row again by itself.
  const announce = (isChecked: boolean, day?: Day) => {
    const state = isChecked ? a11yChecked : a11yUnchecked;
    // The toggle calls this without a day. The first entry is then undefined, and the state is all
    // there is to say.
    if (isIos()) announceForAccessibility([day && dayNames[day], state]);
  };
  // Gives each row a handler bound to its own day. The flag is the new state of the box, not the
  // one before the tap.
  const tick = (day: Day) => (isChecked: boolean) => {
    announce(isChecked, day);
    // Builds a new array in both cases. Changing the old one in place would leave React with the
    // same reference and no reason to render.
    setSelectedDays(isChecked ? [...selectedDays, day] : selectedDays.filter((other) => other !== day));
  };
  const toggleAll = () => {
    // In this handler isAll still tells the state before the press, so its opposite is the one to
    // announce.
    announce(!isAll);
    setSelectedDays(isAll ? [] : availableDays);
  };
  // Serves the back action, the close request of the modal and the end of a save alike, so the
  // selection is emptied whichever way the dialog is left.
  const close = () => {
    onCloseModal();
    setSelectedDays([]);
  };
  return (
    <Modal visible={isModalVisible} animationType="slide" onRequestClose={close}>
      <Container>
        <Header title={{ ...messages.copyDayTo, values: { day: source } }} backAction={close} hideSettings />
        <ScrollView style={styles.page}>
          <WidthContainer {...{ inert: isSavingSchedule && !isSaveSynchronous }}>
            <SingleLineToggle
              text={messages.all}
              isToggleActive={isAll}
              onPress={toggleAll}
              qaName="actions-toggle"
              a11yMessage={[messages.all, a11yToggleButton]}
              a11yHint={isAll ? messages.uncheckAllDays : messages.checkAllDays}
            />
            {availableDays.map((day, index) => {
              const isChecked = selectedDays.includes(day);
              const name = formatMessage(dayNames[day]);
              const copyHint = isChecked
                ? messages.voiceoverDoubleTapToCopyScheduleChecked
                : messages.voiceoverDoubleTapToCopyScheduleUnchecked;
              return (
                <SingleLineCheck
                  key={day}
                  text={name}
                  isCheckBoxActive={isChecked}
                  onValueChange={tick(day)}
                  a11yMessage={{ ...a11yDayCheckbox, values: { day: name } }}
                  a11yHint={[
                    isChecked ? a11yChecked : a11yUnchecked,
                    {
                      ...messages.scheduleListPosition,
                      values: { index: index + 1, total: availableDays.length },
                    },
                    { ...copyHint, values: { day1: source, day2: name } },
                  ]}
                />
              );
            })}
          </WidthContainer>
        </ScrollView>
        <WidthContainer>
          <DoneOrSaveButton
            message={messages.apply}
            isDisabled={selectedDays.length === 0}
            hasCheckbox
            isSaveSynchronous={isSaveSynchronous}
            isSaving={isSavingSchedule}
            onSave={() => copyDay(selectedDay, selectedDays, true)}
            onSaveEnd={close}
            a11yHintMessage={{ ...a11yMessages.a11yUpdateSchedulebutton, values: { day: source } }}
          />
        </WidthContainer>
      </Container>
    </Modal>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
