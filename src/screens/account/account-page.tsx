import type { ComponentProps, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { ResponsiveContainerList } from "@/components/responsive/responsive-container-list";
import { Screen } from "@/components/screen/screen";
import { useHomeRefresh } from "@/parts/product-control/pull-to-refresh";
import { getAppSettings } from "@/state/app-settings/actions";
import { getTokensRefreshed } from "@/state/application/actions";
import { size } from "@/theme/theme";

interface AccountPageProps extends ComponentProps<typeof Screen> {
  sections: readonly ReactNode[];
  /** The alerts that concern this page; without them it shows all. */
  includedAlerts?: string[];
}

/** A page that tells of the account. When it is pulled down, it reads all of that again. */
export function AccountPage({ sections, includedAlerts, ...screen }: AccountPageProps) {
  const dispatch = useDispatch();
  const refreshControl = useHomeRefresh(() => {
    dispatch(getAppSettings());
    dispatch(getTokensRefreshed());
  });
  return (
    <Screen hideSettings a11yFocusOnTitle contentAlignment="stretch" {...screen}>
      <Alert includedAlerts={includedAlerts} />
      <ResponsiveContainerList refreshControl={refreshControl} components={sections} />
    </Screen>
  );
}

/** Part of such a page. Rows in it stand in `FormRows`. */
export const Section = ({ children }: { children: ReactNode }) => (
  <View style={styles.section}>{children}</View>
);

const styles = StyleSheet.create({
  section: { paddingTop: size.ss7, paddingBottom: size.ss4, paddingHorizontal: size.ss8, gap: size.ss5 },
});
