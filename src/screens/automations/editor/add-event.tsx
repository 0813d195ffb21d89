/*
 * Lists the kinds of events for one group of an automation and reports the one that is pressed.
 * The parent supplies both the list and the handler, so nothing is added to the form here. Kinds
 * that aren't available stay in the list as disabled cells, and they count towards the total that
 * is read out.
 */
import { ScrollView, StyleSheet } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Alert } from "@/components/alert/alert";
import { useTrackView } from "@/components/analytics/use-track-view";
import { useBackControl } from "@/components/screen/back-handler";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { DeviceCell } from "@/parts/device-settings/device-cell";
import { formatMessage } from "@/texts/format-message";
import { actionsMessages } from "../messages";
import type { AvailableKind } from "./available-kinds";
import { type SetCurrentScreen, screens } from "./inner-screens";

interface AddEventProps {
  group: "while" | "then";
  allowedTypes: readonly AvailableKind[];
  setCurrentScreen: SetCurrentScreen;
  /**
   * Gets the whole kind and not just its type, so the device that was found for it comes along.
   */
  addActionAttribute: (kind: AvailableKind) => void;
}

/** The kinds of events that can join a group. */
export function AddEvent({ group, allowedTypes, setCurrentScreen, addActionAttribute }: AddEventProps) {
  const title = group === "while" ? actionsMessages.whileTitle : actionsMessages.thenTitle;
  // Serves the header and the back control alike, so both lead to the same screen without adding
  // an event.
  const goBack = () => setCurrentScreen(screens.PERSONALISE);
  useTrackView("actions.pickComponent");
  useBackControl(goBack);
  return (
    <Container>
      <Header title={title} a11yFocusOnTitle backAction={goBack} hideSettings />
      <Alert />
      <ScrollView style={styles.page} contentContainerStyle={styles.list}>
        {allowedTypes.map((kind, index) => (
          <DeviceCell
            key={kind.event.type}
            mainIcon={kind.icon ?? "CORVEL_ICON"}
            title={formatMessage(kind.label)}
            isDisabled={!kind.available}
            isFullWidth
            a11y={{
              label: kind.label,
              hint: [
                { ...a11yMessages.a11yCount, values: { count: index + 1, total: allowedTypes.length } },
                kind.hint,
              ],
            }}
            qa={["add-event", kind.event.type]}
            onPress={() => addActionAttribute(kind)}
          />
        ))}
      </ScrollView>
    </Container>
  );
}

/**
 * The content grows to the height of the page, which centres a short list, while a long one still
 * scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
});
