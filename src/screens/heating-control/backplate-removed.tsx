import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { BACKPLATE_REMOVED_ALERT_ID } from "@/state/alerts/ids";
import { messages } from "@/state/heating-control/messages";
import { getIsBackplateRemoved } from "@/state/heating-control/zone-readers";
import { refreshDeviceStatus } from "@/state/heating-status/actions";
import { getIsRefreshingDeviceStatus } from "@/state/heating-status/selectors";
import { useStored } from "@/state/use-stored";
import { TextMedium5, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { BackplatePicture } from "./backplate-picture";

interface BackplateRemovedTroubleshootingProps {
  /** Of the heating product. */
  id: string;
  name?: string;
  children: ReactNode;
}

/** Stands for the page of a zone whose thermostat is off its backplate. */
export function BackplateRemovedTroubleshooting({
  id,
  name,
  children,
}: BackplateRemovedTroubleshootingProps) {
  const dispatch = useDispatch();
  const isBackplateRemoved = useStored(getIsBackplateRemoved, { id });
  const isRefreshing = useSelector(getIsRefreshingDeviceStatus);
  if (!isBackplateRemoved) return children;
  return (
    <Container>
      <Alert includedAlerts={[BACKPLATE_REMOVED_ALERT_ID]} />
      <Header title={name} a11yFocusOnTitle hideSettings />
      <ScrollView contentContainerStyle={styles.page}>
        <WidthContainer style={styles.content}>
          <View style={styles.picture}>
            <BackplatePicture />
          </View>
          <TextMedium5 role="heading">{messages.backplateRemovedTitle}</TextMedium5>
          <TextRegular3>{messages.backplateRemovedBodyOne}</TextRegular3>
          <TextRegular3>{messages.backplateRemovedBodyTwo}</TextRegular3>
        </WidthContainer>
        <WidthContainer style={styles.button}>
          <Button
            message={messages.backplateRemovedRefreshButton}
            a11yHint={a11yMessages.a11yDoubleTapRefresh}
            isLoading={isRefreshing}
            onPress={() => dispatch(refreshDeviceStatus({ id }))}
            hasNoMargin
          />
        </WidthContainer>
      </ScrollView>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: "space-between", gap: size.ss8, paddingBottom: size.ss8 },
  content: { gap: size.ss8, paddingHorizontal: size.ss8 },
  picture: { alignItems: "center" },
  button: { paddingHorizontal: size.ss8 },
});
