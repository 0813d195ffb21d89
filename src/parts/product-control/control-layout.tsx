import { Children, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useIsSideways } from "@/components/layout/use-is-sideways";
import { size } from "@/theme/theme";

interface ControlLayoutProps {
  /** The round control that tells how the product is. */
  main: ReactNode;
  /** What stands below it, or beside it on a phone that is held sideways. */
  children: ReactNode;
}

export function ControlLayout({ main, children }: ControlLayoutProps) {
  const isSideways = useIsSideways();
  const column = [styles.column, isSideways && styles.beside];
  return (
    <View style={isSideways ? styles.sideways : styles.page}>
      <View style={column}>{main}</View>
      {Children.toArray(children).length > 0 && <View style={column}>{children}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss9,
    paddingVertical: size.ss6,
    paddingHorizontal: size.ss5,
  },
  sideways: {
    flexGrow: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-evenly",
    gap: size.ss6,
    paddingHorizontal: size.ss8,
  },
  column: { width: "100%", alignItems: "center", gap: size.ss7 },
  beside: { width: "auto", flex: 1, maxWidth: 400 },
});
