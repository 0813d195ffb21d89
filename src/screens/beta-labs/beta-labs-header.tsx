import { View } from "react-native";
import { Spacer } from "@/components/screen/spacer";
import { windowSize } from "@/phone/window";
import { TextMedium4, TextRegular2, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { BetaLabsPicture } from "./beta-labs-picture";
import { messages } from "./messages";

const pictureWidth = windowSize.get().width - 2 * size.ss8;

/** What the beta lab is, above its features. */
export const BetaLabsHeader = () => (
  <View>
    <BetaLabsPicture width={pictureWidth} />
    <Spacer size={8} />
    <TextRegular3>{messages.headerBody}</TextRegular3>
    <Spacer size={8} />
    <TextRegular2>{messages.headerNote}</TextRegular2>
    <Spacer size={10} />
    <TextMedium4 role="heading">{messages.listTitle}</TextMedium4>
  </View>
);
