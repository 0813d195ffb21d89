import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getQAProps } from "@/components/accessibility/qa-mode";
import { styleFor } from "@/components/base-cell/style-for";
import { TouchableArea } from "@/components/base-cell/touchable-area";
import { PictureView } from "@/components/cached-image/picture-view";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface Subtitle {
  text: MessageDescriptor;
  colour?: string;
  /** Marks a recording. */
  hasDot?: boolean;
  /** The end of its test id. */
  qaName: string;
}

/** How the device is doing, under its name. */
function IconSubtitle({ text, colour = theme.colors.evening, hasDot, qaName }: Subtitle) {
  return (
    <View {...getQAProps(`security-dashboard.tile.subtitle.${qaName}`)} style={styles.subtitle}>
      {hasDot && <View style={styles.dot} />}
      <TextRegular2 numberOfLines={1} style={[styles.subtitleText, styleFor("color", colour)]}>
        {text}
      </TextRegular2>
    </View>
  );
}

export interface TileProps {
  name: string;
  icon: IconType;
  /** Of the icon. */
  colour?: string;
  /** In the corner. */
  mark?: { icon: IconType; colour?: string };
  subtitle?: Subtitle;
  /** The address of a picture that fills the tile; null while there is none yet. */
  picture?: string | null;
  /** Without it nothing opens. */
  onPress?: () => void;
}

/** One device: what it is, its name and how it is doing. */
export function Tile(props: TileProps) {
  const { name, icon, mark, subtitle, picture, onPress } = props;
  const isPicture = picture !== undefined;
  const colour = isPicture ? theme.colors.white : props.colour;
  const textColour = styleFor("color", isPicture ? theme.colors.white : theme.colors.slate);
  return (
    <TouchableArea
      a11y={{
        label: [name, subtitle?.text],
        hint: onPress && a11yMessages.a11yDoubleTapOpen,
        role: onPress && "button",
      }}
      qaName={`security-dashboard.tile.${name}`}
      onPress={onPress}
      style={[styles.tile, isPicture && styles.dark]}
    >
      {picture && (
        <PictureView
          source={{ uri: picture, cacheOmitURLParams: true }}
          resizeMode="cover"
          style={styles.picture}
        />
      )}
      {isPicture && <View style={styles.veil} />}
      <View style={styles.head}>
        <Icon type={icon} size="LARGE" colour={colour} />
        {mark && <Icon type={mark.icon} colour={mark.colour} />}
      </View>
      <View>
        <TextMedium3 numberOfLines={2} style={textColour}>
          {name}
        </TextMedium3>
        {subtitle && <IconSubtitle {...subtitle} />}
      </View>
    </TouchableArea>
  );
}

const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    minHeight: 124,
    justifyContent: "space-between",
    gap: size.ss5,
    padding: size.ss5,
    borderWidth: 1,
    borderRadius: size.br2,
    borderColor: theme.colors.stone,
    backgroundColor: theme.colors.white,
    overflow: "hidden",
  },
  dark: { borderColor: theme.colors.slate, backgroundColor: theme.colors.slate },
  picture: { position: "absolute", inset: 0 },
  /** Keeps the name readable on any picture. */
  veil: {
    position: "absolute",
    inset: 0,
    backgroundImage: "linear-gradient(rgba(31, 47, 61, 0.25), rgba(31, 47, 61, 0.75))",
  },
  head: { flexDirection: "row", alignItems: "flex-start", justifyContent: "space-between" },
  subtitle: { flexDirection: "row", alignItems: "center", gap: size.ss3 },
  subtitleText: { flexShrink: 1 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: theme.colors.cranberry },
});
