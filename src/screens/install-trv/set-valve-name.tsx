/*
 * Shows a name field for each discovered valve and saves each name for the valve together with its
 * control. A field shows what was typed, or else the stored name, or else nothing. Saving goes
 * through useNaming, which tells whether it is still busy, gives the error for a field, may add
 * buttons of its own through wayOn, and sends NEXT by goOn.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { TextInput } from "@/components/text-input/text-input";
import { StepPage } from "@/parts/install/step-page";
import { useNaming } from "@/parts/install/use-naming";
import { valves as journey } from "@/state/install-trv/journey";
import { getDiscoveredTRVs, getNewlyInstalledTRVDevices } from "@/state/install-trv/selectors";
import { useSend } from "@/state/journeys/use-journey";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { getTrvControlId } from "@/state/valves/selectors";
import { size } from "@/theme/theme";
import { setValveNameMessages as messages } from "./messages";

/**
 * Only unaccented letters, digits, slashes and white space pass, and at least one character must
 * not be blank: "Hall/Stairs 2" is allowed, "Caffè" and "  " are not. The trimmed name serves for
 * this test alone; what is saved keeps its blanks.
 */
const isAllowed = (name: string) => name.trim() !== "" && /^[A-Za-z0-9/\s]+$/.test(name);

/** A valve and what controls it show under one name. */
const getNodeIds = (state: RootState) =>
  Object.fromEntries(
    getDiscoveredTRVs(state).map(({ id }) => [id, [id, getTrvControlId(state, { id })].filter(Boolean)]),
  );
/**
 * Reads the newly installed valves, while the fields come from the discovered ones. A valve that
 * is missing here starts with an empty field.
 */
const getNames = (state: RootState) =>
  Object.fromEntries(getNewlyInstalledTRVDevices(state).map((valve) => [valve.id, valve.state.name ?? ""]));

/** Asks for the names of the new valves, mostly of one. */
export function SetValveName() {
  const send = useSend(journey);
  const valves = useSelector(getDiscoveredTRVs);
  const nodeIds = useStored(getNodeIds);
  const names = useStored(getNames);
  const [typed, setTyped] = useState<Record<string, string>>({});
  const naming = useNaming({ goOn: () => send("NEXT") });

  // Without a valve there is a field all the same, which leads nowhere.
  const fields = valves.length > 0 ? valves.map(({ id }) => id) : [""];
  // The ?? passes over undefined but not over "", so a field that the user has cleared stays empty
  // and disables Next, instead of jumping back to the stored name.
  const nameOf = (id: string) => typed[id] ?? names[id] ?? "";
  const areAllowed = fields.every((id) => isAllowed(nameOf(id)));
  const save = () => {
    // The keyboard calls save as well, past the disabled button, so the conditions are checked
    // here again. With no valve the lone field can hold an allowed name, but there is nothing to
    // give it to.
    if (!areAllowed || valves.length === 0 || naming.isSaving) return;
    void naming.save(valves.map(({ id }) => ({ id, wanted: nameOf(id), nodeIds: nodeIds[id] ?? [id] })));
  };

  return (
    <StepPage
      title={messages.title}
      body={[messages.description]}
      buttons={[
        { text: messages.next, onPress: save, isDisabled: !areAllowed, isLoading: naming.isSaving },
        ...naming.wayOn,
      ]}
      backAction={() => send("BACK")}
      qaName="screen.install-trv.set-valve-name"
    >
      <View style={styles.fields}>
        {fields.map((id, place) => (
          <TextInput
            key={id}
            label={messages.label}
            value={nameOf(id)}
            onChangeText={(text) => setTyped({ ...typed, [id]: text })}
            editable={!naming.isSaving}
            error={naming.getError(id)}
            autoFocus={place === 0}
            returnKeyType="done"
            onSubmitEditing={save}
            qaName="install-trv.set-valve-name.name-input"
          />
        ))}
      </View>
    </StepPage>
  );
}

const styles = StyleSheet.create({ fields: { gap: size.ss6 } });
