/*
 * Lets the user switch a yearly budget on or off, type it and save it, and holds the page open
 * until the answer is known where that matters. What is shown is derived: the user's own input
 * comes first, then the figure just sent, then the one the store holds. Blur, submit, the switch
 * and going back all end in `send`, which records the figure and waits; the callback of
 * `useRequestEnd` then leaves, or undoes what has to be undone and raises an alert.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import * as CellToggle from "@/components/base-cell/toggle-cells";
import { FormPage, FormRows } from "@/components/form/form-page";
import { Modal } from "@/components/modal/dialog";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { useBackControl } from "@/components/screen/back-handler";
import { TextInput } from "@/components/text-input/text-input";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { TooltipUponTap } from "@/parts/product-control/tooltip-upon-tap";
import { dismissAlert, requestAlert } from "@/state/alerts/actions";
import { setElectricityBudget, setGasBudget } from "@/state/energy-display/actions";
import {
  getHasBudgetFailed,
  getIsBudgetOpen,
  getIsSettingBudget,
  getMeterBudget,
} from "@/state/energy-display/selectors";
import { useRequestEnd } from "@/state/use-request-end";
import { useStored } from "@/state/use-stored";
import { generic } from "@/texts/feedback";
import { writeNumber } from "@/texts/numbers";
import { TextMedium2, TextRegular2, TextRegular2Center } from "@/theme/text";
import { theme } from "@/theme/theme";
import { findEntryError, readTarget } from "./budget-entry";
import { MonthlyTargets } from "./monthly-targets-chart";
import { budgetMessages as messages } from "./settings-messages";
import { electricityTooltip, gasTooltip } from "./tooltips";

/**
 * One id for raising the alert, dismissing it before the next attempt and letting this page show
 * it; the three have to agree.
 */
const FAILURE = "cad-budget-failure";
/**
 * In characters, so a decimal separator counts too.
 */
const LONGEST = 8;
const goBack = () => void corvelNavigate.pop();

interface BudgetProps {
  /** Of the energy display. */
  id: string;
  isGas: boolean;
}

/** What the user wants to spend in a year on one kind of energy. */
export function Budget({ id: productId, isGas }: BudgetProps) {
  const dispatch = useDispatch();
  const { id, costAmountGBP: held } = useStored(getMeterBudget, isGas ? "GAS" : "ELECTRICITY");
  const isSending = useSelector(getIsSettingBudget);
  const hasFailed = useSelector(getHasBudgetFailed);
  const isOpen = useSelector(getIsBudgetOpen);
  const question = useModalVisible(false);
  // Undefined until the user types. An empty text counts as typed, so clearing the field doesn't
  // bring the stored figure back.
  const [typed, setTyped] = useState<string>();
  // Lets the error show. It is set by an attempt to save and cleared by typing, so nobody is
  // corrected in the middle of a number.
  const [isChecked, setIsChecked] = useState(false);
  // Undefined until the user presses the switch; from then on it outranks what is stored.
  const [switched, setSwitched] = useState<boolean>();
  /** The home reports it some time later. */
  const [sent, setSent] = useState<number>();
  /** The user has heard already that this can't be saved. */
  const [refused, setRefused] = useState<number>();
  // The page is to close once the running request has ended well. A failure clears it, so that the
  // user stays and sees the alert.
  const [isLeaving, setIsLeaving] = useState(false);

  // The figure just sent goes first, or the page would fall back to the old one until the store
  // catches up. A sent 0 counts as well, since `??` passes over undefined only.
  const stored = sent ?? held;
  const isOn = switched ?? stored > 0;
  const text = typed ?? (stored > 0 ? writeNumber(stored) : "");
  // Undefined for an empty text, for what isn't a number and for what isn't above zero.
  const target = readTarget(text);

  // The outcome of a request. On failure `sent` is given up, so that `stored` is again what the
  // store holds; on success it stays and the page closes if the user was leaving.
  const awaitEnd = useRequestEnd(isSending, () => {
    setIsLeaving(false);
    if (hasFailed) {
      // What was typed stays, to be sent again. A budget that couldn't be given up is still there.
      if (sent === 0) {
        // Without these two the page would still show the budget as switched off. Once they are
        // gone it follows the store again: with 600 held, the switch is on and the field reads
        // 600.
        setSwitched(undefined);
        setTyped(undefined);
      }
      // Remembered so that leaving with the same figure doesn't send it again. After 500 was
      // refused, going back with 500 leaves at once, while 550 is sent first.
      setRefused(sent);
      setSent(undefined);
      const text = isOpen ? generic.NO_ANSWER_FROM_SERVICE : messages.failed;
      dispatch(requestAlert({ id: FAILURE, type: "ERROR", text }));
    } else if (isLeaving) goBack();
  });
  // Sends nothing as long as there is no budget id. A cost of 0 is how a budget is given up.
  const send = (cost: number) => {
    if (id === undefined) return;
    dispatch(dismissAlert(FAILURE));
    dispatch((isGas ? setGasBudget : setElectricityBudget)({ id, cost, productId }));
    setSent(cost);
    awaitEnd();
  };
  /** Tells whether there is something to wait for. */
  const save = (): boolean => {
    setIsChecked(true);
    // Nothing new to send, but a request may still be on its way. If the blur has just sent 500,
    // then `stored` is 500 too, and going back waits for that request rather than sending a second
    // one.
    if (!isOn || target === undefined || target === stored) return isSending;
    send(target);
    return true;
  };
  // Switching on only brings up the field, as there is no figure to send yet. Switching off
  // empties the field and gives up a stored budget at once.
  const toggle = () => {
    setSwitched(!isOn);
    setIsChecked(false);
    // `isOn` is still the value from before the press, so this returns when the switch has just
    // been turned on.
    if (!isOn) return;
    setTyped("");
    if (stored > 0) send(0);
  };
  // With the switch on and no usable target the user is asked first. Otherwise the order of the
  // conditions matters: `save` may send, so it is reached only if the user isn't leaving already
  // and the figure wasn't refused before.
  const leave = () => {
    if (isOn && target === undefined) question.open();
    // Who goes back again doesn't want to wait.
    else if (!isLeaving && target !== refused && save()) setIsLeaving(true);
    else goBack();
  };
  // The answer to the question in the dialog. A stored budget is given up and the page waits for
  // the outcome; with none stored there is nothing to send and it closes at once.
  const disable = () => {
    question.close();
    if (stored > 0) {
      setSwitched(false);
      setTyped("");
      send(0);
      setIsLeaving(true);
    } else goBack();
  };
  // The same handler as the page's own back action, so both ways out save or ask alike.
  useBackControl(leave);
  return (
    <>
      <FormPage
        title={isGas ? messages.titleGas : messages.titleElectricity}
        backAction={leave}
        includedAlerts={[FAILURE]}
      >
        <FormRows>
          <CellToggle.MultiLine
            title={messages.tracking}
            body={messages.trackingDescription}
            isActive={isOn}
            onPress={toggle}
            isDisabled={id === undefined || isSending}
          />
        </FormRows>
        {isOn && (
          <>
            <TextInput
              label={isGas ? messages.gasTarget : messages.electricityTarget}
              value={text}
              onChangeText={(entry) => {
                setTyped(entry);
                setIsChecked(false);
              }}
              onBlur={save}
              onSubmitEditing={save}
              error={isChecked && text !== "" ? findEntryError(text) : undefined}
              editable={!isSending}
              maxLength={LONGEST}
              keyboardType="decimal-pad"
              returnKeyType="done"
              qaName="input.cad-budget"
            />
            <View style={styles.help}>
              <TooltipUponTap tooltip={isGas ? gasTooltip : electricityTooltip} placement="bottom">
                <TextMedium2 style={styles.link}>{messages.help}</TextMedium2>
              </TooltipUponTap>
            </View>
            {target !== undefined && (
              <>
                <FormRows>
                  <MonthlyTargets isGas={isGas} yearBudget={target} />
                </FormRows>
                <TextRegular2Center>{messages.instruction}</TextRegular2Center>
                <TextRegular2 style={styles.pale}>{messages.explanation}</TextRegular2>
              </>
            )}
          </>
        )}
      </FormPage>
      <Modal isModalOpen={question.isVisible} onDismiss={question.close}>
        <Modal.Content>
          <Modal.Title isCentered>{messages.modalTitle}</Modal.Title>
          <Modal.Description isCentered>{messages.modalDescription}</Modal.Description>
        </Modal.Content>
        <Modal.Button message={messages.modalOkay} onPress={question.close} hasNoMargin />
        <Modal.ButtonSecondary message={messages.modalDisable} onPress={disable} hasNoMargin />
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({
  help: { alignSelf: "flex-start" },
  link: { color: theme.colors.slate, textDecorationLine: "underline" },
  pale: { color: theme.colors.evening },
});
