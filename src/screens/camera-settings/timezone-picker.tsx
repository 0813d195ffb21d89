import { useState } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { SingleLineRadio } from "@/components/cell/choice-rows";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { TextInput } from "@/components/text-input/text-input";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { messages } from "@/state/camera-events/messages";
import { formatMessage } from "@/texts/format-message";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { timezoneMessages } from "./messages";

interface TimezonePickerProps {
  initialTimezone?: string;
  /** Gets the name of the one that the user has chosen. */
  onTimezoneChange: (zone: string) => void;
}

const describe = (zone: string) => zone.replaceAll("_", " ");
/** Nobody should need the right accents and signs to find a place. */
const simplify = (text: string) =>
  text
    .normalize("NFD")
    .replace(/\p{M}/gu, "")
    .toLowerCase()
    .replace(/[^\p{L}\p{N}+]+/gu, " ")
    .trim();

/** The zones that the phone knows, with the chosen one before all others. */
const listZones = (chosen = "") =>
  [...new Set([chosen, "UTC", ...Intl.supportedValuesOf("timeZone")])].filter(Boolean);

/** Chooses a time zone. */
export function TimezonePicker({ initialTimezone, onTimezoneChange }: TimezonePickerProps) {
  const [zones] = useState(() => listZones(initialTimezone));
  const [search, setSearch] = useState("");
  const wanted = simplify(search);
  const choose = (zone: string) => {
    if (zone !== initialTimezone) onTimezoneChange(zone);
    void corvelNavigate.pop(screenIds.timezonePicker);
  };
  return (
    <Container>
      <Header title={messages.editTimezoneTitle} hideSettings a11yFocusOnTitle />
      <ResponsiveContainer>
        <WidthContainer style={styles.search}>
          <TextInput
            value={search}
            onChangeText={setSearch}
            placeholder={formatMessage(messages.searchPlaceholder)}
            a11yMessage={messages.searchPlaceholder}
            autoCorrect={false}
          />
        </WidthContainer>
        <FlatList
          data={zones.filter((zone) => simplify(zone).includes(wanted))}
          keyExtractor={(zone) => zone}
          keyboardShouldPersistTaps="handled"
          initialNumToRender={20}
          ListEmptyComponent={
            <View role="status" style={styles.empty}>
              <TextRegular3Center>{timezoneMessages.noneFound}</TextRegular3Center>
            </View>
          }
          renderItem={({ item }) => (
            <WidthContainer>
              <SingleLineRadio
                text={describe(item)}
                isActive={item === initialTimezone}
                onValueChange={() => choose(item)}
              />
            </WidthContainer>
          )}
        />
      </ResponsiveContainer>
    </Container>
  );
}

const styles = StyleSheet.create({
  search: { paddingVertical: size.ss4, paddingHorizontal: size.ss8 },
  empty: { padding: size.ss8 },
});
