import { ScrollView, StyleSheet, View } from "react-native";
import { DualLineIcon } from "@/components/cell/line-rows";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { actionDescriptionMessages as automations } from "@/state/automations/description-messages";
import { defineMessages } from "@/texts/messages";
import { TextMedium4 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { TextSlider } from "./text-slider";

const messages = defineMessages({
  title: { id: "text-size.title", defaultMessage: "Text size" },
  example: { id: "text-size.display-example", defaultMessage: "Display example:" },
});

/** Lets the user choose how large every text is, with a row that shows it at once. */
export const TextSize = () => (
  <Screen
    title={messages.title}
    qaName="screen.text-size"
    hideSettings
    a11yFocusOnTitle
    contentAlignment="stretch"
  >
    <ResponsiveContainer verticalCenter>
      <ScrollView>
        <WidthContainer style={styles.page}>
          <TextMedium4 style={styles.heading}>{messages.example}</TextMedium4>
          <View style={styles.sample}>
            <DualLineIcon
              text={automations.darkAttribute}
              subtext={automations.lightDarkAttribute}
              icon="NIGHT_VISION"
              hasKeyline={false}
            />
          </View>
          <TextSlider />
        </WidthContainer>
      </ScrollView>
    </ResponsiveContainer>
  </Screen>
);

const styles = StyleSheet.create({
  page: { padding: size.ss8 },
  heading: { marginBottom: size.ss6 },
  sample: { borderWidth: 1, borderColor: theme.colors.stone, borderRadius: size.br2, overflow: "hidden" },
});
