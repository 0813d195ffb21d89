import { type ReactNode, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { useBox } from "@/components/layout-aware/layout-aware";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { MAX_WIDTH } from "@/components/screen/width-container";
import { dismissAlert } from "@/state/alerts/actions";
import { GET_HEATING_HISTORY_ALERT_ID } from "@/state/alerts/ids";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";

interface HistoryFrameProps {
  title: MessageDescriptor;
  /** Stands under the header. */
  tabs?: ReactNode;
  children: (screenWidth: number) => ReactNode;
}

/** What the histories of one zone and of several have in common. */
export function HistoryFrame({ title, tabs, children }: HistoryFrameProps) {
  const dispatch = useDispatch();
  const { layout, box } = useBox();
  // What has failed before or after doesn't concern the page.
  useEffect(() => {
    const forget = () => void dispatch(dismissAlert(GET_HEATING_HISTORY_ALERT_ID));
    forget();
    return forget;
  }, [dispatch]);
  return (
    <Container>
      <Header title={title} hideSettings a11yFocusOnTitle />
      <Alert includedAlerts={[GET_HEATING_HISTORY_ALERT_ID]} />
      {tabs}
      <View {...box} style={styles.content}>
        <View style={styles.history}>{layout.width > 0 && children(Math.min(layout.width, MAX_WIDTH))}</View>
      </View>
    </Container>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, minHeight: 0, ...css({ overflow: "auto" }), overflowX: "hidden" },
  /** On a phone that is held sideways under a notice, it scrolls before its chart gets too low to be read. */
  history: { flex: 1, minHeight: 240 },
});
