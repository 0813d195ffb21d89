import { type ComponentProps, memo } from "react";
import { StyleSheet, View } from "react-native";
import { ProfileThumbnail } from "@/components/profile-thumbnail/profile-thumbnail";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { messages } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4Center, TextMedium6Center, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { ModalActionSheet } from "./modal-action-sheet";

type TextOrMessage = MessageDescriptor | string;

interface ActionSheetProps
  extends Pick<ComponentProps<typeof ModalActionSheet>, "isModalVisible" | "onClose" | "buttons"> {
  title?: TextOrMessage;
  /** One paragraph each. */
  content: readonly TextOrMessage[];
  icon?: IconType;
  isWarning?: boolean;
  profileUrl?: string;
  /** Of a person, whose initial stands in for a missing picture. */
  name?: string;
  displayBigTitle?: boolean;
  cancelButtonText?: TextOrMessage;
}

/** Asks the user to confirm or to choose, and can always be cancelled. */
export const ActionSheet = memo(function ActionSheet(props: ActionSheetProps) {
  const { title, content, icon, isWarning = false, profileUrl, name, displayBigTitle = false } = props;
  const { isModalVisible, onClose, buttons, cancelButtonText = messages.cancel } = props;
  const Title = displayBigTitle ? TextMedium6Center : TextMedium4Center;
  return (
    <ModalActionSheet
      isModalVisible={isModalVisible}
      onClose={onClose}
      buttons={buttons}
      buttonText={cancelButtonText}
      isMainButtonSecondary
    >
      <View style={styles.content}>
        <View style={styles.head}>
          {icon && (
            <Icon type={icon} size="LARGE" colour={isWarning ? theme.colors.cranberry : theme.colors.slate} />
          )}
          {(profileUrl || name) && (
            <View style={styles.person}>
              <ProfileThumbnail imageUrl={profileUrl} etag={profileUrl} name={name || "-"} size={48} />
            </View>
          )}
          {title && (
            <Title role="heading" style={styles.spaced}>
              {title}
            </Title>
          )}
        </View>
        {content.map((paragraph, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a text may stand there twice
          <TextRegular3Center key={place} style={styles.spaced}>
            {paragraph}
          </TextRegular3Center>
        ))}
      </View>
    </ModalActionSheet>
  );
});

const styles = StyleSheet.create({
  content: { paddingHorizontal: size.ss8 },
  head: { alignItems: "center", marginTop: size.ss5, marginBottom: size.ss2 },
  person: { marginBottom: size.ss5 },
  spaced: { marginVertical: size.ss4 },
});
