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
        <Cell.Text text={title} withIcon />
        {isBusy ? (
          <IndeterminateCircularIndicator size={24} thickness={2} color={theme.colors.slate} />
        ) : (
          <>
            <TextRegular3 style={styles.value}>{value}</TextRegular3>
            <Cell.Icon type="FORWARD" />
          </>
        )}
      </Cell>
    </PermissionsAwareFeature>
  </View>
);

const styles = StyleSheet.create({
  /** Leaves room for the title, also with large text. */
  value: { maxWidth: "40%", marginRight: size.ss4, textAlign: "right", color: theme.colors.evening },
});
