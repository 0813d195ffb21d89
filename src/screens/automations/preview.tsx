import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { BUTTON_MIN_HEIGHT } from "@/components/button/base-button";
import { Button } from "@/components/button/button";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { CtaBox } from "@/components/text/content-styles";
import { Icon } from "@/icons/icon";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { trackAction } from "@/state/analytics/actions";
import { wordEvent } from "@/state/automations/word-event";
import { getConfigText } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { TextMedium2, TextMedium3, TextMedium5, TextRegular2, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { DeviceRequired } from "./device-required";
import { actionsMessages as messages } from "./messages";
import { getRequirement, type Requirement } from "./missing-device";
import type { EntryEvent, TemplateEntry } from "./template-entries";

const SCREEN = "actions.preview";

/** Ends where the last line is clear of the bar with the button. */
export const ScrollPreview = ({ children }: { children: ReactNode }) => (
  <ScrollView contentContainerStyle={styles.scrolled}>{children}</ScrollView>
);

const groups = [
  ["when", messages.whenTitle],
  ["while", messages.whileTitle],
  ["then", messages.thenTitle],
] as const;

function EventLine({ group, suggested, ...definition }: EntryEvent) {
  const { title, subTitle } = wordEvent({
    group,
    type: definition.type ?? "",
    settings: suggested,
    definition,
  });
  return (
    <View style={styles.event}>
      <Icon type={definition.icon ?? "CORVEL_ICON"} size="LARGE" />
      <View style={styles.eventText}>
        <TextRegular3>{title}</TextRegular3>
        {subTitle && <TextRegular2 style={styles.subTitle}>{subTitle}</TextRegular2>}
      </View>
    </View>
  );
}

function Missing({ deviceType, text, shop, templateId }: Requirement & { templateId: string }) {
  const dispatch = useDispatch();
  return (
    <DeviceRequired
      description={text}
      buttonMessage={messages.learnMore}
      deviceType={deviceType}
      ssoLink={useStored(getConfigText, shop)}
      screenId={SCREEN}
      actionTemplateId={templateId}
      trackAction={(...event) => dispatch(trackAction(...event))}
    />
  );
}

interface ActionPreviewProps {
  item: TemplateEntry;
  /** The product from whose page the user comes. */
  productControlId?: string;
}

/** What a template does, before the user makes it their own. */
export function ActionPreview({ item, productControlId }: ActionPreviewProps) {
  const requirement = useStored(getRequirement, item);
  const personalise = () =>
    void corvelNavigate.push(screenIds.actionsCanvasCreate, { templateId: item.id, productControlId });
  return (
    <ViewTracker name={SCREEN}>
      <Container>
        <Header hideSettings />
        <Alert />
        <ScrollPreview>
          <WidthContainer style={styles.content}>
            <TextMedium5 role="heading" aria-level={1}>
              {item.name}
            </TextMedium5>
            <TextRegular3>{item.description}</TextRegular3>
            {requirement && <TextMedium3>{requirement.text}</TextMedium3>}
            {groups.map(
              ([group, title]) =>
                item[group].length > 0 && (
                  <View key={group} style={styles.group}>
                    <TextMedium2 role="heading" aria-level={2} style={styles.title}>
                      {title}
                    </TextMedium2>
                    {item[group].map((event, place) => (
                      // biome-ignore lint/suspicious/noArrayIndexKey: a template's events keep their places
                      <EventLine key={place} {...event} />
                    ))}
                  </View>
                ),
            )}
          </WidthContainer>
        </ScrollPreview>
        <View style={styles.bar}>
          <CtaBox>
            {requirement ? (
              <Missing {...requirement} templateId={item.id} />
            ) : (
              <Button message={messages.personalise} onPress={personalise} hasNoMargin />
            )}
          </CtaBox>
        </View>
      </Container>
    </ViewTracker>
  );
}

const styles = StyleSheet.create({
  scrolled: { paddingBottom: BUTTON_MIN_HEIGHT + 2 * size.ss8 },
  content: { gap: size.ss6, padding: size.ss8 },
  group: { gap: size.ss5, paddingTop: size.ss4 },
  title: { color: theme.colors.evening },
  subTitle: { color: theme.colors.evening },
  event: { flexDirection: "row", alignItems: "center", gap: size.ss5 },
  eventText: { flex: 1 },
  bar: {
    position: "absolute",
    right: 0,
    bottom: 0,
    left: 0,
    backgroundColor: theme.colors.transparentWhite,
  },
});
