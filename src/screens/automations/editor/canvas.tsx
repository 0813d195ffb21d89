import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet } from "react-native";
import { useDispatch, useSelector, useStore } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { useLast } from "@/components/modal/use-last";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { LoadingActivity } from "@/components/status/loading-activity";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { confirmDestruction } from "@/parts/schedule/confirm-destruction";
import { cancelForm, getTemplates, loadForm } from "@/state/automations/editor-actions";
import {
  getActionForm,
  getActionFormEdited,
  getStoredTemplates,
  getTemplatesError,
} from "@/state/automations/editor-selectors";
import { initialiseFormFromAction, initialiseFormFromTemplate } from "@/state/automations/forms";
import type { RootState } from "@/state/root-reducer";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { actionsMessages } from "../messages";
import { editorMessages } from "./messages";
import { ActionsPersonalise } from "./personalise";

interface ActionsCanvasProps {
  /** The automation to change. */
  actionId?: string;
  /** What a new one is made from. */
  templateId?: string;
  /** The product from whose page the user comes. */
  productControlId?: string;
  isModal?: boolean;
  /** Replaces the way back. */
  backAction?: () => void;
}

type Source = Pick<ActionsCanvasProps, "actionId" | "templateId" | "productControlId">;

/** The editor that was opened last. One that still moves away doesn't take the form of the next one along. */
let lastOpened: symbol | undefined;

/** Makes the form once all is there that it is made from. No form outlives the editor. */
function useActionForm({ actionId, templateId = "", productControlId }: Source) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  /** Whether there was something to make it from. */
  const [isMade, setIsMade] = useState<boolean>();
  const form = useSelector(getActionForm);
  const hasTemplates = useSelector(getStoredTemplates) !== undefined;
  const hasNone = useSelector(getTemplatesError) !== undefined && !hasTemplates;
  // A stored automation needs them only for what can be added to it.
  const isReady = actionId !== undefined || hasTemplates;

  const fill = useEffectEvent(() => {
    const made = actionId
      ? initialiseFormFromAction(getState(), { actionId })
      : initialiseFormFromTemplate(getState(), { templateId, productControlId });
    if (made) dispatch(loadForm(made));
    setIsMade(made !== undefined);
  });
  useEffect(() => {
    if (isReady) fill();
  }, [isReady]);
  useEffect(() => {
    const editor = Symbol("editor");
    lastOpened = editor;
    if (!getStoredTemplates(getState())) dispatch(getTemplates());
    return () => {
      if (lastOpened === editor) dispatch(cancelForm());
    };
  }, [dispatch, getState]);
  return { form: isMade ? form : undefined, isUnknown: isMade === false || (hasNone && !isReady) };
}

/** The editor of an automation. */
export function ActionsCanvas(props: ActionsCanvasProps) {
  const { isModal = false, backAction: goBack = () => void corvelNavigate.pop() } = props;
  const dispatch = useDispatch();
  const { form, isUnknown } = useActionForm(props);
  const actionFormEdited = useSelector(getActionFormEdited);
  // It stays in sight while the editor moves away.
  const shown = useLast(form);
  const isLeaving = useRef(false);

  const clearFormAndGoBack = () => {
    isLeaving.current = true;
    dispatch(cancelForm());
    goBack();
  };
  const discardChangesAlert = () => {
    if (!actionFormEdited) return clearFormAndGoBack();
    const { discardChangesDescription, discardChanges } = editorMessages;
    void confirmDestruction(discardChangesDescription, "", discardChanges, clearFormAndGoBack);
  };

  // What was made for one home is dropped with it.
  const isDropped = shown !== undefined && !form;
  const leaveDropped = useEffectEvent(() => {
    if (!isLeaving.current) goBack();
  });
  useEffect(() => {
    if (isDropped) leaveDropped();
  }, [isDropped]);

  if (shown) {
    return (
      <ActionsPersonalise
        form={shown}
        isModal={isModal}
        clearFormAndGoBack={discardChangesAlert}
        goBack={clearFormAndGoBack}
      />
    );
  }
  return (
    <Container>
      <Header backAction={goBack} backIcon={isModal ? "CLOSE" : "BACK"} hideSettings />
      <Alert />
      {isUnknown ? (
        <TextRegular3Center style={styles.unknown}>
          {props.actionId ? editorMessages.unknownAction : actionsMessages.templatesFailed}
        </TextRegular3Center>
      ) : (
        <LoadingActivity isOverlay={false} />
      )}
    </Container>
  );
}

const styles = StyleSheet.create({ unknown: { padding: size.ss8 } });
