import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { BackButton } from "@/components/screen/back-button";
import type { IconType } from "@/icons/glyphs";
import { size } from "@/theme/theme";

interface HeaderProps {
  backAction?: () => void;
  isLight?: boolean;
  /** By how much it stands below its place. */
  offsetTop?: number;
  backIcon?: IconType;
}

/** The way back of a guided step. */
export const Header = memo(function Header({ backAction, isLight, offsetTop = 0, backIcon }: HeaderProps) {
  return (
    <View style={[styles.header, { top: offsetTop }]}>
      <BackButton onPress={backAction} light={isLight} backIcon={backIcon} />
    </View>
  );
});

const styles = StyleSheet.create({
  header: { alignItems: "flex-start", marginHorizontal: size.ss3, zIndex: 1 },
});
