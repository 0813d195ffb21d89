import { DateTime } from "luxon";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { Icon } from "@/icons/icon";
import { PullToRefresh } from "@/parts/product-control/pull-to-refresh";
import { now } from "@/phone/clock";
import { heatSageStatusMessages as messages } from "@/state/boiler-monitor/messages";
import { getStandardScreenProps } from "@/state/boiler-monitor/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import { useStored } from "@/state/use-stored";
import { formatLongDate, formatTime } from "@/texts/dates";
import { TextMedium4, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

const { cranberry, lime, white } = theme.colors;

export const StatusBox = ({ isFailing }: { isFailing: boolean }) => (
  <View style={styles.status}>
    <View style={[styles.badge, { backgroundColor: isFailing ? cranberry : lime }]}>
      <Icon type={isFailing ? "NOTIFICATIONS" : "TICK_SIMPLE"} size="LARGE" colour={white} />
    </View>
    <View style={styles.statusTexts}>
      <TextMedium4 role="heading">
        {isFailing ? messages.statusFailureTitle : messages.statusOkTitle}
      </TextMedium4>
      <TextRegular3>{isFailing ? messages.statusFailureText : messages.statusOkText}</TextRegular3>
    </View>
  </View>
);

interface ContentProps {
  isFailing: boolean;
  failureTimestamp?: number;
}

export function Content({ isFailing, failureTimestamp = now() }: ContentProps) {
  const found = DateTime.fromMillis(failureTimestamp, { zone: useSelector(getHomeZone) });
  const values = { date: formatLongDate(found, "dd/MM/yy"), time: formatTime(found) };
  const paragraphs = isFailing
    ? [{ ...messages.statusFailureDescription1, values }, messages.statusFailureDescription2]
    : [messages.statusOkDescription];
  return (
    <View style={styles.content}>
      {paragraphs.map((text) => (
        <TextRegular3 key={text.id}>{text}</TextRegular3>
      ))}
    </View>
  );
}

/** Tells whether the boiler works, as the smaller editions know it. */
export function HeatSageStandard({ id }: { id: string }) {
  const { isFailing, failureTimestamp } = useStored(getStandardScreenProps, { id });
  return (
    <Container>
      <Header title={messages.title} id={id} showLastUpdated a11yFocusOnTitle />
      <Alert />
      <PullToRefresh>
        <WidthContainer>
          <StatusBox isFailing={isFailing} />
          <Content {...{ isFailing, failureTimestamp }} />
        </WidthContainer>
      </PullToRefresh>
    </Container>
  );
}

const styles = StyleSheet.create({
  status: { flexDirection: "row", alignItems: "center", gap: size.ss6, padding: size.ss8 },
  badge: { width: 40, height: 40, borderRadius: 20, alignItems: "center", justifyContent: "center" },
  statusTexts: { flex: 1, minWidth: 0 },
  content: { gap: size.ss6, paddingHorizontal: size.ss8, paddingBottom: size.ss8 },
});
