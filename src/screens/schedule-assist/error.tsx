/*
 * Shows a fixed message and one way out. The page reads nothing from the store and declares no
 * props, although the calculating page passes it some. Its button and its back control share
 * leaveFlow, so both end at the same place.
 */
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { useBackControl } from "@/components/screen/back-handler";
import { Container } from "@/components/screen/screen";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { CtaBox } from "@/components/text/content-styles";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { leaveFlow } from "./leave-flow";
import { errorMessages as messages } from "./messages";
import { PageHeading } from "./page-heading";

/** The costs of the schedule can't be had. */
export function ScheduleAssistError() {
  useBackControl(leaveFlow);
  return (
    <Container>
      <View style={styles.page}>
        <StatusCircle type="ERROR" />
        <PageHeading>{messages.errorTitle}</PageHeading>
        <TextRegular3Center>{messages.errorBody}</TextRegular3Center>
      </View>
      <CtaBox>
        <Button.Secondary message={messages.errorAction} onPress={leaveFlow} hasNoMargin />
      </CtaBox>
    </Container>
  );
}
// As on the calculating page, the pop gesture is off, since a plain pop would lead back into the
// flow.
ScheduleAssistError.options = { popGesture: false };

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", gap: size.ss6, padding: size.ss8 },
});
