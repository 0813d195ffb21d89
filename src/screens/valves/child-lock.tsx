/*
 * Shows one toggle for the child lock of a valve, with a text that explains it. The stored value
 * decides how the toggle looks, and a tap sends the opposite of that value as an update of the
 * valve. The component keeps no state of its own, so the toggle can't drift away from the store.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { WidthContainer } from "@/components/screen/width-container";
import { trackFeature } from "@/state/analytics/actions";
import { useStored } from "@/state/use-stored";
import { trackingEvents } from "@/state/valves/constants";
import { useUpdateTrv } from "@/state/valves/operations";
import { getChildLock } from "@/state/valves/selectors";
import { TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { childLockMessages as messages } from "./messages";

/** Whether the dial of a valve does nothing, so that nobody can change the temperature there. */
export function TRVChildLock({ id }: { id: string }) {
  const dispatch = useDispatch();
  // Both the look of the toggle and the next value to send come from this one reading.
  const isLocked = useStored(getChildLock, id);
  const { updateTrv } = useUpdateTrv(id);
  const toggle = () => {
    dispatch(trackFeature("settings.childLock", trackingEvents.ACTIVATE_CHILD_LOCK));
    // Negates the value of the last render: if the valve is shown as locked, childLock: false is
    // sent. Nothing waits for the promise here, so the toggle turns when the stored value changes
    // and not because the update has finished.
    void updateTrv({ childLock: !isLocked });
  };
  return (
    <>
      <Alert />
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <WidthContainer>
          <View style={styles.text}>
            <TextRegular3>{messages.description}</TextRegular3>
          </View>
          <SingleLineToggle
            text={messages.toggle}
            isToggleActive={isLocked}
            onPress={toggle}
            hasKeyline
            qaName="toggle-child-lock"
          />
        </WidthContainer>
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  page: { alignSelf: "stretch" },
  content: { paddingBottom: size.ss8 },
  text: { padding: size.ss8 },
});
