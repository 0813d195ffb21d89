/*
 * Lets the user pick which of the new valves to calibrate and sends the order for them. The rows
 * are read from the store, while the component remembers just what was unticked and whether its
 * question was put. The first press on start asks whether another valve is to follow; later
 * presses order at once. The journey moves on only when the order succeeds, otherwise the page
 * stays open for another try.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { SingleLineCheck } from "@/components/cell/choice-rows";
import { Modal } from "@/components/modal/dialog";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { WarningBox } from "@/components/warning-box/warning-box";
import { StepPage } from "@/parts/install/step-page";
import { getDeviceById } from "@/state/devices/selectors";
import { valves as journey } from "@/state/install-trv/journey";
import { useUpdateTrvCalibration } from "@/state/install-trv/operations";
import { useSend } from "@/state/journeys/use-journey";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { getTrvCalibrationStatus, isCheckBoxActive } from "@/state/valves/selectors";
import { TextMedium4 } from "@/theme/text";
import { size } from "@/theme/theme";
import { calibrationStatusMessages, calibrationSelectMessages as messages } from "./calibration-messages";
import { IconSteps } from "./icon-steps";

/** Those that the home still has. */
const getValves = (state: RootState, ids: readonly string[]) =>
  ids.flatMap((id) => {
    // An id that the home no longer has becomes an empty array, which `flatMap` drops, so the
    // result can be shorter than `ids`.
    const valve = getDeviceById(state, { id });
    // Read before it is known whether the valve exists, so the selector has to cope with an
    // unknown id.
    const status = getTrvCalibrationStatus(state, { id });
    return valve ? [{ id, name: valve.state.name ?? "", status }] : [];
  });

/**
 * The cast only satisfies the type checker. A status that has no text of its own, or none at all,
 * falls through to NOT_CALIBRATED.
 */
const textOf = (status = "") =>
  calibrationStatusMessages[status as keyof typeof calibrationStatusMessages] ??
  calibrationStatusMessages.NOT_CALIBRATED;

/**
 * `as const` keeps the icon a literal name instead of widening it to any string.
 */
const duration = [{ icon: "CLOCK", title: messages.infoTitle, text: messages.info }] as const;

interface CalibrationSelectProps {
  /** All that were set up since the journey was opened. */
  valveIds?: readonly string[];
}

/** Asks which of the new valves are to learn now how far to open. */
export function CalibrationSelect({ valveIds = [] }: CalibrationSelectProps) {
  const send = useSend(journey);
  const valves = useStored(getValves, valveIds);
  // Holds the exceptions, not the selection, so valves that can be calibrated are ticked without
  // any setup, even if their status arrives after the first render.
  const [unticked, setUnticked] = useState<readonly string[]>([]);
  const { updateTrvCalibration, isLoading } = useUpdateTrvCalibration();
  const question = useModalVisible(false);
  // Set when the question opens, not when it is answered. Someone who dismisses it isn't asked
  // again: the next press on start calibrates.
  const [wasAsked, setWasAsked] = useState(false);

  // Both conditions count, so a valve that begins to calibrate loses its tick although the user
  // never touched it. With CALIBRATING, CALIBRATION_LOST and nothing unticked, the rows show false
  // and true.
  const isTicked = ({ id, status }: (typeof valves)[number]) =>
    isCheckBoxActive(status) && !unticked.includes(id);
  const ticked = valves.filter(isTicked).map(({ id }) => id);
  // Ticking removes the id from the exceptions and unticking adds it, each time as a new array, so
  // that React sees a change.
  const tick = (id: string, isWanted: boolean) =>
    setUnticked(isWanted ? unticked.filter((other) => other !== id) : [...unticked, id]);

  // Reached from the dialog and, once the question was put, from the page's own button; it closes
  // the question in both cases. A falsy result sends nothing, and since `unticked` isn't reset,
  // the same selection is ready for the next press.
  const start = async () => {
    question.close();
    if (await updateTrvCalibration(ticked)) send("NEXT");
  };
  const ask = () => {
    setWasAsked(true);
    question.open();
  };
  // Leaves without ordering anything, so the valves set up so far remain uncalibrated for now.
  const setUpAnother = () => {
    question.close();
    send("POP_BACK");
  };

  // Start is disabled when nothing is ticked, except while an order runs. By then the ordered
  // valves may already report CALIBRATING and have left `ticked`, and the button is to look busy,
  // not disabled. The rows and the second button are locked for that time, so the selection can't
  // change under a running order.
  return (
    <>
      <StepPage
        qaName="screen.install-trv.calibration-select"
        backAction={() => send("BACK")}
        title={messages.title}
        body={[messages.description]}
        buttons={[
          {
            text: messages.next,
            onPress: wasAsked ? () => void start() : ask,
            isDisabled: ticked.length === 0 && !isLoading,
            isLoading,
          },
          { text: messages.help, onPress: () => send("CONTINUE"), isDisabled: isLoading, isSecondary: true },
        ]}
      >
        <IconSteps steps={duration} />
        <WarningBox text={messages.warning} isSmall />
        <View style={styles.list}>
          <TextMedium4 role="heading" aria-level={2}>
            {messages.listTitle}
          </TextMedium4>
          {valves.map((valve) => (
            <SingleLineCheck
              key={valve.id}
              text={valve.name}
              subtext={textOf(valve.status)}
              isCheckBoxActive={isTicked(valve)}
              isDisabled={!isCheckBoxActive(valve.status) || isLoading}
              onValueChange={(isWanted) => tick(valve.id, isWanted)}
              hasKeyline={false}
              noHorizontalPadding
            />
          ))}
        </View>
      </StepPage>
      <Modal isModalOpen={question.isVisible} onDismiss={question.close}>
        <Modal.CloseButton onPress={question.close} />
        <Modal.Content>
          <Modal.Title>{messages.modalTitle}</Modal.Title>
          <Modal.Description>{messages.modalDescription}</Modal.Description>
        </Modal.Content>
        <Modal.Button message={messages.modalPrimaryButtonTitle} onPress={setUpAnother} hasNoMargin />
        <Modal.ButtonSecondary
          message={messages.modalSecondaryButtonTitle}
          onPress={() => void start()}
          hasNoMargin
        />
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({ list: { paddingTop: size.ss8 } });
