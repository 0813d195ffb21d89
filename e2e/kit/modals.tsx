/*
 * Shows sheets, dialogs and pickers, most of them behind a button, because they appear only while
 * open. `Opener` holds the open state and hands it, with a function that closes, to a render
 * function, which passes both on to the component on show. The three exported sections use it in
 * the same way, and the pickers also keep the chosen values in state. Some components share a name
 * across their source modules, so `Dialog` and `OptionsSheet` are local names for a second `Modal`
 * and a second `ActionSheet`.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { IconTextActionSheet } from "@/components/action-sheet/icon-text-action-sheet";
import { ModalActionSheet } from "@/components/action-sheet/modal-action-sheet";
import { ActionSheet as OptionsSheet } from "@/components/action-sheet/options-sheet";
import { Item } from "@/components/action-sheet/options-sheet-item";
import { Sheet } from "@/components/action-sheet/sheet";
import { Title } from "@/components/action-sheet/sheet-title";
import { Button } from "@/components/button/button";
import { Modal as Dialog } from "@/components/modal/dialog";
import { Layer } from "@/components/modal/layer";
import { Modal } from "@/components/modal/modal";
import { ModalHero } from "@/components/modal/modal-hero";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { DatePickerModal } from "@/components/picker/date-picker-modal";
import { MultiSelectPickerModal } from "@/components/picker/multi-select-picker-modal";
import { Picker } from "@/components/picker/picker";
import { SelectPickerModal } from "@/components/picker/select-picker-modal";
import { TimePickerModal } from "@/components/picker/time-picker-modal";
import { TextInput } from "@/components/text-input/text-input";
import { TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { Sample } from "./sample";

/**
 * The content is a function and not an element, since it needs the state that lives inside
 * `Opener`.
 */
interface OpenerProps {
  /**
   * Text of the button that opens the content.
   */
  name: string;
  /**
   * Called at every render, also while closed. The component on show therefore stays in the tree
   * and learns from `isOpen` when to appear or leave, which gives it the chance to animate both.
   */
  children: (isOpen: boolean, close: () => void) => ReactNode;
}

/** A button that opens something, as a screen would. */
function Opener({ name, children }: OpenerProps) {
  // Starts closed. Each `Opener` has its own state, so one inside another opens and closes without
  // touching the outer one.
  const { isVisible, open, close } = useModalVisible(false);
  return (
    <>
      <Button.Secondary message={name} onPress={open} />
      {children(isVisible, close)}
    </>
  );
}

/**
 * Shared by sheets, dialogs and pages, so that their titles can be compared with the same words.
 */
const TITLE = "Getting started";
/**
 * Long enough to wrap in a sheet. The action sheet takes it three times to get a longer body.
 */
const PARAGRAPH =
  "The heating learns how long your home takes to warm up, and starts early enough to have it warm when you want it.";

/**
 * The first sample nests an `Opener` in the content of a sheet, to show a second sheet above the
 * first. Its two close functions have different names, `close` and `closeSecond`; mixing them up
 * would shut the wrong sheet. In the other samples the buttons or options get `close` as their
 * action, so a press does nothing but end the sample. The disabled option gets it too, so its row
 * differs only in its state.
 */
export const SheetsSection = () => (
  <>
    <Sample of={[ModalActionSheet, Sheet, Title]}>
      <Opener name="Sheet with a field">
        {(isOpen, close) => (
          <ModalActionSheet isModalVisible={isOpen} onClose={close} buttonText="Save" withSecondaryButton>
            <View style={styles.content}>
              <Title hasMarginBottom>{TITLE}</Title>
              <TextInput label="Name" autoFocus />
              <TextRegular3>{PARAGRAPH}</TextRegular3>
              <Opener name="Another sheet">
                {(isSecondOpen, closeSecond) => (
                  <ModalActionSheet isModalVisible={isSecondOpen} onClose={closeSecond}>
                    <Title style={styles.content}>{TITLE}</Title>
                  </ModalActionSheet>
                )}
              </Opener>
            </View>
          </ModalActionSheet>
        )}
      </Opener>
    </Sample>
    <Sample of={ActionSheet}>
      <Opener name="Action sheet">
        {(isOpen, close) => (
          <ActionSheet
            isModalVisible={isOpen}
            onClose={close}
            title="Remove access?"
            name="Grace"
            content={[PARAGRAPH, PARAGRAPH, PARAGRAPH]}
            buttons={[{ title: "Remove", action: close, Component: Button.Destructive }]}
          />
        )}
      </Opener>
    </Sample>
    <Sample of={IconTextActionSheet}>
      <Opener name="Icon and text sheet">
        {(isOpen, close) => (
          <IconTextActionSheet
            isVisible={isOpen}
            onClose={close}
            icon="EXCLAMATION"
            title="Please select an option"
            body={PARAGRAPH}
            buttons={[{ title: "OK", action: close, Component: Button.Secondary }]}
          />
        )}
      </Opener>
    </Sample>
    <Sample of={[OptionsSheet, Item]}>
      <Opener name="Options">
        {(isOpen, close) => (
          <OptionsSheet
            isActionSheetOpen={isOpen}
            onCancel={close}
            options={[
              { label: "Add a time slot", icon: "BOOST", onPress: close, isDisabled: true },
              { label: "Copy this day", icon: "HOME", onPress: close, isDotVisible: true },
              { label: "Reset this day", icon: "CLOSE", onPress: close },
            ]}
          />
        )}
      </Opener>
    </Sample>
  </>
);

/**
 * The title doubles as the key, so two steps must not have the same title.
 */
const steps = ["One hub", "Two thermostats", "Three rooms"].map((title) => ({
  key: title,
  title,
  subTitle: "Getting started",
  description: PARAGRAPH,
}));

/**
 * Each way out of a sample leads to the same `close`: in the dialog these are the overlay, the
 * cross and both buttons. The page-like `Modal` gets it as `onRequestClose` as well, which React
 * Native calls for the back button on Android.
 */
export const ModalsSection = () => (
  <>
    <Sample of={[Modal, Layer]}>
      <Opener name="Page">
        {(isOpen, close) => (
          <Modal visible={isOpen} onRequestClose={close}>
            <View style={styles.content}>
              <Title>{TITLE}</Title>
              <Button message="Done" onPress={close} />
            </View>
          </Modal>
        )}
      </Opener>
    </Sample>
    <Sample of={Dialog}>
      <Opener name="Dialog">
        {(isOpen, close) => (
          <Dialog isModalOpen={isOpen} onDismiss={close} allowCloseByOverlayTap>
            <Dialog.CloseButton onPress={close} />
            <Dialog.Content>
              <Dialog.Title isCentered>{TITLE}</Dialog.Title>
              <Dialog.Description isCentered>{PARAGRAPH}</Dialog.Description>
            </Dialog.Content>
            <Dialog.Button message="OK" onPress={close} hasNoMargin />
            <Dialog.ButtonSecondary message="Cancel" onPress={close} hasNoMargin />
          </Dialog>
        )}
      </Opener>
    </Sample>
    <Sample of={ModalHero}>
      <Opener name="Steps">
        {(isOpen, close) => (
          <ModalHero isOpen={isOpen} steps={steps} buttonText="Start" onPress={close} onClose={close} />
        )}
      </Opener>
    </Sample>
  </>
);

/**
 * All entries share one message id, because only the value differs and not the text. The plural
 * rule picks the word: 1 gives "1 hour", 2 gives "2 hours", and 0.5 falls under "other" in English
 * and gives "0.5 hours".
 */
const hours = [0.5, 1, 2, 3, 4, 5, 6].map((value) => ({
  value,
  label: {
    id: "kit.hours",
    defaultMessage: "{value, plural, one {# hour} other {# hours}}",
    values: { value },
  },
}));

/**
 * `Picker` stands directly on the page, while the modal pickers each need an `Opener`. The chosen
 * values live here and not in the openers, so they outlast the closing of a modal.
 */
export function PickersSection() {
  // Drives both the mode picker and the "Remind me in" picker. The modes take their place in the
  // list as value, so 2 means "On" in the first and "2 hours" in the second, and a choice in one
  // shows in the other.
  const [hour, setHour] = useState(1);
  // The function form makes the date at the first render only. The day picker and the time picker
  // share it, so what one of them changes is the starting point of the other.
  const [date, setDate] = useState(() => new Date());
  // One entry for each picker, in the order of `pickers`: place 0 is "From" and place 1 is "To",
  // so the sample starts at 1 and 3 hours. A change replaces the whole array, and an entry may be
  // undefined.
  const [span, setSpan] = useState<(number | undefined)[]>([1, 3]);
  return (
    <>
      <Sample of={Picker}>
        <Picker
          options={["Off", "Schedule", "On"].map((label, value) => ({ label, value }))}
          selectedValue={hour}
          onValueChange={setHour}
          a11yMessage="Mode"
        />
      </Sample>
      <Sample of={SelectPickerModal}>
        <Opener name="Select">
          {(isOpen, close) => (
            <SelectPickerModal
              isModalVisible={isOpen}
              onClose={close}
              title="Remind me in"
              options={hours}
              selectedValue={hour}
              onValueChange={setHour}
            />
          )}
        </Opener>
      </Sample>
      <Sample of={MultiSelectPickerModal}>
        <Opener name="Select several">
          {(isOpen, close) => (
            <MultiSelectPickerModal
              isModalVisible={isOpen}
              onClose={close}
              pickers={[
                { title: "From", options: hours, selectedValue: span[0] },
                { title: "To", options: hours, selectedValue: span[1] },
              ]}
              onValueChange={setSpan}
            />
          )}
        </Opener>
      </Sample>
      <Sample of={DatePickerModal}>
        <Opener name="Day">
          {(isOpen, close) => (
            <DatePickerModal
              title="Day"
              isModalVisible={isOpen}
              onClose={close}
              date={date}
              onDateChange={setDate}
            />
          )}
        </Opener>
      </Sample>
      <Sample of={TimePickerModal}>
        <Opener name="Time of day">
          {(isOpen, close) => (
            <TimePickerModal
              title="Time"
              isModalVisible={isOpen}
              onClose={close}
              date={date}
              onDateChange={setDate}
            />
          )}
        </Opener>
      </Sample>
    </>
  );
}

/**
 * One style for the content of sheets and of the page-like modal, so their side padding stays
 * equal.
 */
const styles = StyleSheet.create({ content: { gap: size.ss5, paddingHorizontal: size.ss8 } });
