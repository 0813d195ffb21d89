import { type ComponentProps, memo, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium5Center, TextRegular2Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { ModalActionSheet } from "./modal-action-sheet";

type SheetProps = ComponentProps<typeof ModalActionSheet>;

interface IconTextActionSheetProps extends Pick<SheetProps, "onClose" | "buttons" | "hideA11yCloseBtn"> {
  isVisible: boolean;
  /** An icon, or what draws something in its place. */
  icon: IconType | (() => ReactNode);
  iconColor?: string;
  title: MessageDescriptor | string;
  body: MessageDescriptor | string;
}

/** A short message with a choice. */
export const IconTextActionSheet = memo(function IconTextActionSheet(props: IconTextActionSheetProps) {
  const { isVisible, icon, iconColor, title, body, ...sheet } = props;
  return (
    <ModalActionSheet {...sheet} isModalVisible={isVisible} isButtonHidden>
      <View style={styles.content}>
        <View style={styles.head}>
          {typeof icon === "function" ? icon() : <Icon type={icon} size="LARGE" colour={iconColor} />}
          <TextMedium5Center role="heading" style={styles.spaced}>
            {title}
          </TextMedium5Center>
        </View>
        <TextRegular2Center style={styles.spaced}>{body}</TextRegular2Center>
      </View>
    </ModalActionSheet>
  );
});

const styles = StyleSheet.create({
  content: { paddingHorizontal: size.ss8 },
  head: { alignItems: "center", justifyContent: "center", marginTop: size.ss5, marginBottom: size.ss2 },
  spaced: { marginVertical: size.ss4 },
});
