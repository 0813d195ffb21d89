import { ScrollView, StyleSheet, View } from "react-native";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { isIos } from "@/phone/profile";
import { hfmEventScreens } from "@/state/heating-history/constants";
import { formatMessage } from "@/texts/format-message";
import { TextMedium5, TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";
import { learnMoreMessages as messages } from "./hfm-messages";
import { WarmHousePicture, WarmingUpDrawing } from "./hfm-pictures";

/** Explains why a home doesn't get warm at once. */
export function HFMLearnMore() {
  useTrackView(hfmEventScreens.HFM_LEARN_MORE);
  return (
    <Screen hideSettings contentAlignment="stretch" qaName="screen.hfm-learn-more">
      <ScrollView showsVerticalScrollIndicator={false}>
        <WidthContainer style={styles.content}>
          <View style={styles.picture}>
            <WarmHousePicture />
          </View>
          <TextMedium5 role="heading">{messages.title}</TextMedium5>
          <TextRegular2>{messages.body}</TextRegular2>
          <WarmingUpDrawing isRounded={isIos()} label={formatMessage(messages.a11yDrawing)} />
          <TextRegular2>{messages.bodyEnd}</TextRegular2>
        </WidthContainer>
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { gap: size.ss8, paddingHorizontal: size.ss8, paddingBottom: size.ss8 },
  picture: { alignItems: "center" },
});
