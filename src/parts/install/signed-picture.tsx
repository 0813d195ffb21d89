import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { size, theme } from "@/theme/theme";

const { sapphire, white } = theme.colors;

interface SignedPictureProps {
  icon?: IconType;
  colour?: string;
  children: ReactNode;
}

/** A drawing with a sign of what a page is about. */
export const SignedPicture = ({ icon, colour = sapphire, children }: SignedPictureProps) => (
  <View aria-hidden>
    {children}
    {icon && (
      <View style={[styles.sign, { backgroundColor: colour }]}>
        <Icon type={icon} colour={white} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  sign: {
    position: "absolute",
    right: -size.ss4,
    bottom: 0,
    width: size.ss10,
    height: size.ss10,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 3,
    borderColor: white,
    borderRadius: size.ss8,
  },
});
