import { type ReactNode, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { getQAProps } from "@/components/accessibility/qa-mode";
import type { RefreshLocks } from "./pull-to-refresh";

interface OwnScrollProps extends Partial<RefreshLocks> {
  qaName?: string;
  children: ReactNode;
}

/** Holds a list that scrolls inside its tab, and is pulled down itself. */
export function OwnScroll({ qaName, disableRefreshControl, children }: OwnScrollProps) {
  useEffect(() => disableRefreshControl?.(), [disableRefreshControl]);
  return (
    <View {...(qaName && getQAProps(qaName))} style={styles.tab}>
      {children}
    </View>
  );
}

/** No higher than what its page leaves, whatever it holds. */
const styles = StyleSheet.create({ tab: { flexGrow: 1, flexBasis: 0, minHeight: 0 } });
