import { StyleSheet, View } from "react-native";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { CircleQuarterSpinner } from "@/components/status/circle-quarter-spinner";
import { SensorStatusPulsing } from "@/components/status/sensor-status-pulsing";
import { getStatusIcon } from "@/components/status/status-types";
import { Icon } from "@/icons/icon";
import { heatSageStatusTypes } from "@/nodes/boiler-monitor/vocabulary";
import type { MessageDescriptor } from "@/texts/messages";
import { size, theme } from "@/theme/theme";

const LoadingSpinner = () => <IndeterminateCircularIndicator size={50} color={theme.colors.sapphire} />;

const SystemCheckSpinner = () => (
  <View style={styles.check}>
    <CircleQuarterSpinner size={60}>
      <Icon type="SEARCH" colour={theme.colors.sapphire} />
    </CircleQuarterSpinner>
  </View>
);

interface StatusBoxHSGFullProps {
  title?: MessageDescriptor | string;
  /** A display status, or the system check. */
  status?: string;
  statusMessage?: MessageDescriptor | string;
  isLoading?: boolean;
  onPress?: () => void;
}

/** How the boiler is, at the top of the full edition's page. */
export function StatusBoxHSGFull(props: StatusBoxHSGFullProps) {
  const { title = "", status, statusMessage, isLoading = false, onPress } = props;
  if (isLoading) {
    return (
      <SensorStatusPulsing
        status={status}
        title={title}
        statusMessage=""
        CustomIconStatusComponent={LoadingSpinner}
      />
    );
  }
  const isInSystemCheck = status === heatSageStatusTypes.SYSTEM_CHECK;
  return (
    <SensorStatusPulsing
      {...{ status, title, statusMessage, onPress }}
      icon={getStatusIcon(status)}
      CustomIconStatusComponent={isInSystemCheck ? SystemCheckSpinner : undefined}
    />
  );
}

const styles = StyleSheet.create({ check: { paddingTop: size.ss4 } });
