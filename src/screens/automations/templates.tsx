import { ScrollView, StyleSheet } from "react-native";
import { Alert } from "@/components/alert/alert";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { type CurrentFilter, everything, filtersType } from "@/parts/automations/filters";
import { formatMessage } from "@/texts/format-message";
import { TextMedium4 } from "@/theme/text";
import { size } from "@/theme/theme";
import { actionsMessages as messages } from "./messages";
import { TemplateList } from "./template-list";

interface HeaderTitleProps extends CurrentFilter {
  dismiss?: () => void;
}

const NAMED: string[] = [filtersType.BY_DEVICE, filtersType.BY_CATEGORY];

/** Says what the templates have in common. */
export function HeaderTitle(props: HeaderTitleProps) {
  const { name, headerMessage, headerMessageA11y, filterNameMessage, dismiss } = props;
  if (headerMessage) {
    return (
      <Header
        title={headerMessage}
        a11yTitle={headerMessageA11y}
        a11yFocusOnTitle
        hideSettings
        backAction={dismiss}
      />
    );
  }
  if (filterNameMessage) {
    const values = { device: NAMED.includes(name) ? formatMessage(filterNameMessage) : undefined };
    return (
      <Header
        title={{ ...messages.deviceActionTitle, values }}
        a11yTitle={{ ...messages.voiceoverDeviceActionTitle, values }}
        a11yFocusOnTitle
        hideSettings
        backIcon={corvelNavigate.isScreenInStack(screenIds.actions) ? "BACK" : "CLOSE"}
        backAction={dismiss}
      />
    );
  }
  return (
    <Header
      title={messages.filterTitle}
      a11yTitle={messages.voiceoverFilterTitle}
      hideSettings
      backAction={dismiss}
    />
  );
}

interface ActionsTemplatesProps {
  currentFilter?: CurrentFilter;
  productControlId?: string;
  dismiss?: () => void;
}

/** The templates of one kind. */
export function ActionsTemplates(props: ActionsTemplatesProps) {
  const { currentFilter = everything, productControlId, dismiss } = props;
  return (
    <ViewTracker name="actions.templates">
      <Container>
        <HeaderTitle {...currentFilter} dismiss={dismiss} />
        <Alert />
        <ScrollView>
          <WidthContainer style={styles.content}>
            <TextMedium4 role="heading" aria-level={2}>
              {messages.chooseAnAction}
            </TextMedium4>
            <TemplateList currentFilter={currentFilter} productControlId={productControlId} />
          </WidthContainer>
        </ScrollView>
      </Container>
    </ViewTracker>
  );
}

const styles = StyleSheet.create({ content: { gap: size.ss6, padding: size.ss6 } });
