import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { TextInput } from "@/components/text-input/text-input";
import { MAX_ZONE_NAME_LENGTH } from "@/nodes/heating/zone-device-encoders";
import { isBlank, validate } from "@/parts/device-settings/name-rule";
import { messages as nameMessages } from "@/parts/device-settings/rename-form";
import { getNodesOfName } from "@/parts/device-settings/shared-name";
import { StepPage } from "@/parts/install/step-page";
import { useNaming } from "@/parts/install/use-naming";
import { zones as journey } from "@/state/install-zones/journey";
import { installZonesMessages } from "@/state/install-zones/messages";
import { getZones } from "@/state/install-zones/selectors";
import { useSend } from "@/state/journeys/use-journey";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { size } from "@/theme/theme";
import { messages } from "./messages";

/** A zone shows under one name, which several nodes hold. */
const getNodeIds = (state: RootState) =>
  Object.fromEntries(
    getZones(state).map(({ id, productId = id }) => [id, getNodesOfName(state, { id: productId })]),
  );

const isRefused = (name: string) => !isBlank(name) && !validate(name);

/** Asks for the names of the new zones. */
export function RenameZones() {
  const send = useSend(journey);
  const zones = useSelector(getZones);
  const nodeIds = useStored(getNodeIds);
  const [typed, setTyped] = useState<Record<string, string>>({});
  const [hasTried, setHasTried] = useState(false);
  const naming = useNaming({ goOn: () => send("NEXT"), failure: installZonesMessages.renameFail });

  const save = () => {
    if (naming.isSaving) return;
    setHasTried(true);
    if (Object.values(typed).some(isRefused)) return;
    const names = zones.map(({ id, name }) => {
      const wanted = typed[id]?.trim() || name;
      return { id, present: name, wanted, nodeIds: nodeIds[id] ?? [id] };
    });
    void naming.save(names);
  };
  const getError = (id: string) =>
    hasTried && isRefused(typed[id] ?? "") ? nameMessages.invalidCharacters : naming.getError(id);

  return (
    <StepPage
      title={messages.renameTitle}
      body={[messages.renameText]}
      buttons={[{ text: messages.renameButton, onPress: save, isLoading: naming.isSaving }, ...naming.wayOn]}
      qaName="screen.install-zones.rename"
    >
      <View style={styles.fields}>
        {zones.map(({ id, name }) => (
          <TextInput
            key={id}
            label={messages.renameLabel}
            value={typed[id] ?? name}
            onChangeText={(text) => setTyped({ ...typed, [id]: text })}
            maxLength={MAX_ZONE_NAME_LENGTH}
            showCharacterCount
            editable={!naming.isSaving}
            error={getError(id)}
            returnKeyType="done"
            onSubmitEditing={save}
            qaName="install-zones.rename.name-input"
          />
        ))}
      </View>
    </StepPage>
  );
}

const styles = StyleSheet.create({ fields: { gap: size.ss6 } });
