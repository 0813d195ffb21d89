import { StyleSheet, View } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { LongBodyBaseCell } from "@/components/base-cell/text-cell";
import { Spacer } from "@/components/screen/spacer";
import { TextWithBold } from "@/components/text/text-with-bold";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor, MessageValues } from "@/texts/messages";
import { isIntlDescriptor, TextBold2, TextMedium4, TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";

type Content = string | MessageDescriptor;

interface ModeSummaryLineProps {
  text: Content;
  /** The words between two "**" of a message are bold. */
  deviceSubtitle?: Content;
  /** The values of that message. */
  deviceNames?: MessageValues;
  monitorSubtitle?: MessageDescriptor;
  monitorNames?: MessageValues;
  onPress?: () => void;
  hasKeyline?: boolean;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
}

const Bold = (props: { message: MessageDescriptor; values: MessageValues }) => (
  <TextWithBold {...props} baseText={TextRegular2} activeText={TextBold2} />
);

/** One part of what a mode does, and the way to its settings. */
export function ModeSummaryLine(props: ModeSummaryLineProps) {
  const { text, deviceSubtitle, deviceNames, monitorSubtitle, monitorNames, onPress } = props;
  return (
    <LongBodyBaseCell
      onPress={onPress}
      keyline={props.hasKeyline ? "FULL" : "BLANK"}
      a11yMessage={props.a11yMessage}
      a11yHint={props.a11yHint}
      right={onPress && <Icon type="FORWARD" />}
    >
      <View style={styles.texts}>
        <TextMedium4>{text}</TextMedium4>
        {deviceNames && isIntlDescriptor(deviceSubtitle) ? (
          <Bold message={deviceSubtitle} values={deviceNames} />
        ) : (
          <TextRegular2>{deviceSubtitle}</TextRegular2>
        )}
      </View>
      {monitorSubtitle && monitorNames && (
        <>
          <Spacer size={3} />
          <Bold message={monitorSubtitle} values={monitorNames} />
        </>
      )}
    </LongBodyBaseCell>
  );
}

const styles = StyleSheet.create({ texts: { gap: size.ss2 } });
