import { StyleSheet, View } from "react-native";
import { getQAProps } from "@/components/accessibility/qa-mode";
import { styleFor } from "@/components/base-cell/style-for";
import { Tile, type TileProps } from "@/components/tile";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular2 } from "@/theme/text";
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
      <TextRegular2 numberOfLines={2} style={[styles.subtitleText, styleFor("color", colour)]}>
        {text}
      </TextRegular2>
    </View>
  );
}

/** The least that a thumbnail takes. */
const SIZE = { width: 124, height: 124 };

export interface DeviceTileProps extends Pick<TileProps, "onPress" | "isBlue" | "isGrey" | "isYellow"> {
  name: string;
  icon: IconType;
  /** In the corner. */
  mark?: { icon: IconType; colour?: string };
  subtitle?: Subtitle;
  /** The address of a picture that fills the tile; null while there is none yet. */
  picture?: string | null;
}

/** One device: what it is, its name and how it is doing. */
export function DeviceTile({ name, mark, subtitle, picture, ...tile }: DeviceTileProps) {
  return (
    <Tile
      {...tile}
      type={picture === undefined ? Tile.types.ICON : Tile.types.THUMBNAIL}
      message={name}
      a11yMessage={[name, subtitle?.text]}
      imageSource={picture ?? undefined}
      size={SIZE}
      isLight
      isBorderOnly
      isFlexibleWidth
      testID={`security-dashboard.tile.${name}`}
    >
      {subtitle && <IconSubtitle {...subtitle} />}
      {mark && (
        <View style={styles.mark}>
          <Icon type={mark.icon} colour={mark.colour} />
        </View>
      )}
    </Tile>
  );
}

const styles = StyleSheet.create({
  mark: { position: "absolute", top: size.ss5, right: size.ss5 },
  subtitle: { flexDirection: "row", alignItems: "center", gap: size.ss3 },
  subtitleText: { flexShrink: 1 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: theme.colors.cranberry },
});
