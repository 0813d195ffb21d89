import { StyleSheet, View } from "react-native";
import { Cell } from "@/components/cell/cell";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface ProfileRowProps {
  title: MessageDescriptor;
  value?: MessageDescriptor | string;
  /** The right that it takes. Without one, everybody may do it. */
  permission?: string;
  /** What it last asked for is under way. */
  isBusy?: boolean;
  onPress: () => void;
}

/** Something that can be changed about a person. */
export const ProfileRow = ({ title, value, permission, isBusy = false, onPress }: ProfileRowProps) => (
  <View>
    <PermissionsAwareFeature permission={permission}>
      <Cell onPress={onPress} isDisabled={isBusy} a11yMessage={[title, value]}>
        <View style={styles.texts}>
          <Cell.Text text={title} textLinesNumber={0} withIcon keepsWords />
          {!isBusy && <TextRegular3 style={styles.value}>{value}</TextRegular3>}
        </View>
        {isBusy ? (
          <IndeterminateCircularIndicator size={24} thickness={2} color={theme.colors.slate} />
        ) : (
          <Cell.Icon type="FORWARD" />
        )}
      </Cell>
    </PermissionsAwareFeature>
  </View>
);

const styles = StyleSheet.create({
  /** The value goes below the title where the title's words would be divided beside it. */
  texts: { flex: 1, minWidth: 0, flexDirection: "row", flexWrap: "wrap", alignItems: "center" },
  value: { marginLeft: "auto", marginRight: size.ss4, textAlign: "right", color: theme.colors.evening },
});
