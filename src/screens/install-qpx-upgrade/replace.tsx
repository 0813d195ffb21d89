import { useState } from "react";
import { View } from "react-native";
import { useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { SingleLineRadio } from "@/components/cell/choice-rows";
import { TextContent } from "@/components/hero/text-content";
import { ContentScrollView } from "@/components/text/content-styles";
import { InstallScreen } from "@/parts/install/install-screen";
import { Actions } from "@/parts/install/page-styles";
import { getThermostatsForQPXUpgrade } from "@/state/devices/zone-selectors";
import { upgrade } from "@/state/install-qpx-upgrade/journey";
import { useSend } from "@/state/journeys/use-journey";
import { TextRegular3 } from "@/theme/text";
import { messages } from "./messages";

/** Asks which thermostat gives way to the new one. If there are several, none is chosen beforehand. */
export function Replace() {
  const send = useSend(upgrade);
  const thermostats = useSelector(getThermostatsForQPXUpgrade);
  const [chosenId, setChosenId] = useState<string>();
  const isOnlyOne = thermostats.length === 1;
  const chosen = isOnlyOne ? thermostats[0] : thermostats.find(({ id }) => id === chosenId);
  const nameOf = ({ state }: (typeof thermostats)[number]) => String(state.zoneName ?? state.name ?? "");
  return (
    <InstallScreen backAction={() => send("BACK")} hideSettings>
      <ContentScrollView>
        <TextContent title={messages.replaceTitle} body={isOnlyOne ? [] : [messages.replaceChoice]} />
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
      </ContentScrollView>
      <Actions>
        <View aria-live="polite">
          {chosen && (
            <TextRegular3>{{ ...messages.replaceText, values: { zone: nameOf(chosen) } }}</TextRegular3>
          )}
        </View>
        <Button
          message={messages.replaceButton}
          onPress={() => send("NEXT", { thermostatId: chosen?.id })}
          isDisabled={!chosen}
          hasNoMargin
        />
      </Actions>
    </InstallScreen>
  );
}
