import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { TextInput } from "@/components/text-input/text-input";
import { deviceManagementEncoders, mordellNodeUpdate } from "@/nodes/encoders";
import { MAX_ZONE_NAME_LENGTH } from "@/nodes/heating/zone-device-encoders";
import { isBlank, validate } from "@/parts/device-settings/name-rule";
import { messages as nameMessages } from "@/parts/device-settings/rename-form";
import { getNodesOfName } from "@/parts/device-settings/shared-name";
import { StepPage } from "@/parts/install/step-page";
import { zones as journey } from "@/state/install-zones/journey";
import { installZonesMessages } from "@/state/install-zones/messages";
import { getZones } from "@/state/install-zones/selectors";
import { useSend } from "@/state/journeys/use-journey";
import { change } from "@/state/nodes/change";
import { useOperation } from "@/state/nodes/use-commit-updates";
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

/** Asks for the names of the new zones. One that the home refuses doesn't hold the set-up up. */
export function RenameZones() {
  const send = useSend(journey);
  const zones = useSelector(getZones);
  const nodeIds = useStored(getNodeIds);
  const [typed, setTyped] = useState<Record<string, string>>({});
  const [hasTried, setHasTried] = useState(false);
  const { run, isLoading } = useOperation<boolean>(Boolean);

  const save = async () => {
    if (isLoading) return;
    setHasTried(true);
    if (Object.values(typed).some(isRefused)) return;
    const changes = zones.flatMap(({ id, name }) => {
      const next = typed[id]?.trim() || name;
      const updates = [deviceManagementEncoders.deviceName(next)];
      return next === name ? [] : (nodeIds[id] ?? [id]).map((nodeId) => mordellNodeUpdate(nodeId, updates));
    });
    if (changes.length > 0) {
      await run(change(() => changes, { isTogether: true, failure: installZonesMessages.renameFail }));
    }
    send("NEXT");
  };

  return (
    <StepPage
      title={messages.renameTitle}
      body={[messages.renameText]}
      buttons={[{ text: messages.renameButton, onPress: () => void save(), isLoading }]}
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
            editable={!isLoading}
            error={hasTried && isRefused(typed[id] ?? "") ? nameMessages.invalidCharacters : undefined}
            returnKeyType="done"
            onSubmitEditing={() => void save()}
            qaName="install-zones.rename.name-input"
          />
        ))}
      </View>
    </StepPage>
  );
}

const styles = StyleSheet.create({ fields: { gap: size.ss6 } });
