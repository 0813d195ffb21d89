import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { addActionAttribute } from "@/state/automations/editor-actions";
import type { ActionForm, ExtendedForm } from "@/state/automations/form-types";
import { extendForm } from "@/state/automations/forms";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { ActionRename } from "./action-rename";
import { AddEvent } from "./add-event";
import { type AvailableKind, getAvailableAttributeTypes } from "./available-kinds";
import { EventEditor } from "./event-editor";
import { type InnerScreenParams, type SetCurrentScreen, screens } from "./inner-screens";
import { Summary } from "./summary";
import { useLostDevices } from "./use-lost-devices";

interface ActionsPersonaliseProps {
  form: ActionForm;
  isModal: boolean;
  /** Asks first, while there is something to lose. */
  clearFormAndGoBack: () => void;
  /** Leaves at once. */
  goBack: () => void;
}

interface CurrentScreen {
  screen: keyof typeof screens;
  params?: InnerScreenParams;
  /** The event that was edited before. */
  lastEdited?: string;
}
const summary: CurrentScreen = { screen: screens.PERSONALISE };

/** Leads through the pages of the editor. */
export function ActionsPersonalise(props: ActionsPersonaliseProps) {
  const { form, isModal, clearFormAndGoBack, goBack } = props;
  const dispatch = useDispatch();
  const extendedForm = useSelector((state: RootState) => extendForm(state, form)) as ExtendedForm;
  const availableTypes = useStored((state) => getAvailableAttributeTypes({ state, extendedForm }));
  const [name, setName] = useState(form.name);
  const [{ screen, params, lastEdited }, setCurrent] = useState(summary);
  const setCurrentScreen: SetCurrentScreen = (next, nextParams) =>
    setCurrent({ screen: next, params: nextParams });
  const showSummary = () => setCurrent(summary);
  useLostDevices(form);

  if (screen === screens.NAME_ACTION) {
    const goBack = (typed: string) => {
      setName(typed);
      showSummary();
    };
    return <ActionRename form={{ ...form, name }} onBack={goBack} />;
  }
  if (screen === screens.ADD_ACTION_ATTRIBUTE && params && params.group !== "when") {
    const { group } = params;
    const add = ({ event, deviceId: id }: AvailableKind) => {
      dispatch(addActionAttribute({ event: { ...event, id } }));
      const index = form[group].length;
      setCurrentScreen(screens.EDIT_ACTION_ATTRIBUTE, { group, index, isNewAttribute: true });
    };
    return (
      <AddEvent
        group={group}
        allowedTypes={availableTypes[group]}
        setCurrentScreen={setCurrentScreen}
        addActionAttribute={add}
      />
    );
  }
  // Its device may have left the home meanwhile, and the event with it.
  const event = params && extendedForm[params.group].find(({ index }) => index === params.index);
  if (screen === screens.EDIT_ACTION_ATTRIBUTE && event) {
    return (
      <EventEditor
        event={event}
        isNewAttribute={params.isNewAttribute === true}
        onClose={() => setCurrent({ ...summary, lastEdited: event.guid })}
      />
    );
  }
  return (
    <Summary
      form={{ ...extendedForm, name }}
      // Also with events that this app doesn't know.
      canBeSaved={form.when.length > 0 && form.then.length > 0}
      availableTypes={availableTypes}
      lastEdited={lastEdited}
      isModal={isModal}
      setCurrentScreen={setCurrentScreen}
      onClose={clearFormAndGoBack}
      onRemoved={goBack}
    />
  );
}
