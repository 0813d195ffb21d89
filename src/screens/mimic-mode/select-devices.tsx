import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { SingleLineHint } from "@/parts/device-settings/single-line-hint";
import { formatMessage } from "@/texts/format-message";
import { TextRegular3 } from "@/theme/text";
import type { PickedBulb } from "./bulb-picker";
import { mimicModeSettingMessages as messages } from "./messages";
import { Section, SectionTexts, SectionTitle } from "./section";

interface SelectDevicesProps {
  bulbs: readonly PickedBulb[];
  onBulbChange: (edited: { items: readonly PickedBulb[] }) => void;
}

/** Tells how many lights take part in mimic mode, and leads to the choice of them. */
export function SelectDevices({ bulbs, onBulbChange }: SelectDevicesProps) {
  const count = bulbs.filter(({ include }) => include).length;
  return (
    <Section>
      <SectionTexts>
        <SectionTitle>{messages.headingControlledDevices}</SectionTitle>
        <TextRegular3>{messages.descriptionControlledDevices}</TextRegular3>
      </SectionTexts>
      <SingleLineHint
        text={messages.lights}
        hint={`${count} ${formatMessage(messages.selected, { count })}`}
        a11yHint={messages.voiceoverDoubleTapChangeLights}
        onPress={() => void corvelNavigate.push(screenIds.bulbPicker, { onBulbChange, bulbs })}
        hasKeyline={false}
        qaName="device-picker-cell"
      />
    </Section>
  );
}
