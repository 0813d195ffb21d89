/*
 * Lets the user confirm which old thermostat is to be replaced and sends its id with NEXT. A
 * single candidate is taken at once and shown without a choice; otherwise a radio group sets the
 * id in local state. The sentence about the removal sits in a live region that is always mounted,
 * so that a screen reader can announce it when a choice fills it.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { SingleLineRadio } from "@/components/cell/choice-rows";
import { StepPage } from "@/parts/install/step-page";
import { getThermostatsForQPXUpgrade } from "@/state/devices/zone-selectors";
import { upgrade } from "@/state/install-qpx-upgrade/journey";
import { useSend } from "@/state/journeys/use-journey";
import { TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { messages } from "./messages";

/** Asks which thermostat gives way to the new one. If there are several, none is chosen beforehand. */
export function Replace() {
  const send = useSend(upgrade);
  const thermostats = useSelector(getThermostatsForQPXUpgrade);
  const [chosenId, setChosenId] = useState<string>();
  const isOnlyOne = thermostats.length === 1;
  // Derived at each render, not stored, so it follows the list. With thermostats a and b, nothing
  // is chosen until a row is tapped; tapping b makes b the chosen one. With an empty list it stays
  // undefined.
  const chosen = isOnlyOne ? thermostats[0] : thermostats.find(({ id }) => id === chosenId);
  // The zone's name goes before the device's own; if both are missing, the text is empty.
  const nameOf = ({ state }: (typeof thermostats)[number]) => String(state.zoneName ?? state.name ?? "");
  return (
    <StepPage
      title={messages.replaceTitle}
      body={isOnlyOne ? [] : [messages.replaceChoice]}
      buttons={[
        {
          text: messages.replaceButton,
          // The button is disabled while nothing is chosen, so a press comes with an id.
          onPress: () => send("NEXT", { thermostatId: chosen?.id }),
          isDisabled: !chosen,
        },
      ]}
      backAction={() => send("BACK")}
    >
      {!isOnlyOne && (
        <View role="radiogroup">
          {thermostats.map((thermostat) => (
            <SingleLineRadio
              key={thermostat.id}
              text={nameOf(thermostat)}
              isActive={thermostat.id === chosenId}
              onValueChange={() => setChosenId(thermostat.id)}
              noHorizontalPadding
            />
          ))}
        </View>
      )}
      <View aria-live="polite" style={styles.consequence}>
        {chosen && (
          <TextRegular3>{{ ...messages.replaceText, values: { zone: nameOf(chosen) } }}</TextRegular3>
        )}
      </View>
    </StepPage>
  );
}

const styles = StyleSheet.create({ consequence: { paddingVertical: size.ss6 } });
