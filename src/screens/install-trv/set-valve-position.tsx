/*
 * Lists the newly installed valves, each with its own orientation buttons. Buttons gets the id of
 * its valve, and this page keeps nothing of what is chosen: Next just sends NEXT, whether or not a
 * button was pressed. A valve shows its name only when there are several to tell apart; with none,
 * the page has its texts and Next alone.
 */
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { StepPage } from "@/parts/install/step-page";
import { Buttons } from "@/parts/valves/orientation";
import { valves as journey } from "@/state/install-trv/journey";
import { getNewlyInstalledTRVDevices } from "@/state/install-trv/selectors";
import { useSend } from "@/state/journeys/use-journey";
import { TextMedium3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { setValvePositionMessages as messages } from "./choice-messages";

/** Asks how the new valves are mounted. They are told at once. */
export function SetValvePosition() {
  const send = useSend(journey);
  const valves = useSelector(getNewlyInstalledTRVDevices);
  return (
    <StepPage
      qaName="screen.install-trv.set-valve-position"
      backAction={() => send("BACK")}
      title={messages.title}
      body={[messages.description]}
      buttons={[{ text: messages.next, onPress: () => send("NEXT") }]}
    >
      {valves.map(({ id, state }) => (
        <View key={id} style={styles.valve}>
          {valves.length > 1 && <TextMedium3>{state.name}</TextMedium3>}
          <Buttons id={id} texts={messages} />
        </View>
      ))}
    </StepPage>
  );
}

const styles = StyleSheet.create({ valve: { gap: size.ss5, marginBottom: size.ss8 } });
