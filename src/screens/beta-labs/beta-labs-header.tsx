import { StyleSheet, View } from "react-native";
import { Spacer } from "@/components/screen/spacer";
import { windowSize } from "@/phone/window";
import { TextMedium4, TextRegular2, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { BetaLabsPicture } from "./beta-labs-picture";
import { messages } from "./messages";

/** No wider than the text, and on a phone held sideways no higher than half of the screen. */
function getPictureWidth() {
  const { width, height } = windowSize.get();
  return Math.min(width - 2 * size.ss8, Math.max(height, 327));
}

/** What the beta lab is, above its features. */
export const BetaLabsHeader = () => (
  <View>
    <View style={styles.picture}>
      <BetaLabsPicture width={getPictureWidth()} />
    </View>
    <Spacer size={8} />
    <TextRegular3>{messages.headerBody}</TextRegular3>
    <Spacer size={8} />
    <TextRegular2>{messages.headerNote}</TextRegular2>
    <Spacer size={10} />
    <TextMedium4 role="heading">{messages.listTitle}</TextMedium4>
  </View>
);

const styles = StyleSheet.create({ picture: { alignItems: "center" } });
