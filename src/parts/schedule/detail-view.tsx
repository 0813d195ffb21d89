import { type ReactNode, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Modal } from "@/components/modal/modal";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import type { Day, EditedEvent } from "@/state/schedules/variations";
import { DoneOrSaveButton } from "./done-or-save-button";
import { messages } from "./messages";
import { TrashItem } from "./trash-item";

const MODES = { EDIT: "EDIT", ADD: "ADD" } as const;

/** An event and where it stands in its week. The event after the last one of a day may be missing. */
export interface EventReference<Event = EditedEvent> {
  event: Event;
  eventIndex: number;
  day: Day;
}

/** What the rows of an open dialog get. One of their pickers is open at a time. */
export interface DetailViewArguments {
  toggleExpandItem: (id: string) => void;
  expandedItemId: string;
  mode: keyof typeof MODES;
  MODES: typeof MODES;
}

export interface DetailViewProps {
  mode: keyof typeof MODES;
  title: string;
  isModalVisible: boolean;
  /** Whether there is something to save. */
  isModified: boolean;
  isSaveSynchronous?: boolean;
  isSavingSchedule: boolean;
  onSave: () => void;
  onSaveEnd?: () => void;
  onCloseModal: (leaving: { shouldUndoEdits: boolean }) => void;
  /** The event that is edited. */
  current?: EventReference;
  deleteEvent?: (day: Day, eventIndex: number) => void;
  disableDeleteEvent?: boolean;
  renderDetailViewOptions: (view: DetailViewArguments) => ReactNode;
}

function DetailViewDialog(props: DetailViewProps) {
  const { mode, title, isModalVisible, isModified, isSaveSynchronous, onSave, onCloseModal, current } = props;
  const [expandedItemId, toggleExpandItem] = useState("");
  // Nothing can be changed while the dialog waits for its save: it would be lost as the dialog closes.
  const isWaiting = props.isSavingSchedule && !isSaveSynchronous;
  const leave = () => onCloseModal({ shouldUndoEdits: true });
  const remove = ({ day, eventIndex }: EventReference) => {
    props.deleteEvent?.(day, eventIndex);
    onCloseModal({ shouldUndoEdits: false });
  };
  return (
    <Modal visible={isModalVisible} animationType="slide" onRequestClose={leave}>
      <Container>
        <Header
          title={title}
          backAction={leave}
          backIcon="CLOSE"
          hideSettings
          renderRightAlignedIcon={() =>
            current && (
              <TrashItem
                title={messages.deleteSlotTitle}
                description={messages.deleteSlotBody}
                disabled={props.disableDeleteEvent || isWaiting}
                onDelete={() => remove(current)}
              />
            )
          }
        />
        <ScrollView style={styles.page}>
          <WidthContainer>
            <View {...{ inert: isWaiting }}>
              {props.renderDetailViewOptions({ toggleExpandItem, expandedItemId, mode, MODES })}
            </View>
          </WidthContainer>
        </ScrollView>
        <WidthContainer>
          <DoneOrSaveButton
            onSave={onSave}
            onSaveEnd={props.onSaveEnd}
            isSaving={props.isSavingSchedule}
            isSaveSynchronous={isSaveSynchronous}
            isDisabled={!isSaveSynchronous && !isModified && !props.isSavingSchedule}
          />
        </WidthContainer>
      </Container>
    </Modal>
  );
}

/** The dialog in which an event is edited or added: its times, its value, and the way to save. */
export const DetailView = Object.assign(DetailViewDialog, { mode: MODES });

const styles = StyleSheet.create({ page: { flex: 1 } });
