import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { LoadingActivity } from "@/components/status/loading-activity";
import { NotRead } from "@/parts/read-first/not-read";
import { selectAreNodesRead } from "@/state/nodes/selectors";
import type { RootState } from "@/state/root-reducer";
import { refreshSecurity } from "@/state/security/actions";
import { getIsRefreshing, getIsSecurityHomeWithSecurityInstalled } from "@/state/security/selectors";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { messages } from "./messages";

export const getHasNoAlarm = (state: RootState) =>
  selectAreNodesRead(state) && !getIsSecurityHomeWithSecurityInstalled(state);

/** Stands in the place of what needs the alarm, until that has been read. */
export function NotReady() {
  const dispatch = useDispatch();
  const hasNoAlarm = useSelector(getHasNoAlarm);
  if (useSelector(getIsRefreshing)) return <LoadingActivity isOverlay={false} />;
  if (hasNoAlarm) {
    return (
      <View style={styles.notice}>
        <TextRegular3Center>{messages.noAlarm}</TextRegular3Center>
      </View>
    );
  }
  return <NotRead text={messages.notLoaded} onRetry={() => dispatch(refreshSecurity({ full: true }))} />;
}

const styles = StyleSheet.create({ notice: { padding: size.ss8 } });
