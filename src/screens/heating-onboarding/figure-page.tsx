/*
 * Shows a form for one gas figure, with a check box for homes that don't pay it if the caller asks
 * for one. The entry is read as a number on each render and judged when the user goes on:
 * unreadable text marks the field, an unusual number opens a question, and an ordinary one goes
 * straight to the caller. Storing and moving on are left to the caller, who reports back through
 * isStoring.
 */
import { useState } from "react";
import { Button } from "@/components/button/button";
import { SingleLineCheck } from "@/components/cell/choice-rows";
import { FormPage, FormRows } from "@/components/form/form-page";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { TextInput } from "@/components/text-input/text-input";
import { messages as general } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import { writeNumber } from "@/texts/numbers";
import { TextRegular3 } from "@/theme/text";
import { findDoubt, type GasFigure, gasFigures, readFigure } from "./gas-figures";
import { ModalComponent } from "./modal-component";
import { checkMessages, figureMessages as messages } from "./tariff-messages";

const LONGEST = 8;

interface FigurePageProps {
  /**
   * Picks the limits and the questions from gasFigures.
   */
  figure: GasFigure;
  title: MessageDescriptor;
  body: MessageDescriptor;
  label: MessageDescriptor;
  /** As it is known so far. */
  stored?: number | string;
  /**
   * Changes the button from "next" to "save", nothing else.
   */
  isEdit: boolean;
  isStoring: boolean;
  /** Gets a number that the user stands by. */
  onEntered: (value: number) => void;
  /** For a home that doesn't pay this at all. */
  none?: { text: MessageDescriptor; isStored: boolean; onEntered: () => void };
}

/** Asks for one number about the home's gas. */
export function FigurePage(props: FigurePageProps) {
  const { figure, stored, isEdit, isStoring, onEntered, none } = props;
  // What is stored may only come after the page.
  const [typed, setTyped] = useState<string>();
  // An emptied field is "" and not undefined, so the stored number doesn't come back while the
  // user is typing. A stored 0 shows as an empty field.
  const text = typed ?? (stored ? writeNumber(stored) : "");
  const [isTicked, setIsTicked] = useState<boolean>();
  // An untouched box follows the store. Once it is touched, even an unticked box wins over what is
  // stored.
  const isNone = isTicked ?? none?.isStored ?? false;
  const [isRefused, setIsRefused] = useState(false);
  const [doubt, setDoubt] = useState<ReturnType<typeof findDoubt>>();
  const question = useModalVisible(false);
  const value = readFigure(text);

  const change = (entry: string) => {
    setTyped(entry);
    setIsRefused(false);
  };
  const next = () => {
    // The keyboard's own key comes here too, and the loading state of the button doesn't hold that
    // back.
    if (isStoring) return;
    // Goes before the check of the number, since the field is hidden then and may be empty.
    if (none && isNone) return none.onEntered();
    if (value === undefined) return setIsRefused(true);
    // A unit rate of 0.5 is "low" and opens the question, while 30 is passed on at once.
    const found = findDoubt(figure, value);
    if (!found) return onEntered(value);
    setDoubt(found);
    question.open();
  };
  const confirm = () => {
    question.close();
    if (value !== undefined) onEntered(value);
  };
  // The doubt stays set after closing, so the question keeps its words. Before the first doubt
  // there are none.
  const [questionTitle, ...bodies] = doubt ? gasFigures[figure].questions[doubt] : [];
  const isZero = doubt === "zero";
  return (
    <FormPage
      title={props.title}
      includedAlerts={[]}
      actions={
        <Button
          message={isEdit ? messages.save : general.next}
          onPress={next}
          isLoading={isStoring}
          isDisabled={!isNone && text === ""}
        />
      }
    >
      <TextRegular3>{props.body}</TextRegular3>
      {!isNone && (
        <TextInput
          label={props.label}
          value={text}
          onChangeText={change}
          maxLength={LONGEST}
          keyboardType="decimal-pad"
          returnKeyType="next"
          onSubmitEditing={next}
          error={isRefused ? messages.noNumber : undefined}
          qaName={`gas-${figure}`}
        />
      )}
      {none && (
        <FormRows>
          <SingleLineCheck text={none.text} isCheckBoxActive={isNone} onValueChange={setIsTicked} />
        </FormRows>
      )}
      <ModalComponent
        isModalVisible={question.isVisible}
        onClose={question.close}
        title={questionTitle}
        body1={bodies[0]}
        body2={bodies[1]}
        button1Text={isZero ? checkMessages.ok : checkMessages.changeNumber}
        button1PressHandler={question.close}
        button2Text={isZero ? undefined : checkMessages.numberCorrect}
        button2PressHandler={confirm}
        iconType="EXCLAMATION"
      />
    </FormPage>
  );
}
