/*
 * Draws the top part of a page, about a person or about a subject. Both forms stand on the same
 * gradient box and share the style of their last line, so a change to either style shows in both.
 * The form for a person adds a style that pushes its content to the foot of the box.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ProfileThumbnail } from "@/components/profile-thumbnail/profile-thumbnail";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4Center, TextMedium5Center, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

/**
 * Used as a minimum, so longer content makes the header taller instead of being cut off.
 */
const HEIGHT = 274;
const PICTURE = 68;
/**
 * Fills the line under the name where the role is undefined.
 */
const BLANK = " ";

interface ProfileProps {
  imageUrl?: string;
  /** The version of the picture. */
  etag?: string;
  name?: string;
  role?: string;
}

/** Whom a page is about. */
export const Profile = ({ imageUrl, etag, name, role = BLANK }: ProfileProps) => (
  <View style={[styles.header, styles.atFoot]}>
    <ProfileThumbnail imageUrl={imageUrl} etag={etag} name={name} size={PICTURE} />
    <TextMedium4Center>{name}</TextMedium4Center>
    <TextRegular3Center style={styles.subTitle}>{role}</TextRegular3Center>
  </View>
);

interface IconProfileProps {
  title: MessageDescriptor | string;
  /**
   * Its text element is drawn even without a value, so the gap above it stays. Longer text is cut
   * after two lines.
   */
  subTitle?: MessageDescriptor | string;
  icon: IconType;
  /** Stand over the icon. */
  children?: ReactNode;
}

/** What a page is about. */
export const IconProfile = ({ title, subTitle, icon, children }: IconProfileProps) => (
  <View style={styles.header}>
    {children}
    <View style={styles.circle}>
      <Icon type={icon} size="XLARGE" />
    </View>
    <TextMedium5Center>{title}</TextMedium5Center>
    <TextRegular3Center numberOfLines={2} style={styles.subTitle}>
      {subTitle}
    </TextRegular3Center>
  </View>
);

/**
 * The radius is far larger than half the box, so a square icon gets a full circle whatever its
 * padding.
 */
const styles = StyleSheet.create({
  header: {
    width: "100%",
    minHeight: HEIGHT,
    alignItems: "center",
    gap: size.ss4,
    paddingBottom: size.ss6,
    backgroundImage: `linear-gradient(${theme.colors.white}, ${theme.colors.lightGrey})`,
  },
  atFoot: { justifyContent: "flex-end" },
  circle: { padding: size.ss6, borderRadius: 9999, backgroundColor: theme.colors.lightGrey },
  subTitle: { paddingHorizontal: size.ss8, color: theme.colors.evening },
});
