import { memo } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import { useSelector } from "react-redux";
import { HOME_DASHBOARD_CONFIG } from "@/api/rights";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { Button } from "@/components/button/button";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { Icon } from "@/icons/icon";
import { opens } from "@/phone/launch-press";
import { getHomePermissionKey } from "@/state/permissions/selectors";
import type { RootState } from "@/state/root-reducer";
import { messages } from "@/texts/general";
import { TextMedium3, type TextProps } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { listMessages } from "./list-messages";

/** The whole list screen. */
export const Container = (props: ViewProps) => <View {...props} style={styles.container} />;

/** Heads a section. */
export const Title = (props: TextProps) => <TextMedium3 role="heading" {...props} style={styles.title} />;

interface ListWrappersProps extends ViewProps {
  isQuickActions?: boolean;
  useRadius?: boolean;
}

/** The white panel of a list. Products and quick actions look like one panel, with the quick actions at the bottom. */
export const ListWrappers = ({ isQuickActions, useRadius, ...props }: ListWrappersProps) => (
  <View
    {...props}
    style={[
      styles.panel,
      isQuickActions ? styles.actions : styles.products,
      useRadius && (isQuickActions ? styles.roundBelow : styles.roundAbove),
    ]}
  />
);

export const EditButton = ({ onPress }: { onPress: () => void }) => (
  <Touchable
    a11y={{ label: listMessages.editTitle, hint: a11yMessages.a11yDoubleTapEditDashboard, role: "button" }}
    qa={["dashboard", "edit-list"]}
    hitSlop={size.ss5}
    {...opens("edit")}
    onPress={onPress}
    style={styles.iconButton}
  >
    <Icon type="EDIT" />
  </Touchable>
);

const MenuContainer = (props: ViewProps) => <View {...props} style={styles.menu} />;

const getConfigKey = (state: RootState) => getHomePermissionKey(state, HOME_DASHBOARD_CONFIG);

/** Offers to add a device. */
export const ListFooter = memo(function ListFooter({ openAddOptions }: { openAddOptions: () => void }) {
  return (
    <MenuContainer>
      <PermissionsAwareFeature permission={useSelector(getConfigKey)}>
        <Button.Secondary
          message={messages.addDevice}
          a11yHint={a11yMessages.a11yDoubleTapToAddQuickActions}
          {...opens("add")}
          onPress={openAddOptions}
        />
      </PermissionsAwareFeature>
    </MenuContainer>
  );
});

const styles = StyleSheet.create({
  container: {
    flex: 1,
    alignItems: "stretch",
    justifyContent: "center",
    backgroundColor: theme.colors.chalk,
  },
  title: { marginLeft: size.ss8, marginTop: size.ss6 },
  panel: { minHeight: 112, backgroundColor: theme.colors.white },
  products: { height: "100%", flexGrow: 1, flexBasis: 0, overflow: "hidden" },
  actions: { marginBottom: size.ss4 },
  roundAbove: { borderTopLeftRadius: size.ss4, borderTopRightRadius: size.ss4 },
  roundBelow: { borderBottomLeftRadius: size.ss4, borderBottomRightRadius: size.ss4 },
  iconButton: { alignSelf: "flex-end", marginRight: size.ss8 },
  menu: { paddingVertical: size.ss4, alignItems: "center" },
});
