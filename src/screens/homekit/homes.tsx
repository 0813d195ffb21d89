import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { CellSingleChoice } from "@/components/base-cell/single-choice";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { StepPage } from "@/parts/install/step-page";
import type { HomeKitHome } from "@/phone/homekit";
import { addAndSetupAccessories, selectHome } from "@/state/homekit/actions";
import { getHomeKitPayload, getHomeKitSetupCode, getIsLoading } from "@/state/homekit/selectors";
import { formatMessage } from "@/texts/format-message";
import { size } from "@/theme/theme";
import { hero } from "./layout";
import { messages } from "./messages";

const goBack = () => void corvelNavigate.pop();

/** Chooses the home in the phone's Home app that the hub joins. */
export function HomeKitHomes({ homes }: { homes: readonly HomeKitHome[] }) {
  const dispatch = useDispatch();
  const [id, setId] = useState(() => (homes.find(({ isPrimary }) => isPrimary) ?? homes[0])?.id ?? "");
  const sheet = useModalVisible(false);
  const isLoading = useSelector(getIsLoading);
  const hasPayload = useSelector(getHomeKitPayload) !== "";
  const code = useSelector(getHomeKitSetupCode);

  const goOn = () => {
    dispatch(selectHome({ id }));
    sheet.open();
  };
  const openApp = () => {
    sheet.close();
    dispatch(addAndSetupAccessories());
  };
  return (
    <StepPage
      picture={hero}
      title={messages.homes}
      body={[messages.whichHome]}
      buttons={[{ text: messages.next, onPress: goOn, isLoading }]}
      backAction={goBack}
    >
      <View role="radiogroup" aria-label={formatMessage(messages.homes)} style={styles.choices}>
        {homes.map((home) => (
          <CellSingleChoice
            key={home.id}
            text={home.name}
            isSelected={home.id === id}
            onPress={() => setId(home.id)}
          />
        ))}
      </View>
      <ActionSheet
        isModalVisible={sheet.isVisible}
        onClose={sheet.close}
        icon="HOME"
        title={messages.readyToLink}
        content={
          hasPayload
            ? [messages.corvelIsReady]
            : [{ id: "homeKit.numeric-setup-code", defaultMessage: code }, messages.code]
        }
        buttons={[{ title: messages.openApp, action: openApp }]}
      />
    </StepPage>
  );
}

// The rows bring their own margins.
const styles = StyleSheet.create({ choices: { marginHorizontal: -size.ss8 } });
